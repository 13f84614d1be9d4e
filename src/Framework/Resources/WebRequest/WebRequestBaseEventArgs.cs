namespace Ferrox.WebRequest;

/// <summary>The web request that an event is about.</summary>
public abstract class WebRequestBaseEventArgs : FerroxEventArgs
{
    private protected WebRequestBaseEventArgs(WebRequestTask task)
    {
        SerialId = task.SerialId;
        WebRequestUri = task.WebRequestUri;
        UserData = task.UserData;
    }

    public int SerialId { get; private set; }

    public string? WebRequestUri { get; private set; }

    /// <summary>The object that the caller has passed with the request.</summary>
    public object? UserData { get; private set; }

    public override void Clear()
    {
        SerialId = 0;
        WebRequestUri = null;
        UserData = null;
    }
}
