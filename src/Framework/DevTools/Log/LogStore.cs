namespace CommonGameModule.Debugger;

/// <summary>Every line since it was emptied last, which it is by itself as soon as they take more than its budget.</summary>
public sealed class LogStore
{
    private const float Megabyte = 1024 * 1024;
    private const int ReferenceBytes = 8;

    // The line that tells of an emptied log must have room in it, or it would be emptied for that line again and again.
    private const float LeastBudget = 1;

    private readonly List<LogLine> logs = [];
    private readonly List<Sample> samples = [];
    private readonly MultiKeyDictionary<string, string, LogLine> logsDic = new();

    // One instance of each text and stack, however often it comes.
    private readonly Dictionary<string, string> cachedString = [];
    private long logBytes;

    private LogCounts counts;
    private LogCounts collapsedCounts;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<LogLine> Logs => logs;

    /// <summary>One for each line.</summary>
    public IReadOnlyList<Sample> Samples => samples;

    public LogCounts Counts => counts;

    /// <summary>Without those whose text and stack came before.</summary>
    public LogCounts CollapsedCounts => collapsedCounts;

    /// <summary>In MB, as everything here estimates it.</summary>
    public float TotalMemUsage => (logBytes + (long)samples.Count * Sample.MemSize) / Megabyte;

    /// <summary>False if there was no room for it, so that nothing is left.</summary>
    /// <param name="maxSize">The budget in MB.</param>
    public bool AddLog(LogLine line, Sample sample, float maxSize)
    {
        logBytes += Share(line.Condition, out var condition) + Share(line.Stacktrace, out var stacktrace) + line.GetMemoryUsage();
        (line.Condition, line.Stacktrace, line.SampleId) = (condition, stacktrace, samples.Count);
        samples.Add(sample);
        if (TotalMemUsage > Math.Max(maxSize, LeastBudget))
        {
            Clear();
            Log.Info($"Memory Usage Reach{maxSize} mb So It is Cleared");
            return false;
        }

        line.IsFirst = !logsDic.ContainsKey(condition, stacktrace);
        if (line.IsFirst)
        {
            logsDic[condition].Add(stacktrace, line);
            collapsedCounts.Add(line.LogType);
        }
        else
        {
            FindFirst(line).Count++;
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
    public LogLine FindFirst(LogLine line) => logsDic[line.Condition][line.Stacktrace];

    /// <returns>The bytes that a new text takes.</returns>
    private long Share(string text, out string shared)
    {
        if (cachedString.TryGetValue(text, out shared!))
            return 0;
        cachedString.Add(text, shared = text);
        return (long)sizeof(char) * text.Length + ReferenceBytes;
    }
}
