/*
 * Checks small components that place, decorate or fill in texts. AddWidget puts each widget on a
 * new child of the shared parent, and the component under test sits on the parent or on the text
 * itself. Most of them do their work while frames run, so a test sets values, runs frames and then
 * reads the text or its position. The outline is instead called directly with a mesh made by hand.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class TextWidgetTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly SceneObject parent = new("parent", hasRect: true);

    public void Dispose() => game.Dispose();

    [Fact]
    public void TextAndPictureStayCentredWhenTheTextChanges()
    {
        // The parent stays off until both children and the interval are set, so that PhotoText
        // starts with everything in place.
        parent.SetActive(false);
        var (text, image) = (AddWidget<Text>(), AddWidget<Image>());
        image.RectTransform.Width = 60;
        (text.Content, text.Alignment) = ("1", Alignment.LowerRight);
        parent.AddComponent<PhotoText>().interval = 10;
        parent.SetActive(true);
        foreach (var words in (string[])["1", "100,000"])
        {
            text.Content = words;
            game.RunFrames(2);
            var width = text.PreferredWidth;
            // The pair has the width of the text + 10 + 60 and is centred on 0. The text's centre
            // is then at -35 whatever its width, and the picture's centre moves with half of the
            // text's width.
            Assert.Equal(-(60 + 10) / 2, text.RectTransform.AnchoredPosition.X, 0.001f);
            Assert.Equal((width + 10) / 2, image.RectTransform.AnchoredPosition.X, 0.001f);
        }

        // The horizontal alignment becomes centred, and the vertical one is kept.
        Assert.Equal(Alignment.LowerCenter, text.Alignment);
    }

    [Fact]
    public void OutlineAndShadowEnlargeTheMeshOfAGlyph()
    {
        var mesh = new UiMesh();
        mesh.AddQuad(new Rect(0, 0, 10, 20), Vector2.Zero, new Vector2(0.5f, 1), Color.White.WithAlpha(0.5f));
        var line = AddWidget<Text>().AddComponent<MyOutline>();
        line.OutlineWidth = 2;
        line.BUseShadow = true;
        line.ShadowOutlineWidth = 4;
        line.ShadowOutlineOffset = new Vector2(3, -3);
        line.ShadowGradient = new Gradient(new GradientKey(0, Color.Black));
        line.ModifyMesh(mesh);
        // The shadow's quad comes first, so that it lies under the glyph. It grows by 4 and moves
        // by (3, -3), from 0 to -4 + 3 = -1 and from 10 to 10 + 4 + 3 = 17. The glyph's own quad
        // grows by 2 and stays in place.
        Assert.Equal(
            [new Vector3(-1, -7, 0), new(17, 21, 0), new(-2, -2, 0), new(12, 22, 0)],
            [mesh.Corners[0].Position, mesh.Corners[2].Position, mesh.Corners[4].Position, mesh.Corners[6].Position]);
        // The texture coordinates grow in proportion: 0.5 over 10 units is 0.05 a unit, so 2 units
        // add 0.1 at each edge.
        Assert.Equal([new Vector2(-0.1f, -0.1f), new(0.6f, 1.1f)], [mesh.Corners[4].Uv, mesh.Corners[6].Uv]);
        // The areas keep the coordinates from before the growth, and the flag tells the shadow
        // from the glyph.
        Assert.Equal([new GlyphArea(Vector2.Zero, new Vector2(0.5f, 1), true), new GlyphArea(Vector2.Zero, new Vector2(0.5f, 1), false)], mesh.GlyphAreas);
        // The shadow takes its colour from the gradient and its alpha from the glyph.
        Assert.Equal(Color.Black.WithAlpha(0.5f).PackedRgba, mesh.Corners[0].Color);
    }

    [Theory]
    [InlineData(false, 30, 100, "30")]
    [InlineData(true, 30, 100, "30/100")]
    [InlineData(true, 0.5f, 1, "0.5/1")]
    public void ASliderShowsItsValueAsText(bool showsMost, float value, float most, string words)
    {
        var slider = parent.AddComponent<Slider>();
        (slider.Max, slider.Value) = (most, value);
        var text = AddWidget<Text>();
        // No slider is passed on, so the component has to find the one on its parent.
        text.AddComponent<SliderValue>().ShowMax = showsMost;
        game.RunFrames();
        Assert.Equal(words, text.Content);
    }

    [Fact]
    public void ACountdownTextShowsTheRemainingTime()
    {
        var countdown = parent.AddComponent<CountdownText>();
        (countdown.timeText, countdown.CountdownKey) = (AddWidget<Text>(), "race");
        game.RunFrames();
        // A key without a registered countdown shows zeros.
        Assert.Equal("00:00:00", countdown.timeText.Content);
        CountdownControl.I.RegisterCDData("race", CountdownManager.UnitTime + 3661, "over", null);
        game.RunFrames(61);
        // 3661 seconds are 01:01:01. About a second passes in 61 frames, which may bring the text
        // to 01:00:59, so just the common beginning is compared.
        Assert.StartsWith("01:0", countdown.timeText.Content);
    }

    private T AddWidget<T>() where T : Component, new() => new SceneObject("part", parent.Transform, hasRect: true).AddComponent<T>();
}
