namespace Ferrox.Download;

/// <summary>Reports that a download has failed. If an older file was at the download's path, it is still there.</summary>
public sealed class DownloadFailureEventArgs : DownloadBaseEventArgs
{
    private DownloadFailureEventArgs(DownloadTask task) : base(task, 0) { }

    public string? ErrorMessage { get; private set; }

    public static DownloadFailureEventArgs Create(DownloadTask task, string errorMessage) => new(task) { ErrorMessage = errorMessage };

    public override void Clear()
    {
        base.Clear();
        ErrorMessage = null;
    }
}
