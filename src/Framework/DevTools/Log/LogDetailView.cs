namespace CommonGameModule.Debugger;

/// <summary>Shows the selected log line with its call stack, and the data of the frame in which it was written.</summary>
internal sealed class LogDetailView(ReporterWindow window, ReporterLook look, SampleFact[] facts)
{
    // Longer texts are cut off here; copying the line gives the whole text.
    private const int MaxTextLength = 10_000;

    private readonly SampleBar bar = new(look, facts);
    private LogLine? line;
    private string text = "";
    private string callStack = "";
    private Vector2 position;

    /// <param name="bottom">The area of the row below the text.</param>
    public void Draw(Rect area, Rect bottom)
    {
        if (line != window.List.SelectedLog)
            Show(window.List.SelectedLog);
        Gui.Skin = look.Skin;
        using (Gui.Area(area, look.EvenRowStyle))
        using (Gui.Scroll(ref position))
        {
            Gui.Label(text, look.Story);
            Gui.Space(look.Size.Y * 0.25f);
            Gui.Label(callStack, look.Story);
            Gui.Space(look.Size.Y);
        }

        bar.Draw(bottom, line is null ? null : window.Store.Samples[line.SampleIndex]);
    }

    private static string Truncate(string text) => text.Length <= MaxTextLength ? text : $"{text.AsSpan(0, MaxTextLength)}…";

    private void Show(LogLine? chosen)
    {
        line = chosen;
        text = Truncate(chosen?.Condition ?? "");
        callStack = Truncate(chosen?.Stacktrace ?? "");
        position = Vector2.Zero;
    }
}
