namespace CommonGameModule.Debugger;

/// <summary>The texts of one row in the log window. They are built when the row gets another line to show.</summary>
internal sealed class LogRow
{
    // Longer texts do not fit beside the icon.
    private const int MaxTextLength = 200;

    private readonly CachedNumberText countText = new("0");
    private LogLine? line;

    /// <summary>The text of the log line, up to its first line break.</summary>
    public string Text { get; private set; } = "";

    public string CountText => countText.GetText(line?.Count ?? 0);

    /// <summary>The texts of the frame's data, one for each <see cref="SampleFact"/>.</summary>
    public string[] SampleFactTexts { get; private set; } = [];

    public void SetLine(LogLine newLine, IReadOnlyList<Sample> samples, SampleFact[] facts)
    {
        if (newLine == line)
            return;
        line = newLine;
        var length = Math.Min(MaxTextLength, line.Condition.Length);
        var lineBreak = line.Condition.AsSpan(0, length).IndexOfAny('\r', '\n');
        Text = lineBreak >= 0 ? line.Condition[..lineBreak] : line.Condition[..length];
        SampleFactTexts = SampleFact.GetSampleTexts(facts, samples[line.SampleIndex]);
    }
}
