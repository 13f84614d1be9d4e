namespace Ferrox.WebRequest;

/// <summary>Reports that a helper has received the whole answer to a web request.</summary>
public sealed class WebRequestAgentHelperCompleteEventArgs : FerroxEventArgs
{
    private byte[] webResponseBytes = [];

    private WebRequestAgentHelperCompleteEventArgs() { }

    public static WebRequestAgentHelperCompleteEventArgs Create(byte[] webResponseBytes) => new() { webResponseBytes = webResponseBytes };

    /// <summary>Returns the bytes of the answer. They may still be used after the event.</summary>
    public byte[] GetWebResponseBytes() => webResponseBytes;

    public override void Clear() => webResponseBytes = [];
}
