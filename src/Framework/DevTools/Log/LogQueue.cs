namespace CommonGameModule.Debugger;

/// <summary>Collects the lines of the engine's log from all threads until the log window stores them.</summary>
internal sealed class LogQueue
{
    // How many bytes the waiting lines may take. This is far less than the log window may use, so that they make it empty itself only once at most.
    private const long MaxQueuedBytes = 4 << 20;

    // Reading the call stack is the slowest part of logging, so new lines get no stack while this many lines wait.
    private const int MaxQueuedStacks = 1000;

    private readonly Runtime runtime = Runtime.Current;
    private readonly Lock queueLock = new();
    private readonly Queue<LogLine> threadedLogs = new();
    private long queuedBytes;

    public void StartCapturing() => Log.Written += CaptureLogThreaded;

    public void StopCapturing() => Log.Written -= CaptureLogThreaded;

    /// <summary>Moves all waiting lines to this list, the oldest first.</summary>
    public void DrainTo(List<LogLine> lines)
    {
        lock (queueLock)
        {
            lines.AddRange(threadedLogs);
            threadedLogs.Clear();
            queuedBytes = 0;
        }
    }

    private void CaptureLogThreaded(string text, string stack, LogLevel type)
    {
        // The queue gets no notice when its engine ends. So it checks this with each log line, and then stops listening.
        if (!runtime.IsCurrent)
        {
            StopCapturing();
            return;
        }

        // This needs no lock, because the number of waiting lines may be a little out of date here.
        if (stack.Length == 0 && threadedLogs.Count < MaxQueuedStacks)
            stack = CallStackReader.Read();
        var line = new LogLine(text, stack, type);
        lock (queueLock)
        {
            threadedLogs.Enqueue(line);
            queuedBytes += line.GetMemoryUsage();
            while (queuedBytes > MaxQueuedBytes && threadedLogs.Count > 1)
                queuedBytes -= threadedLogs.Dequeue().GetMemoryUsage();
        }
    }
}
