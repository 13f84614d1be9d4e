/*
 * Add formats and numbers lines under a lock, and TakeAll hands the whole batch to the sender,
 * which makes room for new lines.
 */
using System.Globalization;

namespace Ferrox;

/// <summary>Collects log lines from all threads until they are sent. If too many lines are waiting, new ones are dropped.</summary>
internal sealed class RemoteLogLines
{
    private const int MaxPendingLines = 51;

    private readonly Lock pendingLock = new();
    private List<MsgLogData> pendingLines = [];
    /// <summary>
    /// Runs on across batches; a dropped line uses no number, so seq shows no gap.
    /// </summary>
    private int lastLineNumber;

    public void Add(string text, string stack, LogLevel level)
    {
        var levelName = level == LogLevel.Info ? "Log" : level.ToString();
        lock (pendingLock)
        {
            if (pendingLines.Count == MaxPendingLines)
                return;
            pendingLines.Add(new MsgLogData
            {
                time = Time.LocalNow.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture),
                message = $"Engine:{levelName}{text}\n{stack}\n",
                seq = ++lastLineNumber,
            });
        }
    }

    public List<MsgLogData> TakeAll()
    {
        lock (pendingLock)
        {
            var taken = pendingLines;
            // Needs a new list, not Clear(), because the caller goes on using the old one outside
            // the lock.
            pendingLines = [];
            return taken;
        }
    }
}
