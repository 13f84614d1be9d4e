namespace Ferrox.Download;

/// <summary>A file to download, with the manager's settings at the time when it was added.</summary>
public sealed class DownloadTask : TaskBase
{
    private static int lastSerialId;

    public DownloadTaskStatus Status { get; set; }

    /// <summary>The path at which the file is saved.</summary>
    public string DownloadPath { get; private set; } = "";

    public string DownloadUri { get; private set; } = "";

    /// <summary>After this many bytes, the file is flushed to the disk.</summary>
    public int FlushSize { get; private set; }

    /// <summary>The real seconds that the whole download may take.</summary>
    public float Timeout { get; private set; }

    /// <summary>The caller's object, which every event of this download has.</summary>
    public object? UserData { get; private set; }

    /// <summary>The expected size and digest; null if the caller does not know them.</summary>
    public ExpectedFile? ExpectedFile { get; private set; }

    public override string? Description => DownloadPath;

    public static DownloadTask Create(
        string downloadPath, string downloadUri, int priority, object? userData, ExpectedFile? expected, int flushSize, float timeout)
    {
        var task = new DownloadTask
        {
            DownloadPath = downloadPath,
            DownloadUri = downloadUri,
            FlushSize = flushSize,
            Timeout = timeout,
            UserData = userData,
            ExpectedFile = expected,
        };
        task.Initialize(++lastSerialId, priority, null);
        return task;
    }

    public override void Clear()
    {
        base.Clear();
        Status = DownloadTaskStatus.Todo;
        DownloadPath = "";
        DownloadUri = "";
        FlushSize = 0;
        Timeout = 0;
        UserData = null;
        ExpectedFile = null;
    }
}
