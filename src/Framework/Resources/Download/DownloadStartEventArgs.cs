namespace Ferrox.Download;

/// <summary>Reports that a download begins.</summary>
public sealed class DownloadStartEventArgs : DownloadBaseEventArgs
{
    private DownloadStartEventArgs(DownloadTask task, int currentLength) : base(task, currentLength) { }

    public static DownloadStartEventArgs Create(DownloadTask task, int currentLength) => new(task, currentLength);
}
