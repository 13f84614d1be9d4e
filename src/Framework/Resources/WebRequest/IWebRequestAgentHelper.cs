namespace Ferrox.WebRequest;

/// <summary>Sends one request at a time for an agent and tells how it ended.</summary>
public interface IWebRequestAgentHelper
{
    event EventHandler<WebRequestAgentHelperCompleteEventArgs>? WebRequestAgentHelperComplete;

    event EventHandler<WebRequestAgentHelperErrorEventArgs>? WebRequestAgentHelperError;

    /// <summary>Gets.</summary>
    void Request(string webRequestUri, IReadOnlyDictionary<string, string>? headers);

    /// <summary>Posts.</summary>
    void Request(string webRequestUri, byte[] postData, IReadOnlyDictionary<string, string>? headers);

    /// <summary>Ends the request, if there is one, without telling anybody.</summary>
    void Reset();

    void Shutdown();
}
