namespace CommonGameModule.Debugger;

/// <summary>
/// A scrollable strip with one step for each log line's frame. It shows the highest and lowest values of the visible frames,
/// and all data of the frame that the developer presses.
/// </summary>
internal sealed class SampleGraph(ReporterWindow window, ReporterLook look, Images images, SampleFact[] facts)
{
    private const float PixelsPerSample = 4;
    private const float InitialMinValue = 100_000;

    private readonly SampleBar sampleBar = new(look, facts);
    private readonly CachedNumberText[] valueTexts = [.. Enumerable.Range(0, 4).Select(static _ => new CachedNumberText("0.000"))];
    private Vector2 scrollPosition;
    private float lastEndScrollPosition;
    private int currentFrame;

    /// <param name="bottom">The area of the row below the graph.</param>
    public void Draw(Rect area, Rect bottom)
    {
        var samples = window.LogStore.Samples;
        var length = PixelsPerSample * samples.Count;
        // A graph that is scrolled to its end stays there while new samples come.
        var last = Math.Max(0, length - area.Width);
        if (scrollPosition.X >= lastEndScrollPosition - 1)
            scrollPosition.X = last;
        lastEndScrollPosition = last;
        Gui.Skin = look.Skin;
        using (Gui.BeginArea(area, look.EvenRowStyle))
        using (Gui.BeginScrollView(ref scrollPosition, ScrollAxes.Horizontal, new GuiSize(Height: area.Height)))
        {
            // A press that began on the graph goes on selecting frames after the pointer has left the graph.
            if (Gui.PressedPoint is { } point)
                currentFrame = Math.Max(0, (int)((scrollPosition.X + point.X) / PixelsPerSample));
            Gui.Space(length);
        }

        DrawMinMaxValues(area, samples.Skip((int)(scrollPosition.X / PixelsPerSample)).Take((int)(area.Width / PixelsPerSample)));
        sampleBar.Draw(bottom, currentFrame < samples.Count ? samples[currentFrame] : null);
    }

    private void DrawMinMaxValues(Rect area, IEnumerable<Sample> seen)
    {
        var (least, most) = (new Vector2(InitialMinValue), Vector2.Zero);
        foreach (var sample in seen)
        {
            var figures = new Vector2(sample.Memory, sample.Fps);
            (least, most) = (Vector2.Min(least, figures), Vector2.Max(most, figures));
        }

        DrawMemoryAndFps(area with { Height = look.LayoutUnit.Y }, most, 0);
        DrawMemoryAndFps(area with { Y = area.MaxY - look.Skin.HorizontalScrollBarHeight - look.LayoutUnit.Y, Height = look.LayoutUnit.Y }, least, 2);
    }

    private void DrawMemoryAndFps(Rect area, Vector2 figures, int place)
    {
        using (Gui.BeginArea(area))
        using (Gui.BeginRow(size: new GuiSize(Height: area.Height)))
        {
            Gui.Label(new GuiContent(valueTexts[place].GetText(figures.X), images.showMemoryImage), look.SingleLineStyle);
            Gui.Space(look.LayoutUnit.X);
            Gui.Label(new GuiContent(valueTexts[place + 1].GetText(figures.Y), images.showFpsImage), look.SingleLineStyle);
            Gui.FlexibleSpace();
        }
    }
}
