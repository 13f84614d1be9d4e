/*
 * Checks the behaviour of single widgets: buttons that shrink and pulse, click areas shaped as
 * polygons, grey and bright materials, screen corners, and colour gradients on text. The button
 * and polygon tests place elements on a test canvas, move a finger and run frames until an
 * animation has ended. The gradient tests need no frames, because they call ModifyMesh on a mesh
 * built by hand and read the changed quads.
 */
namespace Pavik.Game.Tests;

public sealed class WidgetTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly TestCanvas canvas;

    public WidgetTests() => canvas = new TestCanvas(game);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The pressed scale is 0.8 times the button's own scale, so a button of scale 2 goes to 1.6
    /// and returns to 2. A button that isn't interactable keeps its scale.
    /// </summary>
    [Theory]
    [InlineData(1, true, 0.8f, 1)]
    [InlineData(2, true, 1.6f, 2)]
    [InlineData(1, false, 1, 1)]
    public void AButtonShrinksUnderTheFinger(float scale, bool isInteractable, float pressed, float released)
    {
        var button = canvas.AddElement("button", 100);
        button.Transform.LocalScale = new Vector3(scale);
        button.AddComponent<Button>().IsInteractable = isInteractable;
        button.AddComponent<ButtonScale>();
        game.RunFrames();
        canvas.PutFingerDown(100);
        game.RunFrames(10);
        Assert.Equal(pressed, button.Transform.LocalScale.X, 0.001);
        canvas.LiftFinger();
        game.RunFrames(10);
        Assert.Equal(released, button.Transform.LocalScale.X, 0.001);
    }

    [Fact]
    public void AButtonHiddenByItsClickStaysHidden()
    {
        var button = canvas.AddElement("button", 100);
        button.AddComponent<ButtonScale>();
        // Hiding and showing the button before the press puts the component through a change of
        // visibility first. The scale must still go to 0.8 and not start from a wrong value.
        button.SetVisible(false);
        game.RunFrames();
        button.SetVisible(true);
        button.AddClick(() => button.SetVisible(false));
        canvas.PutFingerDown(100);
        game.RunFrames(10);
        Assert.Equal(0.8, button.Transform.LocalScale.X, 0.001);
        canvas.LiftFinger();
        // The frames after the lift leave time for the button to grow back, which must not make it
        // visible again.
        game.RunFrames(20);
        Assert.False(button.IsVisible());
    }

    [Fact]
    public void AHeldButtonPulsesBetweenFixedScales()
    {
        var button = canvas.AddElement("button", 100);
        // The pulse runs between 0.8 and 1 whatever scale the button had: from 2 it goes to 0.8,
        // not to 1.6 as a press would.
        button.Transform.LocalScale = new Vector3(2);
        var scale = button.AddComponent<ButtonScale>();
        scale.IsRepeating = true;
        scale.OnHold();
        game.RunFrames();
        // Holding again during a running pulse must not disturb it: two frames later the scale is
        // at 0.8, and after three more it is back at 1.
        scale.OnHold();
        game.RunFrames(2);
        Assert.Equal(0.8, button.Transform.LocalScale.X, 0.001);
        game.RunFrames(3);
        Assert.Equal(1, button.Transform.LocalScale.X, 0.001);
        scale.OnHold();
        game.RunFrames(3);
        Assert.Equal(0.8, button.Transform.LocalScale.X, 0.001);
    }

    [Fact]
    public void APolygonAcceptsClicksOnlyInsideItsShape()
    {
        var told = new List<string>();
        canvas.AddElement("below", 100).AddClick(() => told.Add("below"));
        var area = new SceneObject("area", canvas.Root.Transform, hasRect: true);
        area.Transform.Position = new Vector3(100, 960, 0);
        area.AddComponent<UIPolygonImage>();
        // The points are relative to the area's position, so the shape covers x from 100 to 150. A
        // tap at 80 misses it and reaches the element below, while a tap at 120 hits the polygon.
        area.AddComponent<PolygonCollider>().Points = [new(0, -50), new(50, -50), new(50, 50), new(0, 50)];
        area.AddClick(() => told.Add("polygon"));
        canvas.Tap(80);
        canvas.Tap(120);
        Assert.Equal(["below", "polygon"], told);
    }

    [Fact]
    public void GreyingOutAPanelDisablesItsOutlines()
    {
        using var shipped = GameRun.CreateWithContent();
        var panel = new SceneObject("panel", hasRect: true);
        var image = panel.AddComponent<Image>();
        var label = new SceneObject("label", panel.Transform, hasRect: true).AddComponent<Text>();
        var outline = label.AddComponent<Outline>();
        // Greying the panel also reaches the label below it in the hierarchy. The outline is
        // switched off meanwhile and comes back when the grey is removed.
        panel.SetGray(true);
        Assert.Equal((ShaderNames.Grey, ShaderNames.Grey, false), (image.Material?.ShaderName, label.Material?.ShaderName, outline.Enabled));
        panel.SetGray(false);
        Assert.Equal((null, true), (image.Material, outline.Enabled));

        var other = new SceneObject("other", hasRect: true).AddComponent<Image>();
        other.SetLight(true, 1.2f);
        // The brightness is shared: the other image was lit with 1.2, but after this call its
        // material reads 2 as well, so the latest value counts for both.
        image.SetLight(true, 2);
        Assert.Equal((2, ShaderNames.Bright), (other.Material!.ShaderValues.GetFloat("_Bright"), other.Material.ShaderName));
        Assert.Empty(shipped.Errors);
    }

    [Fact]
    public void ScreenCornersIgnoreThePivot()
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.OrthographicSize = 960;
        var rect = new SceneObject("rect", hasRect: true).RectTransform;
        // With this pivot the rectangle would reach from the centre of the screen, (540, 960), to
        // (560, 970). The expected corners lie around the centre instead, 10 to either side and 5
        // up and down. They come as left and then right, each with the larger y first.
        rect.Pivot = Vector2.Zero;
        rect.SizeDelta = new Vector2(20, 10);
        rect.Position = Vector3.Zero;
        Assert.Equal([new(530, 965), new(530, 955), new(550, 965), new(550, 955)],
            rect.GetRect4ScreenPointPoint(camera).Select(corner => Vector2.Round(corner)));
    }

    /// <summary>
    /// The centre moves the colour at the middle of the text: 0.5 gives the grey halfway between
    /// black and white, 0 makes the upper half black too, and 1 makes the lower half white.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0xFF000000, 0xFF7F7F7F, 0xFFFFFFFF)]
    [InlineData(0, 0xFF000000, 0xFF000000, 0xFF000000)]
    [InlineData(1, 0xFFFFFFFF, 0xFFFFFFFF, 0xFFFFFFFF)]
    public void ATwoColourGradientSpansTheWholeText(float center, uint bottom, uint middle, uint top)
    {
        var mesh = new UiMesh();
        mesh.AddQuad(new Rect(0, 0, 10, 5), Vector2.Zero, Vector2.One, Color.White);
        // The second quad stands on the first, so both share the height of 5. If the gradient
        // started again in each quad, the colours on either side of this seam would differ.
        mesh.AddQuad(new Rect(0, 5, 10, 5), Vector2.Zero, Vector2.One, Color.White);
        var gradient = new SceneObject("text", hasRect: true).AddComponent<TextVerticalGradientTwoColor>();
        gradient.center = center;
        gradient.ModifyMesh(mesh);
        Assert.Equal((bottom, middle, middle, top),
            (mesh.Quads[0].LowerLeft.Color, mesh.Quads[0].UpperLeft.Color, mesh.Quads[1].LowerLeft.Color, mesh.Quads[1].UpperRight.Color));
    }

    [Fact]
    public void AThreeColourGradientCutsEachLetterIntoFiveBands()
    {
        var mesh = new UiMesh();
        mesh.AddQuad(new Rect(0, 0, 10, 10), Vector2.Zero, Vector2.One, Color.White);
        mesh.AddQuad(new Rect(20, 0, 10, 10), Vector2.Zero, Vector2.One, Color.White);
        new SceneObject("text", hasRect: true).AddComponent<TextVerticalGradientThreeColor>().ModifyMesh(mesh);
        var (white, red, blue) = (Color.White.PackedRgba, new Color(1, 0, 0).PackedRgba, new Color(0, 0, 1).PackedRgba);
        Assert.Equal(10, mesh.Quads.Length);
        for (var letter = 0; letter < 2; letter++)
        {
            var bands = mesh.Quads.Slice(letter * 5, 5).ToArray();
            Assert.All(bands, band => Assert.Equal((letter * 20, letter * 20 + 10), (band.LowerLeft.Position.X, band.UpperRight.Position.X)));
            // The bands run from top to bottom, and these are their lower edges in a letter 10
            // high. The texture coordinates are cut at the same fractions, for example 8.5 of 10
            // at 0.85, so that the picture of the letter isn't distorted.
            Assert.Equal([8.5f, 5, 3, 1, 0], bands.Select(band => band.LowerLeft.Position.Y));
            Assert.Equal([0.85f, 0.5f, 0.3f, 0.1f, 0], bands.Select(band => band.LowerRight.Uv.Y));
            Assert.Equal([white, red, red, blue, red], bands.Select(band => band.UpperLeft.Color));
            Assert.Equal(white, bands[4].LowerLeft.Color);
        }
    }
}
