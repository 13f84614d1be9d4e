namespace Ferrox.Download;

/// <summary>More of a file has come.</summary>
public sealed class DownloadUpdateEventArgs : DownloadBaseEventArgs
{
    private DownloadUpdateEventArgs(DownloadTask task, int currentLength) : base(task, currentLength) { }

    public static DownloadUpdateEventArgs Create(DownloadTask task, int currentLength) => new(task, currentLength);
}
