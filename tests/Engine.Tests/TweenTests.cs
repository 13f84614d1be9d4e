/*
 * Checks easing, single tweens and sequences by running exact numbers of frames. A frame lasts
 * 1/60 s, so 0.05 s are 3 frames and 0.1 s are 6, and the expected values follow from counting
 * frames. Tweens call back into local variables of the tests or move the shared target. The
 * runtime is created before the target object because the fields are initialised in that order.
 */
namespace Pavik.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly TestRun testRun = new();
    private readonly Transform target = new SceneObject("target").Transform;

    public void Dispose() => testRun.Dispose();

    /// <summary>
    /// For example, QuartInOut at 0.25 is 8 * 0.25^4 = 0.03125, and CircOut at 0.4 is the root of 1
    /// - 0.6^2, or 0.8.
    /// </summary>
    [Theory]
    [InlineData(Easing.Linear, 0.3f, 0.3f)]
    [InlineData(Easing.SineIn, 0.5f, 0.292893f)]
    [InlineData(Easing.QuadOut, 0.5f, 0.75f)]
    [InlineData(Easing.CubicIn, 0.5f, 0.125f)]
    [InlineData(Easing.QuartInOut, 0.25f, 0.03125f)]
    [InlineData(Easing.ExpoInOut, 0.25f, 0.015625f)]
    [InlineData(Easing.CircOut, 0.4f, 0.8f)]
    [InlineData(Easing.BackOut, 0.5f, 1.087698f)]
    [InlineData(Easing.ElasticOut, 0.5f, 1.015625f)]
    [InlineData(Easing.BounceOut, 0.5f, 0.765625f)]
    [InlineData(Easing.BounceInOut, 1, 1)]
    public void EasingFunctionsReturnTheStandardValues(Easing easing, float share, float value) => Assert.Equal(value, easing.Apply(share), 0.0001f);

    [Fact]
    public void ATweenEndsOnTimeAndExactlyAtItsEndValue()
    {
        var end = 0;
        var starter = target.SceneObject.AddComponent<NextFrameCaller>();
        // Starts the tween from within frame 1, so its 30 frames end in frame 31 and not one
        // earlier.
        starter.Callback = () => target.TweenLocalRotation(new Vector3(0, 0, 350), 0.5f).OnFinished(() => end = Time.FrameNumber);
        testRun.RunFrames(30);
        // The turn takes the short way, from 360 down towards 350. The long way would show smaller
        // angles.
        Assert.InRange(target.LocalEulerAngles.Z, 350, 359.9f);
        Assert.Equal(0, end);
        testRun.RunFrames();
        Assert.Equal(31, end);
        Assert.Equal(350, target.LocalEulerAngles.Z, 0.001f);
    }

    [Fact]
    public void ATweenOfADestroyedTargetEndsWithoutCallbacks()
    {
        var told = 0;
        var tween = target.TweenPosition(Vector3.One, 0.1f).OnFinished(() => told++);
        var sequence = new Sequence().Append(target.TweenScale(2, 0.1f)).AppendCall(() => told++);
        testRun.RunFrames(5);
        // Five of the six frames have passed, so both are still running when their target goes.
        target.SceneObject.Destroy();
        testRun.RunFrames(5);
        Assert.True(tween.IsDone && sequence.IsDone);
        // Calls on an ended tween must do nothing: no callback, no exception and no log text.
        tween.Kill();
        tween.Complete();
        tween.Restart();
        tween.Complete();
        sequence.Restart();
        testRun.RunFrames();
        Assert.Equal(0, told);
        Assert.Empty(testRun.LoggedTexts);
    }

    [Fact]
    public void TweensPauseRestartLoopAndChangeTheirEnd()
    {
        var value = 0f;
        var tween = Tween.Between(0f, 6f, 0.1f, now => value = now).Ease(Easing.Linear).Loop(backAndForth: true).Delay(0.05f);
        // Three frames of delay, then one unit a frame: up to 3, on to 6 and back to 3, down to 0
        // and up to 3 again.
        AssertValuesAfter((3, 0), (3, 3), (6, 3), (6, 3));
        tween.Pause();
        AssertValuesAfter((3, 3));
        tween.EndValue = 12;
        // Restarting returns to the start value and waits for the delay again. The new end makes
        // it two units a frame.
        tween.Restart();
        AssertValuesAfter((3, 0), (3, 6), (3, 12));
        tween.Complete();
        AssertValuesAfter((3, 12));

        Time.Scale = 0;
        Tween.Between(0f, 6f, 0.1f, now => value = now).Ease(Easing.Linear).Loop(2).UseUnscaledTime();
        // Two rounds of six frames start from 0 each time: frame 3 and frame 9 both show 3, and
        // the end at frame 12 leaves 6. Unscaled time keeps running although the scale is 0.
        AssertValuesAfter((3, 3), (6, 3), (4, 6));
        var once = Tween.To(9f, 0, () => value, now => value = now);
        AssertValuesAfter((1, 9));
        Assert.True(once.IsDone);

        void AssertValuesAfter(params (int Frames, float Value)[] steps)
        {
            foreach (var (frames, expected) in steps)
            {
                testRun.RunFrames(frames);
                Assert.Equal(expected, value, 0.001f);
            }
        }
    }

    [Fact]
    public void ASequencePlaysItsPartsInTimeForwardsAndBack()
    {
        var told = new List<string>();
        var start = Time.FrameNumber;
        // In frames, X rises from 0 to 6 while Y rises from 0 to 3, and the scale grows from 3 to
        // 6. The delay lasts until 12, where the call happens, and X falls until 18. The second
        // round plays all this backwards until 36.
        var sequence = new Sequence()
            .Append(target.TweenLocalX(10, 0.1f).Ease(Easing.Linear))
            .Join(target.TweenLocalY(5, 0.05f).OnFinished(() => RecordEvent("up")))
            .AppendDelay(0.1f)
            .AppendCall(() => RecordEvent("waited"))
            .Append(target.TweenLocalX(0, 0.1f).Ease(Easing.Linear))
            .Insert(0.05f, target.TweenScale(3, 0.05f))
            .OnFinished(() => RecordEvent("end"))
            .Loop(2, backAndForth: true);

        testRun.RunFrames(3);
        AssertNear(5, 5, 1);
        testRun.RunFrames(3);
        AssertNear(10, 5, 3);
        testRun.RunFrames(9);
        AssertNear(5, 5, 3);
        // Frame 21 lies 3 frames into the way back, which is the same place as frame 15.
        testRun.RunFrames(6);
        AssertNear(5, 5, 3);
        testRun.RunFrames(12);
        AssertNear(5, 5, 1);
        testRun.RunFrames(3);
        AssertNear(0, 0, 1);
        // The callbacks of the parts fire on the way forwards only, and the end is reported once,
        // after both rounds.
        Assert.Equal("3 up, 12 waited, 36 end", string.Join(", ", told));
        Assert.True(sequence.IsDone);

        told.Clear();
        start = Time.FrameNumber;
        sequence.Loop(1).Restart();
        testRun.RunFrames(40);
        Assert.Equal("3 up, 12 waited, 18 end", string.Join(", ", told));
        AssertNear(0, 5, 3);

        void RecordEvent(string what) => told.Add($"{Time.FrameNumber - start} {what}");

        void AssertNear(float x, float y, float scale)
        {
            Assert.Equal(x, target.LocalPosition.X, 0.01f);
            Assert.Equal(y, target.LocalPosition.Y, 0.01f);
            Assert.Equal(scale, target.LocalScale.X, 0.01f);
        }
    }

    [Fact]
    public void AFailureEndsOneTweenOnly()
    {
        var told = 0;
        Tween.CallAfter(0, () => throw new InvalidOperationException("broken")).EndWhenDestroyed(target);
        Tween.CallAfter(0, () => told++);
        testRun.RunFrames(2);
        Assert.Equal(1, told);
        // The failure is logged once, with the name of the object to which the tween was tied, and
        // the second call still happens.
        Assert.Contains("target (Transform)", Assert.Single(testRun.LoggedTexts));
    }

    /// <summary>
    /// Runs its callback once, inside a frame, for tests that must start something while the engine
    /// is updating.
    /// </summary>
    private sealed class NextFrameCaller : Component
    {
        [NotInTemplate] public Action? Callback;

        protected override void OnFrame()
        {
            Callback?.Invoke();
            Callback = null;
        }
    }
}
