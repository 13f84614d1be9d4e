namespace Ferrox.WebRequest;

/// <summary>Reports that a web request has succeeded, and that its whole answer was received.</summary>
public sealed class WebRequestSuccessEventArgs : WebRequestBaseEventArgs
{
    private byte[]? webResponseBytes;

    private WebRequestSuccessEventArgs(WebRequestTask task) : base(task) { }

    public static WebRequestSuccessEventArgs Create(WebRequestTask task, byte[] webResponseBytes) => new(task) { webResponseBytes = webResponseBytes };

    /// <summary>Returns the bytes of the answer. They may still be used after the event.</summary>
    public byte[]? GetWebResponseBytes() => webResponseBytes;

    public override void Clear()
    {
        base.Clear();
        webResponseBytes = null;
    }
}
