namespace Ferrox;

/// <summary>One question on its way.</summary>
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
