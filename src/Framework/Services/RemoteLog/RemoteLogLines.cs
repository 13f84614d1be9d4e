using System.Globalization;

namespace Ferrox;

/// <summary>Collects log lines from all threads until they are sent. If too many lines are waiting, new ones are dropped.</summary>
internal sealed class RemoteLogLines
{
    private const int Most = 51;

    private readonly Lock gate = new();
    private List<MsgLogData> pending = [];
    private int lastNumber;

    public void Add(string text, string stack, LogLevel level)
    {
        var levelName = level == LogLevel.Info ? "Log" : level.ToString();
        lock (gate)
        {
            if (pending.Count == Most)
                return;
            pending.Add(new MsgLogData
            {
                time = Time.LocalNow.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture),
                message = $"Engine:{levelName}{text}\n{stack}\n",
                seq = ++lastNumber,
            });
        }
    }

    public List<MsgLogData> TakeAll()
    {
        lock (gate)
        {
            var taken = pending;
            pending = [];
            return taken;
        }
    }
}
