namespace Ferrox.Download;

/// <summary>Reports that a download helper has received the whole file.</summary>
public sealed class DownloadAgentHelperCompleteEventArgs : FerroxEventArgs
{
    private DownloadAgentHelperCompleteEventArgs() { }

    public int Length { get; private set; }

    public static DownloadAgentHelperCompleteEventArgs Create(int length) => length >= 0
        ? new DownloadAgentHelperCompleteEventArgs { Length = length }
        : throw new FerroxException("DownloadAgentHelperCompleteEventArgs下载的长度是无效的");

    public override void Clear() => Length = 0;
}
