/*
 * Checks where things end up on the screen: the drawing order of effects and masks in a window,
 * panels beside a notch, searches through the object tree, and screen positions. The tests share a
 * window whose canvas has sorting order 300, and hang their objects below it. Components that
 * place themselves do so while frames run, so the tests set them up first and then step the game.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class PlacementTests : IDisposable
{
    /// <summary>
    /// Initializers run in textual order, so the run exists before the window is created.
    /// </summary>
    private readonly GameRun game = new();
    private readonly SceneObject window = new("window", hasRect: true);

    public PlacementTests()
    {
        var canvas = window.AddComponent<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingLayer = SortingLayers.Windows;
        canvas.SortingOrder = 300;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void EffectsFollowTheirWindowInTheDrawingOrder()
    {
        var effect = new SceneObject("effect", window.Transform).AddComponent<SpriteRenderer>();
        effect.AddComponent<AutoParticleLayer>().OrderOffer = 2;
        var mask = new SceneObject("mask", window.Transform).AddComponent<SpriteMask>();
        mask.AddComponent<AutoSpriteMaskLayer>().OrderOffer = -1;
        var alone = new SceneObject("alone").AddComponent<SpriteRenderer>();
        alone.AddComponent<AutoParticleLayer>().OrderOffer = 5;
        game.RunFrames();
        Assert.Equal((SortingLayers.Windows, 302), (effect.SortingLayer, effect.SortingOrder));
        // A mask takes only the order from the canvas, 300 - 1 = 299, and stays in its own sorting
        // layer.
        Assert.Equal((SortingLayers.Default, 299, 299), (mask.SortingLayer, mask.SortingOrder, mask.FrontSortingOrder));
        // Without a canvas above it, the offer of 5 isn't applied.
        Assert.Equal((SortingLayers.Default, 0), (alone.SortingLayer, alone.SortingOrder));

        // No frame runs after this change, so the new orders 402 and 399 come from SetLayers
        // alone.
        window.GetComponent<Canvas>()!.SortingOrder = 400;
        foreach (var layer in window.GetComponentsInChildren<AutoLayerSet>())
            layer.SetLayers();
        Assert.Equal((402, 399), (effect.SortingOrder, mask.SortingOrder));
    }

    /// <summary>
    /// The margin applies from a height of twice the width: 2160 / 1080 is just enough, 2159 is
    /// not.
    /// </summary>
    [Theory]
    [InlineData(1125, 2436, 60)]
    [InlineData(828, 1792, 60)]
    [InlineData(1080, 2160, 60)]
    [InlineData(1080, 2159, 0)]
    [InlineData(1080, 1920, 0)]
    public void PanelsKeepOffTheNotch(int width, int height, float margin)
    {
        // The margin is global and must be set before the frames in which the panel reads it.
        AutoFringe.GlobalPhoneFringe = AutoFringe.EstimateNotchMargins(width, height);
        var panel = new SceneObject("panel", window.Transform, hasRect: true);
        panel.AddComponent<AutoFringe>();
        var background = new SceneObject("background", panel.Transform, hasRect: true);
        background.AddComponent<AutoIgnoreFringe>();
        var size = panel.RectTransform.SizeDelta;
        game.RunFrames(2);
        // Losing 60 in height and moving down by 30 lowers the top edge by 60 and leaves the
        // bottom edge in place, given a centred pivot.
        Assert.Equal((size - new Vector2(0, margin), new Vector2(0, -margin / 2)), (panel.RectTransform.SizeDelta, panel.RectTransform.AnchoredPosition));
        // The background undoes both changes relative to its panel, so it still fills the whole
        // original area.
        Assert.Equal(
            (size + new Vector2(0, margin), new Vector2(0, margin / 2)),
            (background.RectTransform.SizeDelta, background.RectTransform.AnchoredPosition));
    }

    [Fact]
    public void TheNearestCanvasOrComponentIsFound()
    {
        var outer = new SceneObject("outer", window.Transform);
        var node = new SceneObject("node", outer.Transform);
        node.AddComponent<Canvas>();
        var light = new SceneObject("light", new SceneObject("other", outer.Transform).Transform).AddComponent<SpriteRenderer>();
        // The node's own canvas is passed over, so the search begins above it.
        Assert.Same(window.GetComponent<Canvas>(), TransformTools.FindNearCanvas(node.Transform));
        // The light hangs below a sibling of the node, so this search also goes down into other
        // branches.
        Assert.Same(light, TransformTools.FindNearComponent<SpriteRenderer>(node.Transform, includeInactive: false));
        Assert.Null(TransformTools.FindNearComponent<Camera>(node.Transform, includeInactive: true));

        TransformTools.DeleteAllChildNow(outer.Transform);
        // Deleted children can't be found any more, but they are counted until a frame has run.
        Assert.Equal((null, 2), (outer.Transform.Find("node"), outer.Transform.ChildCount));
        game.RunFrames();
        Assert.Equal(0, outer.Transform.ChildCount);
    }

    [Fact]
    public void ScreenPositionsAreFractionsOfTheScreen()
    {
        var corner = new SceneObject("corner", window.Transform, hasRect: true).RectTransform;
        window.RectTransform.SizeDelta = Vector2.Zero;
        Assert.Equal(new Vector2(0.5f), TransformTools.GetBtnPosToScreen(corner));
        // Half of 1080 by 1920 away from the centre: 0.5 + 540 / 1080 = 1 and 0.5 - 960 / 1920 =
        // 0.
        corner.LocalPosition = new Vector3(540, -960, 0);
        Assert.Equal(new Vector2(1, 0), TransformTools.GetBtnPosToScreen(corner));
        // Heights are ignored: on the ground the directions are (3, 0) and (0, 2), which form a
        // right angle.
        Assert.Equal(90, TransformTools.AngleThreePointOnGround(new Vector3(3, 9, 0), Vector3.Zero, new Vector3(0, -4, 2)), 3);
    }
}
