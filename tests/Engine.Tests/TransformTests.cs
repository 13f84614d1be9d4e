/*
 * Checks the arithmetic of transforms: angles, parents and children, zero scales, moves into
 * templates, and anchored rectangles. Nearly all values are read straight after they are set,
 * without a frame in between, so world positions and rectangles must be current at once.
 * AssertNear absorbs the rounding of rotations and matrices.
 */
namespace Pavik.Engine.Tests;

public sealed class TransformTests : IDisposable
{
    private readonly TestRun testRun = new();

    public void Dispose() => testRun.Dispose();

    /// <summary>
    /// The angles lie between 0 and 360, the range in which they are read back. The last row turns
    /// X by 90, where Y and Z turn about the same axis and a plain conversion could mix them.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 90)]
    [InlineData(0, 180, 0)]
    [InlineData(30, 200, 310)]
    [InlineData(330, 5, 355)]
    [InlineData(90, 40, 0)]
    public void AnglesReadBackAsTheyWereSet(float x, float y, float z)
    {
        var turned = new SceneObject("turned").Transform;
        turned.LocalEulerAngles = new Vector3(x, y, z);
        AssertNear(new Vector3(x, y, z), turned.LocalEulerAngles);
    }

    [Fact]
    public void ChildrenFollowTheirParentAndKeepTheirPlaceWhenTheyLeaveIt()
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child", parent).Transform;
        child.LocalPosition = new Vector3(1, 0, 0);
        parent.LocalPosition = new Vector3(10, 0, 0);
        parent.LocalScale = new Vector3(2, 2, 2);
        parent.LocalEulerAngles = new Vector3(0, 0, 90);
        // The local (1, 0, 0) is doubled to (2, 0, 0), turned by 90 degrees to (0, 2, 0), then
        // moved by 10.
        AssertNear(new Vector3(10, 2, 0), child.Position);

        child.SetParent(null);
        AssertNear(new Vector3(10, 2, 0), child.LocalPosition);
        AssertNear(new Vector3(2, 2, 2), child.LocalScale);
        AssertNear(new Vector3(0, 0, 90), child.LocalEulerAngles);

        // The local values stay and are now read in the parent's space: (10, 2, 0) becomes (20, 4,
        // 0), turned (-4, 20, 0), moved (6, 20, 0).
        child.SetParent(parent, keepWorld: false);
        AssertNear(new Vector3(6, 20, 0), child.Position);
    }

    [Fact]
    public void AnAxisWithZeroScaleKeepsTheLocalValue()
    {
        var hidden = new SceneObject("hidden").Transform;
        var child = new SceneObject("child", hidden).Transform;
        child.LocalPosition = new Vector3(3, 4, 5);
        hidden.LocalScale = new Vector3(0, 1, 1);
        // With a scale of 0, no local X can lead to the world X of 9, so the old 3 stays instead
        // of a division by zero.
        child.Position = new Vector3(9, 9, 9);
        AssertNear(new Vector3(3, 9, 9), child.LocalPosition);

        child.LocalScale = new Vector3(2, 3, 4);
        // The world scale on X is 0 here. Taking it over would flatten the child for good, so the
        // local 2 is kept both on leaving and on returning.
        child.SetParent(null);
        AssertNear(new Vector3(2, 3, 4), child.LocalScale);
        child.SetParent(hidden);
        AssertNear(new Vector3(2, 3, 4), child.LocalScale);
    }

    [Fact]
    public void ObjectsKeepTheirPositionWhenMovedToATemplateAndBack()
    {
        var parent = new SceneObject("parent").Transform;
        parent.LocalPosition = new Vector3(1, 2, 3);
        var child = new SceneObject("child", parent).Transform;
        child.LocalPosition = new Vector3(10, 0, 0);
        testRun.RunFrames();

        parent.SetParent(SceneObject.CreateTemplate("shelf").Transform);
        parent.LocalPosition += Vector3.UnitX;
        // The parent keeps its world X of 1 when it moves, gains 1, and the child adds its own 10.
        AssertNear(new Vector3(12, 2, 3), child.Position);
        new SceneObject("next").Transform.Position = Vector3.One;

        parent.SetParent(new SceneObject("stage").Transform);
        parent.LocalPosition += Vector3.UnitX;
        AssertNear(new Vector3(13, 2, 3), child.Position);
    }

    [Fact]
    public void RectanglesFollowTheirAnchorsAtOnce()
    {
        var outer = new SceneObject("outer", hasRect: true).RectTransform;
        outer.SizeDelta = new Vector2(1000, 600);
        var inner = new SceneObject("inner", outer, hasRect: true).RectTransform;
        inner.Stretch();
        inner.OffsetMin = new Vector2(10, 20);
        inner.OffsetMax = new Vector2(-30, -40);
        // The offsets shrink the stretched rectangle: 1000 - 10 - 30 and 600 - 20 - 40. Its centre
        // moves by (10 - 30) / 2 on X and (20 - 40) / 2 on Y.
        Assert.Equal(new Vector2(960, 540), inner.Rect.Size);
        AssertNear(new Vector3(-10, -10, 0), inner.LocalPosition);

        outer.SizeDelta = new Vector2(500, 600);
        // The offsets stay while the outer width changes, so 500 - 40 is left.
        Assert.Equal(460, inner.Width);
        inner.Width = 100;
        Assert.Equal(new Vector2(100, 540), inner.Rect.Size);
        inner.LocalPosition = new Vector3(5, 6, 7);
        AssertNear(new Vector3(5, 6, 7), inner.Position);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual)
        => Assert.True(Vector3.Distance(expected, actual) < 0.02f, $"expected {expected}, got {actual}");
}
