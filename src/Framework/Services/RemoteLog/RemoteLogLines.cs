using System.Globalization;

namespace Ferrox;

/// <summary>The newest lines of the log, from any thread, until they are sent; what is too much is dropped.</summary>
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
