namespace Ferrox.WebRequest;

/// <summary>Which request an event is about.</summary>
public abstract class WebRequestBaseEventArgs : FerroxEventArgs
{
    private protected WebRequestBaseEventArgs(WebRequestTask task)
        => (SerialId, WebRequestUri, UserData) = (task.SerialId, task.WebRequestUri, task.UserData);

    public int SerialId { get; private set; }

    public string? WebRequestUri { get; private set; }

    /// <summary>What the caller gave with the request.</summary>
    public object? UserData { get; private set; }

    public override void Clear() => (SerialId, WebRequestUri, UserData) = (0, null, null);
}
