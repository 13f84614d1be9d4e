namespace Ferrox.Download;

/// <summary>Downloads files over HTTP, several at once. An incomplete file never appears at its final path.</summary>
public sealed class DownloadManager : TaskManager<DownloadManager, DownloadTask>
{
    private readonly DownloadCounter downloadCounter = new(updateInterval: 1, recordInterval: 10);

    // The downloads by their addresses. If an address was added several times, this is the first download.
    private readonly Dictionary<string, DownloadTask> tasksByUri = [];

    public event EventHandler<DownloadStartEventArgs>? DownloadStart;

    public event EventHandler<DownloadUpdateEventArgs>? DownloadUpdate;

    public event EventHandler<DownloadSuccessEventArgs>? DownloadSuccess;

    public event EventHandler<DownloadFailureEventArgs>? DownloadFailure;

    /// <summary>After this many bytes, the file is flushed to the disk. A change only applies to downloads that are added later.</summary>
    public int FlushSize { get; set; } = 1024 * 1024;

    /// <summary>Real seconds that a whole download may take. A change only applies to downloads that are added later.</summary>
    public float Timeout { get; set; } = 300;

    /// <summary>Whether the queue is paused. Then no further downloads start, but running ones continue.</summary>
    public bool Paused
    {
        get => Pool.Paused;
        set => Pool.Paused = value;
    }

    /// <summary>The present speed in bytes per second, measured over the last ten seconds.</summary>
    public float CurrentSpeed => downloadCounter.CurrentSpeed;

    public int AddDownload(string downloadPath, string downloadUri, object? userData) => AddDownload(downloadPath, downloadUri, 0, userData);

    /// <summary>Adds a download to the queue, and returns its id.</summary>
    /// <param name="expected">The expected size and digest. A file that does not match them is not used.</param>
    /// <param name="timeout">The time-out of this download, if it should differ from the manager's.</param>
    public int AddDownload(
        string downloadPath, string downloadUri, int priority = 0, object? userData = null, ExpectedFile? expected = null, float? timeout = null)
    {
        if (string.IsNullOrEmpty(downloadPath))
            throw new FerroxException("Download path is invalid.");
        if (string.IsNullOrEmpty(downloadUri))
            throw new FerroxException("Download uri is invalid.");
        if (TotalAgentCount <= Pool.Capacity && WaitingTaskCount >= FreeAgentCount)
            AddDownloadAgentHelper(Helper.CreateHelper<EngineDownloadAgentHelper>());
        var task = DownloadTask.Create(downloadPath, downloadUri, priority, userData, expected, FlushSize, timeout ?? Timeout);
        Pool.AddTask(task);
        tasksByUri.TryAdd(downloadUri, task);
        return task.SerialId;
    }

    /// <summary>Removes a waiting or running download without an event. Returns false if there is none with this id.</summary>
    public bool RemoveDownload(int serialId)
    {
        if (tasksByUri.Values.FirstOrDefault(task => task.SerialId == serialId) is { } listed)
            tasksByUri.Remove(listed.DownloadUri);
        return Pool.RemoveTask(serialId);
    }

    public void RemoveAllDownloads()
    {
        tasksByUri.Clear();
        Pool.RemoveAllTasks();
    }

    /// <summary>Whether the download with this id is waiting or running.</summary>
    public bool HaveDownTask(int serialId) => Pool.HaveDownTask(serialId);

    /// <summary>Returns the id of the download from this address, or -1 if there is none.</summary>
    public int HaveDownTask(string downloadUri) => tasksByUri.TryGetValue(downloadUri, out var task) ? task.SerialId : -1;

    /// <summary>Changes the place of a waiting download in the queue. A running one is not affected.</summary>
    public void ChangeDownTaskPriority(int serialId, int priority) => Pool.ChangeTaskPriority(serialId, priority);

    /// <summary>Returns the running downloads, then the waiting ones.</summary>
    public TaskInfo[] GetAllDownloadInfos() => Pool.GetAllTaskInfos();

    /// <summary>Adds a helper, so that one more download can run at the same time.</summary>
    public void AddDownloadAgentHelper(IDownloadAgentHelper downloadAgentHelper) => Pool.AddAgent(new DownloadAgent(downloadAgentHelper)
    {
        DownloadAgentStart = agent => DownloadStartEventArgs.Create(agent.Task!, agent.DownloadedLength).Raise(DownloadStart, this),
        DownloadAgentUpdate = OnUpdate,
        DownloadAgentSuccess = OnSuccess,
        DownloadAgentFailure = OnFailure,
    });

    protected override void OnFrame()
    {
        base.OnFrame();
        downloadCounter.Update(Time.Delta, Time.UnscaledDelta);
    }

    private void OnUpdate(DownloadAgent agent, int deltaLength)
    {
        downloadCounter.RecordDownloadedLength(deltaLength);
        DownloadUpdateEventArgs.Create(agent.Task!, agent.DownloadedLength).Raise(DownloadUpdate, this);
    }

    private void OnSuccess(DownloadAgent agent, int length)
    {
        tasksByUri.Remove(agent.Task!.DownloadUri);
        DownloadSuccessEventArgs.Create(agent.Task, agent.DownloadedLength).Raise(DownloadSuccess, this);
    }

    private void OnFailure(DownloadAgent agent, string errorMessage)
    {
        tasksByUri.Remove(agent.Task!.DownloadUri);
        DownloadFailureEventArgs.Create(agent.Task, errorMessage).Raise(DownloadFailure, this);
    }
}
