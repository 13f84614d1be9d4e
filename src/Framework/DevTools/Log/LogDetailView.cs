namespace CommonGameModule.Debugger;

/// <summary>Shows the selected log line with its call stack, and the data of the frame in which it was written.</summary>
internal sealed class LogDetailView(ReporterWindow window, ReporterLook look, SampleFact[] facts)
{
    // Longer texts are cut off here; copying the line gives the whole text.
    private const int MaxTextLength = 10_000;

    private readonly SampleBar sampleBar = new(look, facts);
    private LogLine? displayedLine;
    private string text = "";
    private string callStack = "";
    private Vector2 scrollPosition;

    /// <param name="bottom">The area of the row below the text.</param>
    public void Draw(Rect area, Rect bottom)
    {
        if (displayedLine != window.LogList.SelectedLog)
            SetLine(window.LogList.SelectedLog);
        Gui.Skin = look.Skin;
        using (Gui.BeginArea(area, look.EvenRowStyle))
        using (Gui.BeginScrollView(ref scrollPosition))
        {
            Gui.Label(text, look.MultiLineStyle);
            Gui.Space(look.LayoutUnit.Y * 0.25f);
            Gui.Label(callStack, look.MultiLineStyle);
            Gui.Space(look.LayoutUnit.Y);
        }

        sampleBar.Draw(bottom, displayedLine is null ? null : window.LogStore.Samples[displayedLine.SampleIndex]);
    }

    private static string Truncate(string text) => text.Length <= MaxTextLength ? text : $"{text.AsSpan(0, MaxTextLength)}…";

    private void SetLine(LogLine? chosen)
    {
        displayedLine = chosen;
        text = Truncate(chosen?.Condition ?? "");
        callStack = Truncate(chosen?.Stacktrace ?? "");
        scrollPosition = Vector2.Zero;
    }
}
