namespace Ferrox.Net;

/// <summary>The client of one service: where it asks each thing, and who hears the answer.</summary>
public abstract class BaseHttpNetTransmitter : IDisposable
{
    private readonly Dictionary<int, (string? Url, Action<string> Answer)> protocols = [];
    private bool isDisposed;

    /// <summary>What <see cref="HttpManager"/> knows it by.</summary>
    public int Id { get; internal set; }

    protected internal string m_baseUrl { get; internal set; } = "";

    private string Name => $"[{Id}]";

    /// <summary>From here on nothing is sent and no answer heard.</summary>
    public virtual void Dispose()
    {
        protocols.Clear();
        isDisposed = true;
    }

    /// <summary>Once a frame.</summary>
    public virtual void Update() { }

    /// <summary>Tells, with <see cref="AddHttpProtocol"/>, all that can be asked; whoever makes a transmitter calls it once.</summary>
    public virtual void InitProtocol() { }

    /// <summary>The first of an id stays.</summary>
    /// <param name="answer">Gets the whole text, also of an answer that tells of an error.</param>
    public void AddHttpProtocol(int protocolId, string? url, Action<string> answer)
    {
        if (!protocols.TryAdd(protocolId, (url, answer)))
            CLog.NetLog($"{Name}添加协议失败，重复的协议ID[{protocolId}]");
    }

    /// <param name="data">None to get.</param>
    public void Send(int protocolId, IRequesData? data = null)
    {
        if (IsGone())
            return;
        if (!protocols.TryGetValue(protocolId, out var protocol))
        {
            CLog.NetLog($"{Name}未找到协议号[{protocolId}] 的地址URL");
            return;
        }

        if (string.IsNullOrEmpty(protocol.Url))
        {
            CLog.NetLog($"{Name}协议号[{protocolId}]的地址为空");
            return;
        }

        CLog.NetLog($"{Name}Send:[{protocolId}] URL[{protocol.Url}]");
        HttpExchange.Current.Send(protocolId, protocol.Url, data, Name, protocol.Answer, IsGone);
    }

    private bool IsGone()
    {
        if (isDisposed)
            CLog.NetLog($"http发射器{Name}已经摧毁");
        return isDisposed;
    }
}
