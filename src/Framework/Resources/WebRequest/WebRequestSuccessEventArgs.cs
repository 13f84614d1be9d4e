namespace Ferrox.WebRequest;

/// <summary>The whole answer is there.</summary>
public sealed class WebRequestSuccessEventArgs : WebRequestBaseEventArgs
{
    private byte[]? webResponseBytes;

    private WebRequestSuccessEventArgs(WebRequestTask task) : base(task) { }

    public static WebRequestSuccessEventArgs Create(WebRequestTask task, byte[] webResponseBytes) => new(task) { webResponseBytes = webResponseBytes };

    /// <summary>No copy; it may be kept.</summary>
    public byte[]? GetWebResponseBytes() => webResponseBytes;

    public override void Clear()
    {
        base.Clear();
        webResponseBytes = null;
    }
}
