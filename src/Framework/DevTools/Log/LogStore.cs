namespace CommonGameModule.Debugger;

/// <summary>All log lines since the store was last emptied. It empties itself when the lines take more memory than allowed.</summary>
public sealed class LogStore
{
    private const float BytesPerMegabyte = 1024 * 1024;
    private const int BytesPerReference = 8;

    // The line that reports an emptied log must fit into the budget; otherwise this line would empty the log again and again.
    private const float MinBudgetMegabytes = 1;

    private readonly List<LogLine> logs = [];
    private readonly List<Sample> samples = [];
    private readonly MultiKeyDictionary<string, string, LogLine> logsDic = new();

    // Each text and stack is stored once, however many lines repeat it.
    private readonly Dictionary<string, string> cachedString = [];
    private long logBytes;

    private LogCounts counts;
    private LogCounts collapsedCounts;

    /// <summary>The log lines, the oldest first.</summary>
    public IReadOnlyList<LogLine> Logs => logs;

    /// <summary>The state of the program at each line.</summary>
    public IReadOnlyList<Sample> Samples => samples;

    public LogCounts Counts => counts;

    /// <summary>The counts without lines that repeat the text and stack of an earlier one.</summary>
    public LogCounts CollapsedCounts => collapsedCounts;

    /// <summary>The estimated memory of all lines, in MB.</summary>
    public float TotalMemUsage => (logBytes + (long)samples.Count * Sample.MemSize) / BytesPerMegabyte;

    /// <summary>Returns false if there was no room for the line. The store has then emptied itself.</summary>
    /// <param name="maxSize">How much memory the lines may take, in MB.</param>
    public bool AddLog(LogLine line, Sample sample, float maxSize)
    {
        logBytes += InternText(line.Condition, out var condition);
        logBytes += InternText(line.Stacktrace, out var stacktrace);
        logBytes += line.GetMemoryUsage();
        line.Condition = condition;
        line.Stacktrace = stacktrace;
        line.SampleIndex = samples.Count;
        samples.Add(sample);
        if (TotalMemUsage > Math.Max(maxSize, MinBudgetMegabytes))
        {
            Clear();
            Log.Info($"Memory Usage Reach{maxSize} mb So It is Cleared");
            return false;
        }

        line.IsFirstOccurrence = !logsDic.ContainsKey(condition, stacktrace);
        if (line.IsFirstOccurrence)
        {
            logsDic[condition].Add(stacktrace, line);
            collapsedCounts.Add(line.LogType);
        }
        else
        {
            FindFirstOccurrence(line).Count++;
        }

        counts.Add(line.LogType);
        logs.Add(line);
        return true;
    }

    public void Clear()
    {
        logs.Clear();
        samples.Clear();
        logsDic.Clear();
        cachedString.Clear();
        logBytes = 0;
        counts = collapsedCounts = default;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    /// <summary>The first line with the same text and stack.</summary>
    public LogLine FindFirstOccurrence(LogLine line) => logsDic[line.Condition][line.Stacktrace];

    /// <returns>The number of bytes that the text adds; 0 if it was already stored.</returns>
    private long InternText(string text, out string shared)
    {
        if (cachedString.TryGetValue(text, out shared!))
            return 0;
        shared = text;
        cachedString.Add(text, text);
        return (long)sizeof(char) * text.Length + BytesPerReference;
    }
}
