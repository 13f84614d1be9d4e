namespace Pavik.Engine.Tests;

public sealed class DrawCommandTests : IDisposable
{
    private readonly TestRun run = new();

    public DrawCommandTests() => new SceneObject("camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -30);

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(12, 1)]
    [InlineData(13, 2)]
    [InlineData(24, 2)]
    public void ADrawCommandTakesTwelveTextures(int textureCount, int commandCount)
    {
        var sprites = Enumerable.Range(0, textureCount).Select(static _ => NewSprite()).ToArray();
        for (var i = 0; i < 30; i++)
            Put(sprites[i * textureCount / 30]);
        var frame = run.Frame();
        Assert.Equal(commandCount, frame.Commands.Count);
        Assert.Equal(30, frame.Commands.Sum(static command => command.QuadCount));
        Assert.Equal(textureCount, frame.Textures.Count);
        Assert.Equal(textureCount, frame.TextureChanges.Count(static change => change.Kind == TextureChangeKind.Create));
    }

    [Fact]
    public void DifferentMaterialsShareADrawCommandUnlessDepthUseDiffers()
    {
        var sprite = NewSprite();
        Put(sprite);
        Put(sprite).Material = new Material("light", ShaderNames.Additive);
        Put(sprite).Material = new Material("grey", ShaderNames.Grey);
        Put(sprite).Values.SetColor("_Color", new Color(1, 1, 1, 0.5f));
        new SceneObject("ground").AddComponent<MeshRenderer>().Shape = MeshShape.Plane;
        Assert.Equal(DepthMode.None, Assert.Single(run.Frame().Commands).Depth);

        new SceneObject("planet").AddComponent<MeshRenderer>().Shape = MeshShape.Sphere;
        var lamps = new SceneObject("lamps").AddComponent<MeshRenderer>();
        (lamps.Shape, lamps.Material) = (MeshShape.Sphere, new Material("light", ShaderNames.Additive));
        Put(sprite);
        Assert.Equal([DepthMode.None, DepthMode.Hides, DepthMode.Hidden, DepthMode.None], run.Frame().Commands.Select(static command => command.Depth));
    }

    [Fact]
    public void ARenderersOwnValuesOverrideThoseOfItsMaterial()
    {
        var material = new Material("bar", ShaderNames.ProgressBar);
        material.Values.SetFloat("_Progress", 0.25f);
        material.Values.SetFloat("_BG_A", 0.5f);
        var plain = Put(NewSprite());
        var own = Put(plain.Sprite!);
        plain.Material = own.Material = material;
        own.Values.SetFloat("_Progress", 0.75f);
        Assert.Equal((0.25f, 0.5f), BarValues(0));
        Assert.Equal((0.75f, 0.5f), BarValues(1));

        material.Values.SetFloat("_BG_A", 1);
        own.OwnMaterial.Values.SetFloat("_BG_A", 0.1f);
        Assert.Equal((0.25f, 1), BarValues(0));
        Assert.Equal((0.75f, 0.1f), BarValues(1));

        own.Values.Clear();
        Assert.Equal((0.25f, 0.1f), BarValues(1));

        (float Progress, float Alpha) BarValues(int quad)
        {
            var frame = run.Frame();
            var values = frame.Values[frame.Vertices[quad * 4].Values + 1];
            return (values.X, values.Y);
        }
    }

    // Each mask sets a stencil bit of its own, and clears it at the mask's end. Its content is drawn only where the bits of all masks around it are set.
    [Fact]
    public void NestedInterfaceMasksUseOneStencilBitPerLevel()
    {
        var canvas = new SceneObject("canvas", hasRect: true).AddComponent<Canvas>();
        Show(canvas.Transform);
        var outer = Show(canvas.Transform);
        outer.AddComponent<Mask>();
        Show(outer.Transform);
        var inner = Show(outer.Transform);
        inner.AddComponent<Mask>().ShowsGraphic = false;
        Show(inner.Transform);
        Show(inner.Transform).ShowsOutsideMasks = true;
        Show(inner.Transform).IsMaskable = false;
        Show(outer.Transform);
        var window = new SceneObject("window", inner.Transform, hasRect: true).AddComponent<Canvas>();
        window.OverridesSorting = true;
        window.SortingOrder = 1;
        Show(window.Transform);

        Assert.Equal(
            [
                "None 0/0 x2", "Write 1/1 x1", "DrawWhereEqual 1/1 x1",
                "Write 2/2 x1", "DrawWhereEqual 3/3 x1", "DrawWhereDifferent 3/3 x1", "None 0/0 x1", "Write 0/2 x1",
                "DrawWhereEqual 1/1 x1", "Write 0/1 x1", "None 0/0 x1",
            ],
            StencilSteps());
    }

    [Fact]
    public void SpriteMasksClipOnlyTheirSortingRangeAndMayOverlap()
    {
        var sprite = NewSprite();
        for (var order = 0; order < 4; order++)
        {
            var masked = Put(sprite);
            masked.SortingOrder = order;
            masked.MaskInteraction = order == 2 ? MaskInteraction.Outside : MaskInteraction.Inside;
        }

        AddMask(-1, 1);
        AddMask(0, 2);
        Assert.Equal(
            [
                "Write 128/128 x1", "DrawWhereEqual 128/128 x1",
                "Write 0/128 x1", "Write 128/128 x2", "DrawWhereEqual 128/128 x1",
                "Write 0/128 x2", "Write 128/128 x1", "DrawWhereDifferent 128/128 x1",
                "Write 0/128 x1", "DrawWhereEqual 128/128 x1",
            ],
            StencilSteps());

        void AddMask(int back, int front)
        {
            var mask = new SceneObject("mask").AddComponent<SpriteMask>();
            mask.Sprite = sprite;
            mask.HasRange = true;
            mask.BackSortingOrder = back;
            mask.FrontSortingOrder = front;
        }
    }

    [Fact]
    public void CanvasGroupsFadeTheirContentAndZeroScaleHidesIt()
    {
        var canvas = new SceneObject("canvas", hasRect: true).AddComponent<Canvas>();
        var outer = Show(canvas.Transform);
        outer.AddComponent<CanvasGroup>().Alpha = 0.5f;
        var inner = Show(outer.Transform);
        var group = inner.AddComponent<CanvasGroup>();
        group.Alpha = 0.5f;
        Assert.Equal([128, 64], Alphas());
        group.IgnoresParents = true;
        Assert.Equal([128, 128], Alphas());
        inner.Transform.LocalScale = Vector3.Zero;
        Assert.Equal([128], Alphas());
        canvas.Enabled = false;
        Assert.Empty(Alphas());

        int[] Alphas()
        {
            var frame = run.Frame();
            return [.. Enumerable.Range(0, frame.VertexCount / 4).Select(quad => (int)(frame.Vertices[quad * 4].Color >> 24))];
        }
    }

    [Fact]
    public void TransparentSpritesAreNotDrawnButUploadTheirTextures()
    {
        var clear = Color.White with { A = 0 };
        Put(NewSprite()).Color = clear;
        var image = Show(new SceneObject("canvas", hasRect: true).AddComponent<Canvas>().Transform);
        (image.Sprite, image.Color) = (NewSprite(), clear);
        var frame = run.Frame();
        Assert.Empty(frame.Commands);
        Assert.Equal(2, frame.TextureChanges.Count);

        // With another shader, an image is drawn even if its colour is fully transparent, because the shader may still show something.
        Put(NewSprite()).Color = clear;
        image.Material = new Material("grey", ShaderNames.Grey);
        Assert.Equal(1, run.Frame().Commands.Sum(static command => command.QuadCount));
    }

    [Fact]
    public void ATextureNotShownForAMinuteLeavesTheGraphicsCard()
    {
        var renderer = Put(NewSprite());
        run.Frame();
        renderer.Enabled = false;
        var kinds = new List<TextureChangeKind>();
        for (var i = 0; i < 3700; i++)
            kinds.AddRange(run.Frame().TextureChanges.Select(static change => change.Kind));
        Assert.Equal([TextureChangeKind.Delete], kinds);
        renderer.Enabled = true;
        Assert.Equal(TextureChangeKind.Create, Assert.Single(run.Frame().TextureChanges).Kind);
    }

    [Fact]
    public void ABrokenMeshDoesNotStopOtherRenderers()
    {
        var broken = new SceneObject("broken").AddComponent<MeshRenderer>();
        broken.Mesh = new Mesh { QuadIndices = [0, 1, 2, 3] };
        Put(NewSprite());
        run.Frame();
        Assert.Contains(run.Logged, static line => line.Contains("broken (MeshRenderer)"));
        Assert.False(broken.Enabled);
        Assert.Equal(1, Assert.Single(run.Frame().Commands).QuadCount);
    }

    private static Sprite NewSprite() => new("sprite", new Texture("texture", 1, 1), new Rect(0, 0, 1, 1));

    private static SpriteRenderer Put(Sprite sprite)
    {
        var renderer = new SceneObject("quad").AddComponent<SpriteRenderer>();
        renderer.Sprite = sprite;
        return renderer;
    }

    private static Image Show(Transform parent) => new SceneObject("image", parent, hasRect: true).AddComponent<Image>();

    private IEnumerable<string> StencilSteps() => run.Frame().Commands.Select(
        static command => $"{command.StencilMode} {command.StencilReference}/{command.StencilMask} x{command.QuadCount}");
}
