namespace CommonGameModule.Debugger;

/// <summary>Shows the selected log line with its call stack, and the data of the frame in which it was written.</summary>
internal sealed class LogDetail(ReporterWindow window, ReporterLook look, SampleFact[] facts)
{
    // Longer texts are cut off here; copying the line gives the whole text.
    private const int MostLetters = 10_000;

    private readonly SampleBar bar = new(look, facts);
    private LogLine? line;
    private string text = "";
    private string stack = "";
    private Vector2 position;

    /// <param name="bottom">The area of the row below the text.</param>
    public void Draw(Rect area, Rect bottom)
    {
        if (line != window.List.SelectedLog)
            Show(window.List.SelectedLog);
        Gui.Skin = look.Skin;
        using (Gui.Area(area, look.EvenRow))
        using (Gui.Scroll(ref position))
        {
            Gui.Label(text, look.Story);
            Gui.Space(look.Size.Y * 0.25f);
            Gui.Label(stack, look.Story);
            Gui.Space(look.Size.Y);
        }

        bar.Draw(bottom, line is null ? null : window.Store.Samples[line.SampleId]);
    }

    private static string Shorten(string text) => text.Length <= MostLetters ? text : $"{text.AsSpan(0, MostLetters)}…";

    private void Show(LogLine? chosen)
    {
        line = chosen;
        text = Shorten(chosen?.Condition ?? "");
        stack = Shorten(chosen?.Stacktrace ?? "");
        position = Vector2.Zero;
    }
}
