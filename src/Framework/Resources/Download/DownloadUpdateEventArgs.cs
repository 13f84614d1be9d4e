namespace Ferrox.Download;

/// <summary>Reports that more bytes of a file have been received.</summary>
public sealed class DownloadUpdateEventArgs : DownloadBaseEventArgs
{
    private DownloadUpdateEventArgs(DownloadTask task, int currentLength) : base(task, currentLength) { }

    public static DownloadUpdateEventArgs Create(DownloadTask task, int currentLength) => new(task, currentLength);
}
