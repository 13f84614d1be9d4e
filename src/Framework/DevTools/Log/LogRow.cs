namespace CommonGameModule.Debugger;

/// <summary>The texts of a row, written when another line comes into it.</summary>
internal sealed class LogRow
{
    // More has no room beside the icon.
    private const int MostLetters = 200;

    private readonly NumberText count = new("0");
    private LogLine? line;

    /// <summary>The line's own text up to its first break.</summary>
    public string Text { get; private set; } = "";

    public string CountText => count.Write(line?.Count ?? 0);

    /// <summary>One for each fact.</summary>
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
