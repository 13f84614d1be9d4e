namespace CommonGameModule.Debugger;

/// <summary>The texts of one row in the log window. They are built when the row gets another line to show.</summary>
internal sealed class LogRow
{
    // Longer texts do not fit beside the icon.
    private const int MostLetters = 200;

    private readonly NumberText count = new("0");
    private LogLine? line;

    /// <summary>The text of the log line, up to its first line break.</summary>
    public string Text { get; private set; } = "";

    public string CountText => count.Write(line?.Count ?? 0);

    /// <summary>The texts of the frame's data, one for each <see cref="SampleFact"/>.</summary>
    public string[] FactTexts { get; private set; } = [];

    public void Show(LogLine newLine, IReadOnlyList<Sample> samples, SampleFact[] facts)
    {
        if (newLine == line)
            return;
        line = newLine;
        var end = line.Condition.AsSpan(0, Math.Min(MostLetters, line.Condition.Length)).IndexOfAny('\r', '\n');
        Text = end >= 0 ? line.Condition[..end] : line.Condition.Length > MostLetters ? line.Condition[..MostLetters] : line.Condition;
        FactTexts = SampleFact.WriteAll(facts, samples[line.SampleId]);
    }
}
