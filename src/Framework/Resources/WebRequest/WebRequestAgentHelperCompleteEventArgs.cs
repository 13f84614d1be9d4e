namespace Ferrox.WebRequest;

/// <summary>A helper has the whole answer.</summary>
public sealed class WebRequestAgentHelperCompleteEventArgs : FerroxEventArgs
{
    private byte[] webResponseBytes = [];

    private WebRequestAgentHelperCompleteEventArgs() { }

    public static WebRequestAgentHelperCompleteEventArgs Create(byte[] webResponseBytes) => new() { webResponseBytes = webResponseBytes };

    /// <summary>No copy; it may be kept.</summary>
    public byte[] GetWebResponseBytes() => webResponseBytes;

    public override void Clear() => webResponseBytes = [];
}
