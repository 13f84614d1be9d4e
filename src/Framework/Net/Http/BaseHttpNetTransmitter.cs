namespace Ferrox.Net;

/// <summary>The HTTP client of one service. It knows the address of each request, and the callback for its answer.</summary>
public abstract class BaseHttpNetTransmitter : IDisposable
{
    private readonly Dictionary<int, (string? Url, Action<string> Answer)> protocols = [];
    private bool isDisposed;

    /// <summary>The number that <see cref="HttpManager"/> gives to this client.</summary>
    public int Id { get; internal set; }

    protected internal string m_baseUrl { get; internal set; } = "";

    private string LogPrefix => $"[{Id}]";

    /// <summary>Ends the client: no more requests are sent, and answers are ignored.</summary>
    public virtual void Dispose()
    {
        protocols.Clear();
        isDisposed = true;
    }

    /// <summary>To be called once in each frame.</summary>
    public virtual void Update() { }

    /// <summary>Registers all requests of the service with <see cref="AddHttpProtocol"/>; to be called once by the code that makes the transmitter.</summary>
    public virtual void InitProtocol() { }

    /// <summary>Adds a request of the service. A second one with the same id is ignored.</summary>
    /// <param name="answer">Gets the whole text of the answer, even if it reports an error.</param>
    public void AddHttpProtocol(int protocolId, string? url, Action<string> answer)
    {
        if (!protocols.TryAdd(protocolId, (url, answer)))
            CLog.NetLog($"{LogPrefix}添加协议失败，重复的协议ID[{protocolId}]");
    }

    /// <param name="data">The data to post; null sends a GET request.</param>
    public void Send(int protocolId, IRequesData? data = null)
    {
        if (CheckDisposed())
            return;
        if (!protocols.TryGetValue(protocolId, out var protocol))
        {
            CLog.NetLog($"{LogPrefix}未找到协议号[{protocolId}] 的地址URL");
            return;
        }

        if (string.IsNullOrEmpty(protocol.Url))
        {
            CLog.NetLog($"{LogPrefix}协议号[{protocolId}]的地址为空");
            return;
        }

        CLog.NetLog($"{LogPrefix}Send:[{protocolId}] URL[{protocol.Url}]");
        HttpRequestSender.Current.Send(protocolId, protocol.Url, data, LogPrefix, protocol.Answer, CheckDisposed);
    }

    private bool CheckDisposed()
    {
        if (isDisposed)
            CLog.NetLog($"http发射器{LogPrefix}已经摧毁");
        return isDisposed;
    }
}
