namespace Ferrox;

/// <summary>A question to the chat service that has not been answered yet.</summary>
public sealed class AIChatRequest : IDisposable
{
    public int m_id;
    public Pavik.Engine.WebRequest? m_webRequest;
    public Action<string>? m_callBack;

    public void Dispose()
    {
        m_callBack = null;
        m_webRequest?.Abort();
        m_webRequest = null;
    }
}
