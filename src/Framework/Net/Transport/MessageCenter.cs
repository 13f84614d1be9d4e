namespace Ferrox.Net;

/// <summary>Passes received messages to their handlers. If this takes too long, the rest waits for the next frame.</summary>
/// <param name="tables">The tables of handlers. If several tables know the same id, the first one is used.</param>
/// <param name="clearCooldown">Called with the id of a request that has been answered.</param>
public sealed class MessageCenter(INetSession session, IReadOnlyList<INetAction> tables, Action<int> clearCooldown)
{
    private const int MaxMillisecondsPerFrame = 39;
    private readonly Queue<Message> mesQueue = [];

    public void HandleMessage(Message message) => mesQueue.Enqueue(message);

    public void Update()
    {
        var start = Time.RealMilliseconds;
        while (Time.RealMilliseconds - start <= MaxMillisecondsPerFrame && mesQueue.TryDequeue(out var message))
            Dispatch(message);
    }

    private void Dispatch(Message message)
    {
        if (FindHandler(message.Protocol) is not { } handler)
        {
            CLog.Warning("消息", message.Protocol, "没加到行为列表中!");
            return;
        }

        // A handler that throws must not stop the messages after it.
        try
        {
            if (message.Error == 0)
                handler(message);
            else
                ReportMessageError(message);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"the handler of message {message.Protocol}");
        }

        clearCooldown(message.Protocol - 1);
    }

    private void ReportMessageError(Message message)
    {
        var text = session.GetErrorText(message.Error);
        CLog.Log(Time.LocalNow, " 消息 ", message.Protocol, " 错误码：", message.Error, "  ", text);
        session.OnMessageError(message.Protocol, message.Error, text);
    }

    private Action<Message>? FindHandler(ushort protocol)
    {
        foreach (var table in tables)
        {
            if (table.actionList.TryGetValue(protocol, out var handler))
                return handler;
        }

        return null;
    }
}
