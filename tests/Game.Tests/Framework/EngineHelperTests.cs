/*
 * Checks the helpers in Utils for scene objects, number conversion, ids and clicks, and the
 * CameraAdjust component. GameRun supplies the scene, the frames and the input, so effects that
 * need a frame are checked after RunFrames.
 */
namespace Pavik.Game.Tests;

public sealed class EngineHelperTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void SceneObjectsCanBeAttachedFoundAndCleared()
    {
        var parent = new SceneObject("parent") { Layer = 5 };
        var child = Utils.NewEngineObject(parent, "child");
        var other = new SceneObject("other") { Transform = { LocalPosition = Vector3.One } };
        Utils.SetParent(parent, other, reset: false);
        // A new child takes over the parent's layer 5, while SetParent with reset off leaves layer
        // and position as they were.
        Assert.Equal((5, 0, Vector3.One), (child.Layer, other.Layer, other.Transform.LocalPosition));
        Assert.Same(other, Utils.Peer(child, "other"));
        Assert.Same(child, Utils.Child(parent.Transform, "child"));

        Utils.ClearChild(parent.Transform);
        game.RunFrames();
        Assert.Equal((0, false), (parent.Transform.ChildCount, child.IsAlive()));
    }

    [Fact]
    public void AHiddenObjectStaysActive()
    {
        var target = new SceneObject("target") { Transform = { LocalScale = new Vector3(3) } };
        target.SetActive(false);
        // Hiding also activates the object, so the earlier SetActive(false) is undone.
        target.SetVisible(false);
        Assert.Equal((true, false), (target.ActiveSelf, target.IsVisible()));
        target.SetVisible(true);
        // Showing sets the scale to one and doesn't restore the 3 from before.
        Assert.Equal(Vector3.One, target.Transform.LocalScale);
    }

    [Fact]
    public void ValuesAreRoundedHalfToEven()
    {
        // These inputs are exact halves in binary, so the rule shows: 212.5 hundredths go down to
        // 212, 237.5 up to 238, and 2.5 becomes 2.
        Assert.Equal((2.12f, 2.38f, 2, 4L), (Utils.Float(2.125), Utils.Float("2.375"), Utils.Int(2.5), Utils.Long("4")));
        Assert.Equal(("b", "plain", ""), (Utils.Uid("a_b"), Utils.Uid("plain"), Utils.Uid("a_")));
    }

    [Fact]
    public void ARandomIdIsUnusedWhileFreeIdsRemain()
    {
        // The upper bound is exclusive. Otherwise 5 would be free as well and the result could
        // vary.
        Assert.Equal(3, Utils.RandomId(1, 5, [1, 2, 4]));
        // With no id left, a used one within the range is returned.
        Assert.InRange(Utils.RandomId(1, 4, [1, 2, 3]), 1, 3);
    }

    /// <summary>
    /// The sizes fit a 9:16 screen and a base size of 5. A 1080 by 1600 design has the ratio 1.48
    /// against the screen's 1.78, and 5 * 1.78 / 1.48 is 6. The 1080 by 2400 design would give 4,
    /// but the size stays at 5.
    /// </summary>
    [Theory]
    [InlineData(720, 1280, 5)]
    [InlineData(1080, 1600, 6)]
    [InlineData(1080, 2400, 5)]
    public void ACameraKeepsTheDesignsWidthInView(int width, int height, float size)
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        var adjust = camera.AddComponent<CameraAdjust>();
        (adjust.ManualWidth, adjust.ManualHeight) = (width, height);
        game.RunFrames(2);
        Assert.Equal(size, camera.OrthographicSize);
    }

    [Fact]
    public void ClicksCountAsInterfaceClicksWithoutAnEventSystem()
    {
        Assert.False(Utils.IsClickOnUI());
        game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(100)));
        Assert.True(Utils.IsClickOnUI());
        new SceneObject("events").AddComponent<EventSystem>();
        Assert.False(Utils.IsClickOnUI());
    }
}
