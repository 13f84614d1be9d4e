namespace CommonGameModule.Debugger;

/// <summary>Collects the lines of the engine's log from all threads until the log window stores them.</summary>
internal sealed class LogQueue
{
    /// <summary>How many bytes the waiting lines may take. This is far less than the log window may use, so that the waiting lines cannot make the log window empty itself more than once.</summary>
    private const long MostBytes = 4 << 20;

    // Reading the call stack is the slowest part of logging, so new lines get no stack while this many lines wait.
    private const int MostStacks = 1000;

    private readonly Runtime run = Runtime.Current;
    private readonly Lock gate = new();
    private readonly Queue<LogLine> threadedLogs = new();
    private long bytes;

    public void Begin() => Log.Written += CaptureLogThreaded;

    public void End() => Log.Written -= CaptureLogThreaded;

    /// <summary>Moves all waiting lines to this list, the oldest first.</summary>
    public void MoveTo(List<LogLine> lines)
    {
        lock (gate)
        {
            lines.AddRange(threadedLogs);
            threadedLogs.Clear();
            bytes = 0;
        }
    }

    private void CaptureLogThreaded(string text, string stack, LogLevel type)
    {
        // The queue gets no notice when its engine ends. So it checks this with each log line, and then stops listening.
        if (!run.IsCurrent)
        {
            End();
            return;
        }

        // This needs no lock, because the number of waiting lines may be a little out of date here.
        if (stack.Length == 0 && threadedLogs.Count < MostStacks)
            stack = CallerStack.Read();
        var line = new LogLine(text, stack, type);
        lock (gate)
        {
            threadedLogs.Enqueue(line);
            bytes += line.GetMemoryUsage();
            while (bytes > MostBytes && threadedLogs.Count > 1)
                bytes -= threadedLogs.Dequeue().GetMemoryUsage();
        }
    }
}
