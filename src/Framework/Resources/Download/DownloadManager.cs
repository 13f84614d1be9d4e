namespace Ferrox.Download;

/// <summary>Brings files over HTTP, several at once, each as a whole or not at all.</summary>
public sealed class DownloadManager : TaskManager<DownloadManager, DownloadTask>
{
    private readonly DownloadCounter counter = new(updateInterval: 1, recordInterval: 10);

    // The first that was added for each address.
    private readonly Dictionary<string, DownloadTask> tasksByUri = [];

    public event EventHandler<DownloadStartEventArgs>? DownloadStart;

    public event EventHandler<DownloadUpdateEventArgs>? DownloadUpdate;

    public event EventHandler<DownloadSuccessEventArgs>? DownloadSuccess;

    public event EventHandler<DownloadFailureEventArgs>? DownloadFailure;

    /// <summary>After so many bytes they are written through to the disk; counts for downloads added later, as the next.</summary>
    public int FlushSize { get; set; } = 1024 * 1024;

    /// <summary>Real seconds that a whole download may take.</summary>
    public float Timeout { get; set; } = 300;

    /// <summary>No further downloads begin, and none is given up; those under way go on.</summary>
    public bool Paused
    {
        get => Pool.Paused;
        set => Pool.Paused = value;
    }

    /// <summary>In bytes a second, over the last ten.</summary>
    public float CurrentSpeed => counter.CurrentSpeed;

    public int AddDownload(string downloadPath, string downloadUri, object? userData) => AddDownload(downloadPath, downloadUri, 0, userData);

    /// <summary>Queues the download and gives its id.</summary>
    /// <param name="expected">A file that is anything else does not come into use.</param>
    /// <param name="timeout">In place of the usual one.</param>
    public int AddDownload(string downloadPath, string downloadUri, int priority = 0, object? userData = null, ExpectedFile? expected = null, float? timeout = null)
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

    /// <summary>Waiting or running, it goes without an event; false when there is none of that id.</summary>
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

    /// <summary>Whether that download waits or runs.</summary>
    public bool HaveDownTask(int serialId) => Pool.HaveDownTask(serialId);

    /// <summary>The id of the download of that address, or -1.</summary>
    public int HaveDownTask(string downloadUri) => tasksByUri.TryGetValue(downloadUri, out var task) ? task.SerialId : -1;

    /// <summary>Moves a waiting download; a running one is left alone.</summary>
    public void ChangeDownTaskPriority(int serialId, int priority) => Pool.ChangeTaskPriority(serialId, priority);

    /// <summary>The running downloads, then the waiting ones.</summary>
    public TaskInfo[] GetAllDownloadInfos() => Pool.GetAllTaskInfos();

    /// <summary>Lets one more download run at a time.</summary>
    public void AddDownloadAgentHelper(IDownloadAgentHelper downloadAgentHelper) => Pool.AddAgent(new DownloadAgent(downloadAgentHelper)
    {
        DownloadAgentStart = agent => DownloadStartEventArgs.Create(agent.Task!, agent.DownloadedLength).Tell(DownloadStart, this),
        DownloadAgentUpdate = OnUpdate,
        DownloadAgentSuccess = OnSuccess,
        DownloadAgentFailure = OnFailure,
    });

    protected override void OnFrame()
    {
        base.OnFrame();
        counter.Update(Time.Delta, Time.UnscaledDelta);
    }

    private void OnUpdate(DownloadAgent agent, int deltaLength)
    {
        counter.RecordDownloadedLength(deltaLength);
        DownloadUpdateEventArgs.Create(agent.Task!, agent.DownloadedLength).Tell(DownloadUpdate, this);
    }

    private void OnSuccess(DownloadAgent agent, int length)
    {
        tasksByUri.Remove(agent.Task!.DownloadUri);
        DownloadSuccessEventArgs.Create(agent.Task, agent.DownloadedLength).Tell(DownloadSuccess, this);
    }

    private void OnFailure(DownloadAgent agent, string errorMessage)
    {
        tasksByUri.Remove(agent.Task!.DownloadUri);
        DownloadFailureEventArgs.Create(agent.Task, errorMessage).Tell(DownloadFailure, this);
    }
}
