/*
 * Draws frames with OpenGL and compares pixels with expected colours. The constructor opens the
 * window, makes the renderer and gives the shared frame a grey camera; a test then appends
 * vertices with AddQuad and commands with AddCommand, and TakeScreenshot uploads the texture
 * changes, draws, and returns a function that reads one pixel. The frame keeps what was added
 * until a test clears it, but xUnit makes a new instance for each test, so none sees another's
 * quads.
 */
using Silk.NET.OpenGL;
using Texture = Pavik.Engine.Texture;

namespace Pavik.Desktop.Tests;

/// <summary>Tests the pictures that are drawn: the tests make up frames and look at single pixels.</summary>
[Collection(nameof(SDL))]
public sealed class PictureTests : IDisposable
{
    private const int Width = 108;
    private const int Height = 192;

    // The right end of a quad that reaches over its column's edge by two thirds of a pixel.
    private const float OverhangingRightEdge = 1 + 0.66f / (Width / 4);

    private static readonly Color Red = new(1, 0, 0);
    private static readonly Color Green = new(0, 1, 0);
    private static readonly Color Blue = new(0, 0, 1);
    private static readonly Color Grey = new(0.4f, 0.4f, 0.4f);

    private readonly GameWindow window = new((Width, Height));
    private readonly FrameRenderer renderer;
    /// <summary>
    /// AddQuad leaves ValuesIndex at zero, so its vertices point to the first of these four
    /// vectors, which keep their initial values.
    /// </summary>
    private readonly FrameData frame = new() { ShaderVectorCount = 4 };

    public PictureTests()
    {
        renderer = new FrameRenderer(window.OpenGL, window.PictureAreaInPixels);
        AddCamera(new Rect(0, 0, 1, 1), Grey);
    }

    public void Dispose() => window.Dispose();

    [Fact]
    public void TheDeviceReportDescribesTheWindowAndGraphics()
    {
        using var runtime = new Runtime();
        DeviceInfoReader.InitializeDeviceInfo(runtime.Device, window);
        runtime.Device.Refresh();
        var (graphics, display) = (runtime.Device.Graphics, runtime.Device.Window.DisplayMode);
        Assert.True(graphics.SupportsOpenGL(3, 3));
        Assert.NotEmpty(graphics.Name);
        Assert.True(graphics.MaxTextureSize >= 1024);
        Assert.True(display is { Width: > 0, Height: > 0 });
        // This window is a tenth as wide and high as the game's screen, so each of its pixels covers ten by ten pixels of the game.
        Assert.Equal(10 * 96 * window.DisplayScale, Screen.Dpi, 0.01);
    }

    [Fact]
    public void ColoursAreBlendedByOpacityOrAdded()
    {
        AddCommand(AddQuad(0, Red with { A = 0.5f }));
        AddCommand(AddQuad(1, Red, additive: 255));
        var picture = TakeScreenshot();
        // Half red over grey is 0.5 + 0.5 · 0.4 = 0.7, or 178.5 of 255, rounded to 179; green and
        // blue are 0.5 · 0.4 = 0.2, or 51. Adding keeps all of the grey: 1 + 0.4 is cut off at 1,
        // and 0.4 stays.
        Assert.Equal(Color.FromBytes(179, 51, 51).ToString(), picture(0));
        Assert.Equal(new Color(1, 0.4f, 0.4f).ToString(), picture(1));
        Assert.Equal(Grey.ToString(), picture(2));
    }

    [Fact]
    public void TexturesAreDrawnUprightAndFollowPixelChanges()
    {
        var texture = new Texture("two rows", 1, 2, [255, 0, 0, 255, 0, 255, 0, 255]);
        frame.TextureChanges.Add(new TextureChange(texture, TextureChangeKind.Create, 0, 0, 1, 2));
        frame.TextureIds.Add(texture.Id);
        AddCommand(AddQuad(0, Color.White, slot: 0) with { TextureCount = 1 });
        Assert.Equal(Red.ToString(), TakeScreenshot()(0, 0.9f));
        Assert.Equal(Green.ToString(), TakeScreenshot()(0, 0.1f));

        // Only the second row changes, so the upper half has to stay red. The old entry is removed
        // from the list, or the texture would be created again with all its pixels and the update
        // would prove nothing.
        texture.Pixels[4..].Fill(255);
        frame.TextureChanges.Clear();
        frame.TextureChanges.Add(new TextureChange(texture, TextureChangeKind.Update, 0, 1, 1, 1));
        Assert.Equal(Red.ToString(), TakeScreenshot()(0, 0.9f));
        Assert.Equal(Color.White.ToString(), TakeScreenshot()(0, 0.1f));
    }

    [Fact]
    public void ADownscaledTextureShowsTheMeanOfItsPixels()
    {
        const int Side = 64;
        var texture = new Texture("green above fine stripes", Side, Side) { HasMipmaps = true };
        for (var i = 0; i < Side * Side; i++)
        {
            // A row goes red, blue, blue, red and so on, so each pair of neighbours that a
            // half-size mipmap merges has one of each: (254 + 0) / 2 = 127. The 64 pixels of a row
            // are squeezed into a column of 27, which brings the smaller levels into play.
            ReadOnlySpan<byte> stripe = (i + 1) / 2 % 2 == 0 ? [254, 0, 0, 255] : [0, 0, 254, 255];
            var pixel = i < Side * Side / 2 ? [0, 255, 0, 255] : stripe;
            pixel.CopyTo(texture.Pixels[(i * 4)..]);
        }

        frame.TextureChanges.Add(new TextureChange(texture, TextureChangeKind.Create, 0, 0, Side, Side));
        frame.TextureIds.Add(texture.Id);
        AddCommand(AddQuad(0, Color.White, slot: 0) with { TextureCount = 1 });
        var picture = TakeScreenshot();
        Assert.Equal(Green.ToString(), picture(0, 0.9f));
        Assert.Equal(Color.FromBytes(127, 0, 127).ToString(), picture(0, 0.1f));
    }

    [Fact]
    public void MasksClipTheQuadsDrawnAfterThem()
    {
        // Column 0 gets a mask that is not shown itself, column 1 one that is, column 2 a fully
        // transparent one and column 3 none. Green is tried in columns 0 and 3, blue in 1 to 3.
        // Column 2 ends blue because transparent pixels leave no mask.
        AddCommand(AddQuad(0, Red) with { StencilMode = StencilMode.Write, StencilReference = 1, StencilMask = 1 });
        AddCommand(AddQuad(1, Red) with { StencilMode = StencilMode.WriteAndDraw, StencilReference = 1, StencilMask = 1 });
        AddCommand(AddQuad(2, new Color(0, 0, 0, 0)) with { StencilMode = StencilMode.Write, StencilReference = 1, StencilMask = 1 });
        for (var place = 0; place < 4; place += 3)
            AddCommand(AddQuad(place, Green) with { StencilMode = StencilMode.DrawWhereEqual, StencilReference = 1, StencilMask = 1 });
        for (var place = 1; place < 4; place++)
            AddCommand(AddQuad(place, Blue) with { StencilMode = StencilMode.DrawWhereDifferent, StencilReference = 1, StencilMask = 1 });
        var picture = TakeScreenshot();
        Assert.Equal([Green.ToString(), Red.ToString(), Blue.ToString(), Blue.ToString()], [picture(0), picture(1), picture(2), picture(3)]);
    }

    [Fact]
    public void OnlyMeshesHideDrawingsBehindThem()
    {
        // In each column, green lies behind red but is drawn later. It is hidden only where red
        // has written its depth; with no depth test, or a test that writes nothing, the later quad
        // wins.
        AddCommand(AddQuad(0, Red, depth: 0.2f) with { DepthMode = DepthMode.TestAndWrite });
        AddCommand(AddQuad(0, Green, depth: 0.8f) with { DepthMode = DepthMode.TestAndWrite });
        AddCommand(AddQuad(1, Red, depth: 0.2f));
        AddCommand(AddQuad(1, Green, depth: 0.8f));
        AddCommand(AddQuad(2, Red, depth: 0.2f) with { DepthMode = DepthMode.TestOnly });
        AddCommand(AddQuad(2, Green, depth: 0.8f) with { DepthMode = DepthMode.TestOnly });
        var picture = TakeScreenshot();
        Assert.Equal(Red.ToString(), picture(0));
        Assert.Equal(Green.ToString(), picture(1));
        Assert.Equal(Green.ToString(), picture(2));
    }

    [Fact]
    public void AFrameWithMeshesHasSmoothEdges()
    {
        // The quad ends at 27.66 pixels, so it covers two thirds of pixel 27, including its
        // middle. Smoothing mixes green with grey there, about 0.66 · 255 + 0.34 · 102 = 203;
        // without it, the covered middle makes the pixel fully green.
        frame.Commands.Add(AddQuad(0, Green, right: OverhangingRightEdge) with { DepthMode = DepthMode.TestAndWrite });
        var pixels = new ScreenshotRenderer(window.OpenGL, renderer, new LetterboxArea(Width, Height)).Take(frame).Pixels;
        Assert.InRange(pixels[Width / 4 * 4 + 1], 140, 240);

        frame.Commands[0] = frame.Commands[0] with { DepthMode = DepthMode.None };
        pixels = new ScreenshotRenderer(window.OpenGL, renderer, new LetterboxArea(Width, Height)).Take(frame).Pixels;
        Assert.Equal(255, pixels[Width / 4 * 4 + 1]);
    }

    [Fact]
    public unsafe void SoftwareDriversShowMeshesWithoutSmoothEdges()
    {
        frame.Commands.Add(AddQuad(0, Green, right: OverhangingRightEdge) with { DepthMode = DepthMode.TestAndWrite });
        Assert.InRange(DrawAndReadGreen(BatchingStrategy.MultiTexture), 140, 240);
        Assert.Equal(255, DrawAndReadGreen(BatchingStrategy.SingleTexture));

        int DrawAndReadGreen(BatchingStrategy way)
        {
            var pixel = stackalloc byte[4];
            new FrameRenderer(window.OpenGL, window.PictureAreaInPixels, way).Draw(frame, new LetterboxArea(Width, Height));
            // Reads pixel 27 again, straight after drawing, because this picture does not pass
            // through ScreenshotRenderer.
            window.OpenGL.ReadPixels(Width / 4, Height / 2, 1, 1, PixelFormat.Rgba, PixelType.UnsignedByte, pixel);
            return pixel[1];
        }
    }

    [Fact]
    public void ACameraFillsItsViewportAndTheBarsStayBlack()
    {
        AddCamera(new Rect(0, 0, 1, 0.5f), Blue);
        // The target is 216 pixels wide and the picture 108, which leaves a bar of 54 on each
        // side; column -1 is read at x = 54 - 13 = 41, inside the left bar. Height 0.3 lies in the
        // lower half, which the second camera fills.
        var picture = TakeScreenshot(new LetterboxArea(Width * 2, Height));
        Assert.Equal(Color.Black.ToString(), picture(-1));
        Assert.Equal(Blue.ToString(), picture(0, 0.3f));
    }

    /// <summary>Draws every effect with every texture, and once without a texture.</summary>
    [Fact]
    public void BothBatchingStrategiesDrawTheSamePicture()
    {
        const int Side = 32;
        const int Effects = 12;
        // The last slot stands for the quads without a texture.
        const int Slots = DrawCommand.MaxTextures + 1;
        var dice = new Random(1);
        for (var slot = 0; slot < DrawCommand.MaxTextures; slot++)
        {
            var texture = new Texture($"noise {slot}", Side, Side);
            dice.NextBytes(texture.Pixels);
            frame.TextureChanges.Add(new TextureChange(texture, TextureChangeKind.Create, 0, 0, Side, Side));
            frame.TextureIds.Add(texture.Id);
        }

        for (; frame.ShaderVectorCount < FrameData.VectorsPerShaderBlock * (Slots + 1); frame.ShaderVectorCount++)
        {
            var block = frame.ShaderVectorCount / FrameData.VectorsPerShaderBlock;
            // The last component is the number of the slot whose vertices point to this block.
            frame.ShaderVectors[frame.ShaderVectorCount] = new Vector4(dice.NextSingle(), dice.NextSingle(), dice.NextSingle(), block - 1);
        }

        for (var i = 0; i < Effects * Slots; i++)
        {
            var slot = i % Slots;
            AddQuad(0, new Color(1, 0.8f, 0.6f, 0.9f), slot < DrawCommand.MaxTextures ? slot : 255);
            foreach (ref var corner in frame.Vertices.AsSpan(i * 4, 4))
            {
                // Moves the quad from column 0 to its own cell in a grid of Slots columns and
                // Effects rows, so that none covers another. i / Slots is a whole-number division
                // and gives the effect.
                corner.Position = new Vector3((corner.Position.X + slot) * 4 / Slots, (corner.Position.Y + i / Slots) / Effects, 0);
                corner.Kind |= (uint)(i / Slots << 8);
                corner.ValuesIndex = (uint)(FrameData.VectorsPerShaderBlock * (slot + 1));
            }
        }

        AddCommand(new DrawCommand { QuadCount = Effects * Slots, TextureCount = DrawCommand.MaxTextures });
        // The way for few draws needs one draw for each effect, except that plain pictures and tones share one.
        Assert.Equal(
            [Effects - 1, Effects * Slots],
            [BatchingStrategy.MultiTexture.CountDrawCalls(frame), BatchingStrategy.SingleTexture.CountDrawCalls(frame)]);
        var (few, many) = (CapturePixels(BatchingStrategy.MultiTexture), CapturePixels(BatchingStrategy.SingleTexture));
        // Guards against two pictures that agree only because both are empty; below, a difference
        // of one step is allowed for rounding.
        Assert.InRange(few.Distinct().Count(), 100, 256);
        Assert.All(few.Zip(many), static pair => Assert.InRange(pair.First - pair.Second, -1, 1));

        byte[] CapturePixels(BatchingStrategy way)
        {
            // A new renderer has no textures yet, so each strategy uploads them for itself.
            var other = new FrameRenderer(window.OpenGL, window.PictureAreaInPixels, way);
            other.UploadTextures(frame);
            var rest = new FrameData();
            for (var i = 0; i < 30; i++)
                other.UploadTextures(rest);
            return new ScreenshotRenderer(window.OpenGL, other, new LetterboxArea(Width, Height)).Take(frame).Pixels.ToArray();
        }
    }

    [Fact]
    public void EveryEffectCompiles()
    {
        // The programs are made but never drawn with: the test fails only if a constructor throws.
        for (var effect = 0; effect < 32; effect++)
        {
            _ = new ShaderProgram(window.OpenGL, effect, BatchingStrategy.MultiTexture);
            _ = new ShaderProgram(window.OpenGL, effect, BatchingStrategy.SingleTexture);
        }
    }

    /// <summary>
    /// A card without texture units still gets SingleTexture, and a driver that gives no name is
    /// treated as a card.
    /// </summary>
    [Theory]
    [InlineData("llvmpipe (LLVM 15.0.6, 256 bits)", 32, false)]
    [InlineData("ANGLE (Google, Vulkan 1.3.0 (SwiftShader Device (Subzero)), SwiftShader driver)", 32, false)]
    [InlineData("Mesa Intel(R) UHD Graphics 620 (KBL GT2)", 32, true)]
    [InlineData("Mesa Intel(R) UHD Graphics 620 (KBL GT2)", 0, false)]
    [InlineData(null, 16, true)]
    public void GraphicsCardsGetFewDrawsAndSoftwareDriversFewReads(string? renderer, int units, bool isCard)
        => Assert.Equal(isCard ? BatchingStrategy.MultiTexture : BatchingStrategy.SingleTexture, BatchingStrategy.Choose(renderer, units));

    /// <summary>
    /// The view is four units wide and one high, so a column is one unit. With the near plane at 0
    /// and the far plane at -1, a z from 0 to 1 passes through unchanged, and smaller values lie in
    /// front.
    /// </summary>
    private void AddCamera(Rect viewport, Color background) => frame.Cameras.Add(new CameraView
    {
        ViewProjection = Matrix4x4.CreateOrthographicOffCenter(0, 4, 0, 1, 0, -1),
        Viewport = viewport,
        ClearsColor = true,
        ClearsDepth = true,
        BackgroundColor = background,
    });

    private void AddCommand(DrawCommand command) => frame.Commands.Add(command);

    /// <summary>Fills one of the four columns that the picture is divided into.</summary>
    private DrawCommand AddQuad(int place, Color color, int slot = 255, int additive = 0, float depth = 0, float right = 1)
    {
        // The vertices are stored at once, but nothing is drawn until the caller adds a command
        // for them.
        var first = frame.VertexCount / 4;
        // Uv runs down from the top, so a texture's first row lands at the top of the quad. Kind
        // holds the slot in its lowest byte, with 255 for no texture, and the additive part from
        // bit 16; the byte between them is left for the effect.
        foreach (var corner in (Vector2[])[new(0, 0), new(0, 1), new(1, 1), new(1, 0)])
            frame.Vertices[frame.VertexCount++] = new Vertex
            {
                Position = new Vector3(place + corner.X * right, corner.Y, depth),
                Uv = new Vector2(corner.X, 1 - corner.Y),
                Color = color.PackedRgba,
                Kind = (uint)(slot | additive << 16),
            };
        return new DrawCommand { FirstQuadIndex = first, QuadCount = 1 };
    }

    private ColorReader TakeScreenshot(LetterboxArea? size = null)
    {
        var area = size ?? new LetterboxArea(Width, Height);
        renderer.UploadTextures(frame);
        var pixels = new ScreenshotRenderer(window.OpenGL, renderer, area).Take(frame).Pixels.ToArray();
        return (place, height) =>
        {
            // Skips the left bar and goes to the column's middle: for column 1, 1.5 · 108 / 4 =
            // 40.5 becomes 40. Rows count from the top, so height 0.9 is row 19. The area has to
            // be Height pixels high, because the row is worked out from that constant.
            var x = (area.TargetWidth - Width) / 2 + (int)((place + 0.5f) * Width / 4);
            var pixel = pixels.AsSpan(((int)((1 - height) * Height) * area.TargetWidth + x) * 4);
            return Color.FromBytes(pixel[0], pixel[1], pixel[2]).ToString();
        };
    }

    /// <summary>The colour in the middle of a column, at a share of the height from below.</summary>
    private delegate string ColorReader(int place, float height = 0.5f);
}
