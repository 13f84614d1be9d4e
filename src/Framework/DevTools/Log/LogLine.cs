namespace CommonGameModule.Debugger;

/// <summary>A line of the engine's log, as the log window stores it.</summary>
public sealed class LogLine(string condition, string stacktrace, LogLevel logType)
{
    private const int OverheadBytes = 12;

    /// <summary>How many lines have the same text and stack. Only the first of these lines counts them.</summary>
    public int Count { get; set; } = 1;

    public LogLevel LogType => logType;

    /// <summary>The name of the line's level in the saved file.</summary>
    public string LevelName => logType == LogLevel.Info ? "Log" : logType.ToString();

    /// <summary>The text.</summary>
    public string Condition { get; set; } = condition;

    public string Stacktrace { get; set; } = stacktrace;

    /// <summary>The index of the line's frame among the samples.</summary>
    public int SampleIndex { get; set; }

    /// <summary>Whether this is the first line with its text and stack.</summary>
    public bool IsFirstOccurrence { get; set; }

    /// <summary>An estimate of the line's memory in bytes. The log window limits the sum of these.</summary>
    public long GetMemoryUsage() => (long)sizeof(char) * (Condition.Length + Stacktrace.Length) + OverheadBytes;
}
