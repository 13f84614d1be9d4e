/*
 * Checks how renderers, images and masks turn into the draw commands, vertices and texture changes
 * of a frame. The constructor sets up a camera, each test adds its objects, and RunFrames returns
 * the frame to inspect. Helpers such as ReadBarValues, ReadQuadAlphas and DescribeStencilCommands
 * run a new frame on each call, so they see changes made just before. Objects stay in the scene
 * until the test ends, so later steps in a test build on earlier ones.
 */
namespace Pavik.Engine.Tests;

public sealed class DrawCommandTests : IDisposable
{
    private readonly TestRun testRun = new();

    public DrawCommandTests() => new SceneObject("camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -30);

    public void Dispose() => testRun.Dispose();

    [Theory]
    [InlineData(12, 1)]
    [InlineData(13, 2)]
    [InlineData(24, 2)]
    public void ADrawCommandTakesTwelveTextures(int textureCount, int commandCount)
    {
        var sprites = Enumerable.Range(0, textureCount).Select(static _ => CreateSprite()).ToArray();
        // The integer division keeps sprites of one texture next to each other and uses every
        // texture. With 12 textures, indices 0 to 2 take the first and index 3 takes the second.
        for (var i = 0; i < 30; i++)
            AddSprite(sprites[i * textureCount / 30]);
        var frame = testRun.RunFrames();
        Assert.Equal(commandCount, frame.Commands.Count);
        Assert.Equal(30, frame.Commands.Sum(static command => command.QuadCount));
        Assert.Equal(textureCount, frame.TextureIds.Count);
        Assert.Equal(textureCount, frame.TextureChanges.Count(static change => change.Kind == TextureChangeKind.Create));
    }

    [Fact]
    public void DifferentMaterialsShareADrawCommandUnlessDepthUseDiffers()
    {
        var sprite = CreateSprite();
        AddSprite(sprite);
        AddSprite(sprite).Material = new Material("light", ShaderNames.Additive);
        AddSprite(sprite).Material = new Material("grey", ShaderNames.Grey);
        AddSprite(sprite).ShaderValues.SetColor("_Color", new Color(1, 1, 1, 0.5f));
        new SceneObject("ground").AddComponent<MeshRenderer>().Shape = MeshShape.Plane;
        // Four sprites with differing shaders or colours and a flat plane still fit into one
        // command, as none of them uses depth.
        Assert.Equal(DepthMode.None, Assert.Single(testRun.RunFrames().Commands).DepthMode);

        new SceneObject("planet").AddComponent<MeshRenderer>().Shape = MeshShape.Sphere;
        // The first sphere tests and writes depth, while the additive one only tests it. The last
        // sprite uses no depth again, so it cannot join the first command across the spheres.
        var lamps = new SceneObject("lamps").AddComponent<MeshRenderer>();
        (lamps.Shape, lamps.Material) = (MeshShape.Sphere, new Material("light", ShaderNames.Additive));
        AddSprite(sprite);
        var depthModes = testRun.RunFrames().Commands.Select(static command => command.DepthMode);
        Assert.Equal([DepthMode.None, DepthMode.TestAndWrite, DepthMode.TestOnly, DepthMode.None], depthModes);
    }

    [Fact]
    public void ARenderersOwnValuesOverrideThoseOfItsMaterial()
    {
        var material = new Material("bar", ShaderNames.ProgressBar);
        material.ShaderValues.SetFloat("_Progress", 0.25f);
        material.ShaderValues.SetFloat("_BG_A", 0.5f);
        var plain = AddSprite(CreateSprite());
        var own = AddSprite(plain.Sprite!);
        plain.Material = own.Material = material;
        // This value belongs to one renderer. The other one, with the same material, must still
        // show 0.25, and _BG_A still comes from the material for both.
        own.ShaderValues.SetFloat("_Progress", 0.75f);
        Assert.Equal((0.25f, 0.5f), ReadBarValues(0));
        Assert.Equal((0.75f, 0.5f), ReadBarValues(1));

        material.ShaderValues.SetFloat("_BG_A", 1);
        // From here on this renderer has its own material, so 0.1 must not reach the other
        // renderer, which reads the 1 set just before.
        own.OwnMaterial.ShaderValues.SetFloat("_BG_A", 0.1f);
        Assert.Equal((0.25f, 1), ReadBarValues(0));
        Assert.Equal((0.75f, 0.1f), ReadBarValues(1));

        // Without the renderer's values, its own material shows through, with the 0.25 taken over
        // from the shared one.
        own.ShaderValues.Clear();
        Assert.Equal((0.25f, 0.1f), ReadBarValues(1));

        (float Progress, float Alpha) ReadBarValues(int quad)
        {
            var frame = testRun.RunFrames();
            // A quad has four vertices, so quad * 4 is its first. Its ValuesIndex leads to the
            // quad's shader vectors, of which the second holds the two values read here.
            var values = frame.ShaderVectors[frame.Vertices[quad * 4].ValuesIndex + 1];
            return (values.X, values.Y);
        }
    }

    // Each mask sets a stencil bit of its own, and clears it at the mask's end. Its content is drawn only where the bits of all masks around it are set.
    [Fact]
    public void NestedInterfaceMasksUseOneStencilBitPerLevel()
    {
        var canvas = new SceneObject("canvas", hasRect: true).AddComponent<Canvas>();
        AddImage(canvas.Transform);
        var outer = AddImage(canvas.Transform);
        outer.AddComponent<Mask>();
        AddImage(outer.Transform);
        var inner = AddImage(outer.Transform);
        inner.AddComponent<Mask>().ShowsGraphic = false;
        AddImage(inner.Transform);
        AddImage(inner.Transform).ShowsOutsideMasks = true;
        AddImage(inner.Transform).IsMaskable = false;
        AddImage(outer.Transform);
        var window = new SceneObject("window", inner.Transform, hasRect: true).AddComponent<Canvas>();
        // This canvas lies inside both masks but sorts on its own, so its image is drawn last and
        // without a stencil test.
        window.OverridesSorting = true;
        window.SortingOrder = 1;
        AddImage(window.Transform);

        // The first command holds the first image and the outer mask's graphic. The outer mask
        // sets bit 1 and the inner one bit 2, so content of the inner mask needs 1 + 2 = 3. Its
        // image shown outside masks draws where the bits differ from 3, and the unmaskable one
        // ignores them. Writing 0 with mask 2 clears the inner bit alone, so the outer content
        // that follows can still test for 1.
        Assert.Equal(
            [
                "None 0/0 x2", "Write 1/1 x1", "DrawWhereEqual 1/1 x1",
                "Write 2/2 x1", "DrawWhereEqual 3/3 x1", "DrawWhereDifferent 3/3 x1", "None 0/0 x1", "Write 0/2 x1",
                "DrawWhereEqual 1/1 x1", "Write 0/1 x1", "None 0/0 x1",
            ],
            DescribeStencilCommands());
    }

    [Fact]
    public void SpriteMasksClipOnlyTheirSortingRangeAndMayOverlap()
    {
        var sprite = CreateSprite();
        for (var order = 0; order < 4; order++)
        {
            var masked = AddSprite(sprite);
            masked.SortingOrder = order;
            // The sprite at order 2 shows outside the masks, the other three inside.
            masked.MaskInteraction = order == 2 ? MaskInteraction.Outside : MaskInteraction.Inside;
        }

        AddMask(-1, 1);
        AddMask(0, 2);
        // A mask covers orders above its back and up to its front: the first covers 0 and 1, the
        // second 1 and 2. All share bit 128, so at order 1 both are written and their areas add
        // up. At order 3 no mask is left, and a sprite that shows inside masks finds the bit set
        // nowhere.
        Assert.Equal(
            [
                "Write 128/128 x1", "DrawWhereEqual 128/128 x1",
                "Write 0/128 x1", "Write 128/128 x2", "DrawWhereEqual 128/128 x1",
                "Write 0/128 x2", "Write 128/128 x1", "DrawWhereDifferent 128/128 x1",
                "Write 0/128 x1", "DrawWhereEqual 128/128 x1",
            ],
            DescribeStencilCommands());

        void AddMask(int back, int front)
        {
            var mask = new SceneObject("mask").AddComponent<SpriteMask>();
            mask.Sprite = sprite;
            mask.HasSortingRange = true;
            mask.BackSortingOrder = back;
            mask.FrontSortingOrder = front;
        }
    }

    [Fact]
    public void CanvasGroupsFadeTheirContentAndZeroScaleHidesIt()
    {
        var canvas = new SceneObject("canvas", hasRect: true).AddComponent<Canvas>();
        var outer = AddImage(canvas.Transform);
        outer.AddComponent<CanvasGroup>().Alpha = 0.5f;
        var inner = AddImage(outer.Transform);
        var group = inner.AddComponent<CanvasGroup>();
        group.Alpha = 0.5f;
        // A group also fades the image on its own object. The inner image gets 0.5 * 0.5 = 0.25,
        // which is 64 of 255; ignoring its parents brings it back to 128.
        Assert.Equal([128, 64], ReadQuadAlphas());
        group.IgnoresParents = true;
        Assert.Equal([128, 128], ReadQuadAlphas());
        inner.Transform.LocalScale = Vector3.Zero;
        Assert.Equal([128], ReadQuadAlphas());
        canvas.Enabled = false;
        Assert.Empty(ReadQuadAlphas());

        int[] ReadQuadAlphas()
        {
            var frame = testRun.RunFrames();
            // The alpha is the top byte of the packed colour, read from the first of each quad's
            // four vertices.
            return [.. Enumerable.Range(0, frame.VertexCount / 4).Select(quad => (int)(frame.Vertices[quad * 4].Color >> 24))];
        }
    }

    [Fact]
    public void TransparentSpritesAreNotDrawnButUploadTheirTextures()
    {
        var clear = Color.White with { A = 0 };
        AddSprite(CreateSprite()).Color = clear;
        var image = AddImage(new SceneObject("canvas", hasRect: true).AddComponent<Canvas>().Transform);
        (image.Sprite, image.Color) = (CreateSprite(), clear);
        var frame = testRun.RunFrames();
        Assert.Empty(frame.Commands);
        // Both textures are uploaded although nothing is drawn, so they are ready once the sprites
        // fade in.
        Assert.Equal(2, frame.TextureChanges.Count);

        // With another shader, an image is drawn even if its colour is fully transparent, because the shader may still show something.
        AddSprite(CreateSprite()).Color = clear;
        image.Material = new Material("grey", ShaderNames.Grey);
        Assert.Equal(1, testRun.RunFrames().Commands.Sum(static command => command.QuadCount));
    }

    [Fact]
    public void ATextureNotShownForAMinuteLeavesTheGraphicsCard()
    {
        var renderer = AddSprite(CreateSprite());
        // This frame takes up the texture's creation, so it does not appear among the kinds
        // collected below.
        testRun.RunFrames();
        renderer.Enabled = false;
        var kinds = new List<TextureChangeKind>();
        for (var i = 0; i < 3700; i++)
            kinds.AddRange(testRun.RunFrames().TextureChanges.Select(static change => change.Kind));
        Assert.Equal([TextureChangeKind.Delete], kinds);
        renderer.Enabled = true;
        Assert.Equal(TextureChangeKind.Create, Assert.Single(testRun.RunFrames().TextureChanges).Kind);
    }

    [Fact]
    public void ABrokenMeshDoesNotStopOtherRenderers()
    {
        var broken = new SceneObject("broken").AddComponent<MeshRenderer>();
        // The mesh names four corners but is given no vertices, so drawing it fails.
        broken.Mesh = new Mesh { QuadIndices = [0, 1, 2, 3] };
        AddSprite(CreateSprite());
        testRun.RunFrames();
        Assert.Contains(testRun.LoggedTexts, static line => line.Contains("broken (MeshRenderer)"));
        // The failing renderer is switched off after its error is logged with its object and type,
        // and the sprite is still drawn.
        Assert.False(broken.Enabled);
        Assert.Equal(1, Assert.Single(testRun.RunFrames().Commands).QuadCount);
    }

    /// <summary>
    /// Every call makes a new texture, so two sprites share one only if a test passes the same
    /// sprite twice.
    /// </summary>
    private static Sprite CreateSprite() => new("sprite", new Texture("texture", 1, 1), new Rect(0, 0, 1, 1));

    private static SpriteRenderer AddSprite(Sprite sprite)
    {
        var renderer = new SceneObject("quad").AddComponent<SpriteRenderer>();
        renderer.Sprite = sprite;
        return renderer;
    }

    private static Image AddImage(Transform parent) => new SceneObject("image", parent, hasRect: true).AddComponent<Image>();

    /// <summary>
    /// Each text gives the stencil mode, then reference and mask, then the number of quads.
    /// </summary>
    private IEnumerable<string> DescribeStencilCommands() => testRun.RunFrames().Commands.Select(
        static command => $"{command.StencilMode} {command.StencilReference}/{command.StencilMask} x{command.QuadCount}");
}
