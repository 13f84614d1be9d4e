namespace CommonGameModule.Debugger;

/// <summary>Takes every line of the engine's log, on whatever thread it is written, until the log's window stores it.</summary>
internal sealed class LogQueue
{
    /// <summary>Far less than the window's budget, so that what waits never empties it more than once.</summary>
    private const long MostBytes = 4 << 20;

    // Reading a stack takes longer than all the rest; whoever writes thousands of lines a frame does without.
    private const int MostStacks = 1000;

    private readonly Runtime run = Runtime.Current;
    private readonly Lock gate = new();
    private readonly Queue<LogLine> threadedLogs = new();
    private long bytes;

    public void Begin() => Log.Written += CaptureLogThreaded;

    public void End() => Log.Written -= CaptureLogThreaded;

    /// <summary>The oldest first.</summary>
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
        // Nobody tells the console that its run is over.
        if (!run.IsCurrent)
        {
            End();
            return;
        }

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
