namespace Ferrox.Download;

/// <summary>One file to bring, with the settings of the time when it was added.</summary>
public sealed class DownloadTask : TaskBase
{
    private static int lastSerialId;

    public DownloadTaskStatus Status { get; set; }

    /// <summary>Where the file goes.</summary>
    public string DownloadPath { get; private set; } = "";

    public string DownloadUri { get; private set; } = "";

    /// <summary>After so many bytes they are written through to the disk.</summary>
    public int FlushSize { get; private set; }

    /// <summary>In real seconds, for the whole of it.</summary>
    public float Timeout { get; private set; }

    /// <summary>Handed back with every event.</summary>
    public object? UserData { get; private set; }

    /// <summary>None when the caller does not know.</summary>
    public ExpectedFile? Expected { get; private set; }

    public override string? Description => DownloadPath;

    public static DownloadTask Create(string downloadPath, string downloadUri, int priority, object? userData, ExpectedFile? expected, int flushSize, float timeout)
    {
        var task = new DownloadTask
        {
            DownloadPath = downloadPath,
            DownloadUri = downloadUri,
            FlushSize = flushSize,
            Timeout = timeout,
            UserData = userData,
            Expected = expected,
        };
        task.Initialize(++lastSerialId, priority, null);
        return task;
    }

    public override void Clear()
    {
        base.Clear();
        Status = DownloadTaskStatus.Todo;
        (DownloadPath, DownloadUri, FlushSize, Timeout, UserData, Expected) = ("", "", 0, 0, null, null);
    }
}
