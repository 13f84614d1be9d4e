namespace Ferrox.Download;

/// <summary>Reports that a download is complete, and that the file is at its final path.</summary>
public sealed class DownloadSuccessEventArgs : DownloadBaseEventArgs
{
    private DownloadSuccessEventArgs(DownloadTask task, int currentLength) : base(task, currentLength) { }

    public static DownloadSuccessEventArgs Create(DownloadTask task, int currentLength) => new(task, currentLength);
}
