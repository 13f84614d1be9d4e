namespace Ferrox.Download;

/// <summary>A file could not be brought; what was in its place is still there.</summary>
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
