/*
 * Runs scenes through the engine and checks the order in which sprites and images reach the frame.
 * AddSprite and AddImage give each thing a colour of its own through AssignColor, which also
 * records the name under that colour. GetDrawnNames then runs the engine and turns the colours of
 * the drawn quads back into names, so the expected order can be written as a short text. The test
 * run is shared by the steps of one test and is disposed after it.
 */
namespace Pavik.Engine.Tests;

public sealed class DrawOrderTests : IDisposable
{
    private static readonly Texture DotTexture = new("dot", 1, 1);

    private readonly TestRun testRun = new();
    /// <summary>
    /// AssignColor derives the next colour from the count, so removing entries would make it
    /// produce a colour that is already taken.
    /// </summary>
    private readonly Dictionary<uint, string> namesByColor = [];
    private readonly Camera camera = new SceneObject("camera").AddComponent<Camera>();

    public DrawOrderTests() => camera.Transform.Position = new Vector3(0, 0, -30);

    public void Dispose() => testRun.Dispose();

    // The sorting layer, the order in it, the height and the depth of the sprites "a" and "b". Sprite "a" is created first.
    [Theory]
    [InlineData("Default 0 0 0", "Default 0 0 0", "a b")]
    [InlineData("Default 1 0 0", "Default 0 0 0", "b a")]
    [InlineData("Default -5 0 0", "Default 0 0 0", "a b")]
    [InlineData("Top 0 0 0", "UIWindow 900 0 0", "b a")]
    [InlineData("UIWindow 0 0 0", "Default 900 0 0", "b a")]
    [InlineData("Default 0 0 1", "Default 0 0 2", "b a")]
    [InlineData("Default 1 0 1", "Default 0 0 0", "b a")]
    [InlineData("Default 0 1 0", "Default 0 9 0", "a b")]
    [InlineData("Default 0 1 0", "Default 0 9 0", "b a", true)]
    [InlineData("Default 0 1 9", "Default 0 9 0", "a b", true)]
    [InlineData("Default 0 5.00001 0", "Default 0 5.00002 0", "a b", true)]
    public void SpritesAreSortedByLayerThenOrderThenDistanceThenHierarchy(string a, string b, string expected, bool inBattle = false)
    {
        // Height and depth weigh the same along this axis, and the larger sum is drawn first. For
        // "0 1 9" against "0 9 0" that is 10 against 9, so "a" comes first. The heights 5.00001
        // and 5.00002 count as equal and leave the choice to the hierarchy, or else "b" would come
        // first.
        if (inBattle)
            DrawingOptions.SortAxis = new Vector3(0, 1, 1);
        SetOrderAndPosition(AddSprite("a"), a);
        SetOrderAndPosition(AddSprite("b"), b);
        Assert.Equal(expected, GetDrawnNames());
    }

    [Fact]
    public void TheDrawOrderFollowsChangesOfTheHierarchy()
    {
        var a = AddSprite("a");
        AddSprite("below a", a.Transform);
        AddSprite("b");
        Assert.Equal("a, below a, b", GetDrawnNames(", "));
        a.Transform.MoveToLastSibling();
        Assert.Equal("b, a, below a", GetDrawnNames(", "));
    }

    [Fact]
    public void AThousandSpritesCanBeInsertedAtTheSameSiblingIndex()
    {
        const int count = 1000;
        var first = AddSprite("first");
        AddSprite("last");
        // Each sprite goes directly behind "first" and pushes the earlier ones back, so the
        // numbers are drawn from 999 down to 0.
        for (var i = 0; i < count; i++)
            AddSprite($"{i}").Transform.SiblingIndex = first.Transform.SiblingIndex + 1;
        Assert.Equal($"first {string.Join(' ', Enumerable.Range(0, count).Reverse())} last", GetDrawnNames());
    }

    [Fact]
    public void ReenabledRenderersReturnToTheirPlaceInTheHierarchy()
    {
        var (a, b) = (AddSprite("a"), AddSprite("b"));
        AddSprite("c");
        Assert.Equal("a b c", GetDrawnNames());
        a.SceneObject.SetActive(false);
        b.Enabled = false;
        Assert.Equal("c", GetDrawnNames());
        // Moved while it is hidden, so "b" must come back at its new place and not at the one it
        // had when it was disabled.
        b.Transform.MoveToLastSibling();
        a.SceneObject.SetActive(true);
        b.Enabled = true;
        Assert.Equal("a c b", GetDrawnNames());
        a.SceneObject.Destroy();
        Assert.Equal("c b", GetDrawnNames());
    }

    [Fact]
    public void ADrawnSpriteFollowsChangesOfItsRenderer()
    {
        var a = AddSprite("a");
        AddSprite("b");
        Assert.Equal("a b", GetDrawnNames());
        a.Color = AssignColor("new a");
        Assert.Equal("new a b", GetDrawnNames());

        // The tint makes the sprite "a" black, the same colour that it had at the start of the test.
        a.OwnMaterial.ShaderValues.SetColor(ShaderValues.TintName, Color.Black);
        Assert.Equal("a b", GetDrawnNames());
        a.MaskInteraction = MaskInteraction.Inside;
        Assert.Equal(StencilMode.DrawWhereEqual, testRun.RunFrames().Commands[0].StencilMode);
    }

    [Fact]
    public void WindowsAndSpritesBetweenThemShareOneDrawOrder()
    {
        var root = new SceneObject("root", hasRect: true).AddComponent<Canvas>();
        root.Camera = camera;
        root.Mode = CanvasMode.Camera;
        // The window with the higher order is created first, so the expected result can't come
        // from the order of creation.
        AddWindow("second", 13);
        AddWindow("first", 10);
        var between = AddSprite("between");
        between.SortingLayer = SortingLayers.Windows;
        between.SortingOrder = 11;
        AddImage("ground", root.Transform);

        Assert.Equal("ground first between second", GetDrawnNames());

        void AddWindow(string name, int order)
        {
            var canvas = new SceneObject(name, root.Transform, hasRect: true).AddComponent<Canvas>();
            canvas.OverridesSorting = true;
            canvas.SortingLayer = SortingLayers.Windows;
            canvas.SortingOrder = order;
            AddImage(name, canvas.Transform);
        }
    }

    [Fact]
    public void ASortingGroupKeepsItsContentTogetherInTheDrawOrder()
    {
        var outer = new SceneObject("outer").AddComponent<SortingGroup>();
        outer.SortingOrder = 5;
        var inner = new SceneObject("inner", outer.Transform).AddComponent<SortingGroup>();
        inner.SortingOrder = -1;
        AddSprite("high", outer.Transform).SortingOrder = 99;
        AddSprite("low", outer.Transform).SortingOrder = 0;
        AddSprite("inmost", inner.Transform).SortingOrder = 50;
        AddSprite("after").SortingOrder = 6;
        AddSprite("before").SortingOrder = 4;
        // Inside "outer" the orders -1, 0 and 99 only rank its content, while the whole group
        // stands at 5, between 4 and 6. The 50 of "inmost" counts only within "inner".
        Assert.Equal("before inmost low high after", GetDrawnNames());

        outer.Enabled = false;
        // Without the outer group its content competes with the other sprites: -1 for "inner",
        // then 0, 4, 6 and 99.
        Assert.Equal("inmost low before after high", GetDrawnNames());
    }

    [Fact]
    public void CamerasDrawInOrderOfDepthAndOnlyTheirLayers()
    {
        var second = new SceneObject("second").AddComponent<Camera>();
        second.Depth = -1;
        second.LayerMask = 1 << 3;
        camera.LayerMask = 1;
        AddSprite("far");
        var near = AddSprite("near");
        near.SceneObject.Layer = 3;
        // "second" draws earlier because of its lower depth, but its sprite is missing from the
        // frame as long as the later camera has its background.
        Assert.Equal("far", GetDrawnNames());
        camera.Background = CameraBackground.None;
        Assert.Equal("near far", GetDrawnNames());
        // Layer 4 is in neither mask: 1 selects layer 0, and 1 << 3 selects layer 3.
        near.SceneObject.Layer = 4;
        Assert.Equal("far", GetDrawnNames());
        Assert.Equal([second, camera], Camera.All);
    }

    private static void SetOrderAndPosition(SpriteRenderer sprite, string place)
    {
        var parts = place.Split(' ');
        sprite.SortingLayer = parts[0];
        sprite.SortingOrder = int.Parse(parts[1]);
        sprite.Transform.Position = new Vector3(0, float.Parse(parts[2]), float.Parse(parts[3]));
    }

    private SpriteRenderer AddSprite(string name, Transform? parent = null)
    {
        var renderer = new SceneObject(name, parent).AddComponent<SpriteRenderer>();
        renderer.Sprite = new Sprite(name, DotTexture, new Rect(0, 0, 1, 1));
        renderer.Color = AssignColor(name);
        return renderer;
    }

    private void AddImage(string name, Transform parent)
        => new SceneObject($"image of {name}", parent, hasRect: true).AddComponent<Image>().Color = AssignColor(name);

    /// <summary>
    /// Numbers the colours by the entries so far, with the low byte in red and the rest in green:
    /// entry 0 is black, and entry 1001 gets red 233 and green 3. The colours stay distinct for up
    /// to 65536 names.
    /// </summary>
    private Color AssignColor(string name)
    {
        var color = Color.FromBytes(namesByColor.Count & 255, namesByColor.Count >> 8, 0);
        namesByColor.Add(color.PackedRgba, name);
        return color;
    }

    /// <summary>
    /// A sprite or image is one quad of four vertices, and the first vertex is enough to tell its
    /// colour. A colour that AssignColor did not hand out fails the lookup with an exception.
    /// </summary>
    private string GetDrawnNames(string separator = " ")
    {
        var frame = testRun.RunFrames();
        return string.Join(separator, Enumerable.Range(0, frame.VertexCount / 4).Select(quad => namesByColor[frame.Vertices[quad * 4].Color]));
    }
}
