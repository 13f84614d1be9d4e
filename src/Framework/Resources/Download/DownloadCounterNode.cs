namespace Ferrox.Download;

/// <summary>What came within one interval, and how long ago that began.</summary>
internal sealed class DownloadCounterNode
{
    public int DownloadedLength { get; set; }

    public float ElapseSeconds { get; set; }
}
