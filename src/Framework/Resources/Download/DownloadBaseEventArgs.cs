namespace Ferrox.Download;

/// <summary>The download that an event is about, and its progress.</summary>
public abstract class DownloadBaseEventArgs : FerroxEventArgs
{
    private protected DownloadBaseEventArgs(DownloadTask task, int currentLength)
    {
        SerialId = task.SerialId;
        DownloadPath = task.DownloadPath;
        DownloadUri = task.DownloadUri;
        CurrentLength = currentLength;
        UserData = task.UserData;
    }

    public int SerialId { get; private set; }

    public string? DownloadPath { get; private set; }

    public string? DownloadUri { get; private set; }

    /// <summary>The number of received bytes.</summary>
    public int CurrentLength { get; private set; }

    /// <summary>The object that the caller has passed with the download.</summary>
    public object? UserData { get; private set; }

    public override void Clear()
    {
        SerialId = 0;
        DownloadPath = null;
        DownloadUri = null;
        CurrentLength = 0;
        UserData = null;
    }
}
