namespace Ferrox.Download;

/// <summary>A file is in its place.</summary>
public sealed class DownloadSuccessEventArgs : DownloadBaseEventArgs
{
    private DownloadSuccessEventArgs(DownloadTask task, int currentLength) : base(task, currentLength) { }

    public static DownloadSuccessEventArgs Create(DownloadTask task, int currentLength) => new(task, currentLength);
}
