namespace CommonGameModule.Debugger;

/// <summary>A line of the engine's log, as the log's window keeps it.</summary>
public sealed class LogLine(string condition, string stacktrace, LogLevel logType)
{
    private const int OwnBytes = 12;

    /// <summary>How often its text came with that stack; counted by the first of them alone.</summary>
    public int Count { get; set; } = 1;

    public LogLevel LogType => logType;

    /// <summary>As the saved file calls it.</summary>
    public string TypeName => logType == LogLevel.Info ? "Log" : logType.ToString();

    /// <summary>The text.</summary>
    public string Condition { get; set; } = condition;

    public string Stacktrace { get; set; } = stacktrace;

    /// <summary>The place of its frame among the samples.</summary>
    public int SampleId { get; set; }

    /// <summary>No line before it had the same text and stack.</summary>
    public bool IsFirst { get; set; }

    /// <summary>In bytes; an estimate that the log's budget goes by.</summary>
    public long GetMemoryUsage() => (long)sizeof(char) * (Condition.Length + Stacktrace.Length) + OwnBytes;
}
