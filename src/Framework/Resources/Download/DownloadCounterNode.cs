namespace Ferrox.Download;

/// <summary>The bytes that were received within one interval, and how long ago the interval began.</summary>
internal sealed class DownloadCounterNode
{
    public int DownloadedLength { get; set; }

    public float ElapseSeconds { get; set; }
}
