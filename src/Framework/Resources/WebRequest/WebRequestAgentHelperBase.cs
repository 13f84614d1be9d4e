namespace Ferrox.WebRequest;

/// <summary>The base class of the helpers that send web requests. Each is a component on an object of its own, which outlives scenes.</summary>
public abstract class WebRequestAgentHelperBase : Component, IWebRequestAgentHelper
{
    public abstract event EventHandler<WebRequestAgentHelperCompleteEventArgs>? WebRequestAgentHelperComplete;

    public abstract event EventHandler<WebRequestAgentHelperErrorEventArgs>? WebRequestAgentHelperError;

    public abstract void Request(string webRequestUri, IReadOnlyDictionary<string, string>? headers);

    public abstract void Request(string webRequestUri, byte[] postData, IReadOnlyDictionary<string, string>? headers);

    public abstract void Reset();

    public abstract void Shutdown();

    protected override void OnCreated() => Runtime.Current.Scenes.KeepAlive(SceneObject);
}
