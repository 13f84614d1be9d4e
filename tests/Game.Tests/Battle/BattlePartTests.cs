/*
 * Checks three small scene components without starting a battle: a switch for groups of parts, a
 * row of stars and a fade along a curve. Each test builds its own scene objects, drives one
 * component and reads the resulting state back from them. The game made with the test object
 * supplies the frames that the fade needs and is disposed after each test.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class BattlePartTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ShowOrHideSwitchesItsPartsAndSkipsEmptyEntries()
    {
        var (shown, hidden) = (new SceneObject("shown"), new SceneObject("hidden"));
        var (on, off) = (shown.AddComponent<SpriteRenderer>(), hidden.AddComponent<SpriteRenderer>());
        var group = new SceneObject("group").AddComponent<ShowOrHide>();
        // The null entries stand first in one list and last in another, so skipping them must not
        // stop the entries around them from being switched.
        group.ForShow = [shown, null!];
        group.ForHide = [hidden];
        group.ForEnable = [null!, on];
        group.ForUnable = [off];

        group.SetState(false);
        Assert.Equal((false, true, false, true), (shown.ActiveSelf, hidden.ActiveSelf, on.Enabled, off.Enabled));
        group.SetState(true);
        Assert.Equal((true, false, true, false), (shown.ActiveSelf, hidden.ActiveSelf, on.Enabled, off.Enabled));
    }

    /// <summary>
    /// Neighbours stand 0.22 apart around 0, so an even number has no star in the middle: two stand
    /// at -0.11 and 0.11. The count is not always the number of stars: 7 shows two and 10 shows
    /// five.
    /// </summary>
    [Theory]
    [InlineData(0, new float[0])]
    [InlineData(3, new[] { -0.22f, 0, 0.22f })]
    [InlineData(7, new[] { -0.11f, 0.11f })]
    [InlineData(10, new[] { -0.44f, -0.22f, 0, 0.22f, 0.44f })]
    public void StarsStandInARowAroundTheMiddle(int count, float[] places)
    {
        var row = new SceneObject("row").AddComponent<StarsIn3D>();
        for (var i = 0; i < 5; i++)
            row.Stars.Add(new SceneObject("star", row.Transform).AddComponent<SpriteRenderer>());
        row.SetStars(count);
        Assert.Equal(places, row.Stars.Where(static star => star.SceneObject.ActiveSelf).Select(static star => MathF.Round(star.Transform.LocalPosition.X, 3)));
    }

    [Theory]
    [InlineData("0:1 1:0", 0)]
    [InlineData("0:1 1:0 pingpong", 1)]
    public void AFadeFollowsItsCurveAndRestartsWhenEnabled(string curve, float alphaAfterTwoSeconds)
    {
        var sprite = new SceneObject("pickup").AddComponent<SpriteRenderer>();
        var group = sprite.SceneObject.AddComponent<TransparencyGroup>();
        group.Enabled = false;
        group.curve.SetFromText(curve);
        group.CheckSpritesAndParticles(sprite.Transform);
        // At 60 frames a second, 30 frames reach the middle of the curve and 90 more reach two
        // seconds. On the second pass, the curve without pingpong would stay at 0 instead of
        // giving 0.5 if enabling did not restart it.
        for (var i = 0; i < 2; i++)
        {
            group.Enabled = true;
            game.RunFrames(30);
            Assert.Equal(0.5f, sprite.Color.A, 0.05f);
            game.RunFrames(90);
            Assert.Equal(alphaAfterTwoSeconds, sprite.Color.A, 0.05f);
            group.Enabled = false;
        }
    }
}
