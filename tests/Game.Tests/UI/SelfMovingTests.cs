/*
 * Checks components that move, turn or stop things by themselves once their object is active. Each
 * test switches the shared target off, adds and fills in a component, and switches it on again, so
 * that the component starts with its settings in place. The game then runs a counted number of
 * frames, at 60 a second, and the test looks at the target.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class SelfMovingTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly SceneObject target = new("target");

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 8)]
    public void AnimationStepsRunInOrder(bool isLoop, float end)
    {
        target.SetActive(false);
        target.Transform.LocalPosition = new Vector3(2, 0, 0);
        var motion = target.AddComponent<TransAnimation>();
        (motion.isLoop, motion.transAnims) = (isLoop, [
            new TransAnim { t = TransAnim_Type.Scale, v = new Vector3(isLoop ? 8 : 4), time = 0.5f },
            new TransAnim { t = TransAnim_Type.LocalPos, v = new Vector3(9, 0, 0) },
        ]);
        target.SetActive(true);
        // The scale step takes 0.5 seconds, or 30 frames. The three more leave time for the
        // position step, which has no time set.
        game.RunFrames(33);
        Assert.Equal((end, 9), (MathF.Round(target.Transform.LocalScale.X), target.Transform.LocalPosition.X));
        // Moving the target away shows whether the steps run again: a loop brings it back to 9, a
        // single run leaves it at 0.
        target.Transform.LocalPosition = Vector3.Zero;
        game.RunFrames(33);
        Assert.Equal(isLoop ? 9 : 0, target.Transform.LocalPosition.X);
    }

    [Fact]
    public void ARotationStartsAtARandomAngle()
    {
        target.SetActive(false);
        var turn = target.AddComponent<AutoRotSelf>();
        (turn.StartAngle, turn.Angle) = (new Vector2(30, 40), new Vector3(0, 0, 90));
        target.SetActive(true);
        var start = target.Transform.LocalEulerAngles.Z;
        Assert.InRange(start, 30, 40);
        game.RunFrames(30);
        // Half a second at 90 degrees a second is 45 degrees. The tolerance is just above the 1.5
        // degrees of one frame.
        Assert.Equal(start + 45, target.Transform.LocalEulerAngles.Z, 1.6f);
    }

    [Fact]
    public void ParticlesStopAfterADelay()
    {
        var system = new SceneObject("sparks", target.Transform).AddComponent<ParticleSystem>();
        target.SetActive(false);
        var stop = target.AddComponent<AutoStopEffects>();
        (stop.transforms, stop.delayTime) = ([target.Transform], 0.2f);
        target.SetActive(true);
        // The delay of 0.2 seconds lasts 12 frames, so the particles still play after 6 and have
        // stopped after 16.
        game.RunFrames(6);
        Assert.True(system.IsPlaying);
        game.RunFrames(10);
        Assert.False(system.IsPlaying);
    }
}
