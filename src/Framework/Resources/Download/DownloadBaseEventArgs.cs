namespace Ferrox.Download;

/// <summary>Which download an event is about, and how far it has come.</summary>
public abstract class DownloadBaseEventArgs : FerroxEventArgs
{
    private protected DownloadBaseEventArgs(DownloadTask task, int currentLength)
        => (SerialId, DownloadPath, DownloadUri, CurrentLength, UserData) = (task.SerialId, task.DownloadPath, task.DownloadUri, currentLength, task.UserData);

    public int SerialId { get; private set; }

    public string? DownloadPath { get; private set; }

    public string? DownloadUri { get; private set; }

    /// <summary>The bytes that have come.</summary>
    public int CurrentLength { get; private set; }

    /// <summary>What the caller gave with the download.</summary>
    public object? UserData { get; private set; }

    public override void Clear() => (SerialId, DownloadPath, DownloadUri, CurrentLength, UserData) = (0, null, null, 0, null);
}
