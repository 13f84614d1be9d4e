namespace Ferrox.WebRequest;

/// <summary>Sends one request at a time for a <see cref="WebRequestAgent"/>, and raises an event when it has ended.</summary>
public interface IWebRequestAgentHelper
{
    event EventHandler<WebRequestAgentHelperCompleteEventArgs>? WebRequestAgentHelperComplete;

    event EventHandler<WebRequestAgentHelperErrorEventArgs>? WebRequestAgentHelperError;

    /// <summary>Sends a GET request.</summary>
    void Request(string webRequestUri, IReadOnlyDictionary<string, string>? headers);

    /// <summary>Sends a POST request.</summary>
    void Request(string webRequestUri, byte[] postData, IReadOnlyDictionary<string, string>? headers);

    /// <summary>Ends the request, if there is one, without raising an event.</summary>
    void Reset();

    void Shutdown();
}
