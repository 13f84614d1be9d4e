using System.Text;

namespace Ferrox.WebRequest;

/// <summary>Sends HTTP requests, several at once, and passes the result of each to its callback.</summary>
/// <remarks>
/// A callback gets 0 with <see cref="WebRequestStartEventArgs"/> when its request is about to be sent, and then either
/// 1 with <see cref="WebRequestSuccessEventArgs"/> or 2 with <see cref="WebRequestFailureEventArgs"/>.
/// The callback must not keep these arguments, because they are cleared afterwards.
/// </remarks>
public sealed class WebRequestManager : TaskManager<WebRequestManager, WebRequestTask>
{
    /// <summary>The usual limit for a request's body, in bytes. A larger body is sent as well, but is logged as an error.</summary>
    public const int MaxExpectedBodyBytes = 10240;

    private Dictionary<string, string>? requestHeaders;

    /// <summary>How many real seconds a request may take after it was sent. Only applies to requests that are added later.</summary>
    public float Timeout { get; set; } = 30;

    public int WorkingTaskCapacity
    {
        get => Pool.Capacity;
        set => Pool.Capacity = value;
    }

    /// <summary>Adds a GET request to the queue, and returns its id. The other methods with this name do the same for GET and POST requests.</summary>
    public int AddWebRequest(string webRequestUri, Action<int, FerroxEventArgs>? resultCallBack)
        => AddWebRequest(webRequestUri, null, 0, null, resultCallBack);

    public int AddWebRequest(string webRequestUri, int priority, Action<int, FerroxEventArgs>? resultCallBack)
        => AddWebRequest(webRequestUri, null, priority, null, resultCallBack);

    public int AddWebRequest(string webRequestUri, object? userData, Action<int, FerroxEventArgs>? resultCallBack)
        => AddWebRequest(webRequestUri, null, 0, userData, resultCallBack);

    public int AddWebRequest(string webRequestUri, byte[]? postData, Action<int, FerroxEventArgs>? resultCallBack)
        => AddWebRequest(webRequestUri, postData, 0, null, resultCallBack);

    public int AddWebRequest(string webRequestUri, byte[]? postData, int priority, Action<int, FerroxEventArgs>? resultCallBack)
        => AddWebRequest(webRequestUri, postData, priority, null, resultCallBack);

    /// <param name="postData">The data to post; null sends a GET request.</param>
    public int AddWebRequest(string webRequestUri, byte[]? postData, int priority, object? userData, Action<int, FerroxEventArgs>? resultCallBack)
    {
        if (string.IsNullOrEmpty(webRequestUri))
            throw new FerroxException("无效的web地址");
        AddAgentIfNeeded();
        var task = WebRequestTask.Create(webRequestUri, postData, priority, userData, resultCallBack, Timeout, requestHeaders);
        Pool.AddTask(task);
        return task.SerialId;
    }

    /// <summary>Posts the object as JSON.</summary>
    /// <param name="maxExpectedBytes">A request with more bytes than this is sent, but also logged as an error.</param>
    public int AddWebRequest(
        string webRequestUri, object? postData, Action<int, FerroxEventArgs>? resultCallBack, object? userData, int maxExpectedBytes = MaxExpectedBodyBytes)
    {
        if (postData is null)
            return AddWebRequest(webRequestUri, null, 0, userData, resultCallBack);
        // The text may hold a login or the player's data, so the log gets only its length and digest.
        var text = JsonFieldSerializer.Write(postData, keepNulls: true);
        var body = Encoding.UTF8.GetBytes(text);
        CLog.Log("AddWebRequest:" + webRequestUri, new RedactedText(text));
        if (CLog.IsShowLog && body.Length > maxExpectedBytes)
            CLog.Error($"{webRequestUri}传输的数据大于{maxExpectedBytes / 1024}KB，请优化数据存储:{body.Length}");
        return AddWebRequest(webRequestUri, body, 0, userData, resultCallBack);
    }

    /// <inheritdoc cref="AddWebRequest(string, object, Action{int, FerroxEventArgs}, object, int)"/>
    public int AddWebRequest(string webRequestUri, object? postData, int priority, Action<int, FerroxEventArgs>? resultCallBack)
    {
        var body = postData is null ? null : Encoding.UTF8.GetBytes(JsonFieldSerializer.Write(postData, keepNulls: true));
        return AddWebRequest(webRequestUri, body, priority, null, resultCallBack);
    }

    /// <param name="postData">The data to post; null or empty sends a GET request.</param>
    public int AddWebRequest(string webRequestUri, string? postData, Action<int, FerroxEventArgs>? resultCallBack, object? userData)
        => AddWebRequest(webRequestUri, string.IsNullOrEmpty(postData) ? null : Encoding.UTF8.GetBytes(postData), 0, userData, resultCallBack);

    /// <summary>Adds a header to all requests that are added from now on.</summary>
    public void SetRequestHeader(string name, string value)
    {
        // Only the name is logged, because the value may be the player's token.
        CLog.NetLog($"设置Header[{name}]");
        requestHeaders ??= [];
        requestHeaders[name] = value;
    }

    public void RemoveRequestHeader(string name) => requestHeaders?.Remove(name);

    public void ClearRequestHeader() => requestHeaders?.Clear();

    /// <summary>Removes a waiting or running request without calling its callback. Returns false if there is none with this id.</summary>
    public bool RemoveWebRequest(int serialId) => Pool.RemoveTask(serialId);

    public void RemoveAllWebRequests() => Pool.RemoveAllTasks();

    /// <summary>Returns the running requests, then the waiting ones.</summary>
    public TaskInfo[] GetAllWebRequestInfos() => Pool.GetAllTaskInfos();

    /// <summary>Carries out requests at the end of the program, when there are no more frames.</summary>
    /// <param name="patience">How long it may take at the most.</param>
    internal void RunRequestsUntil(TimeSpan patience, Func<bool> isDone)
    {
        using var end = new CancellationTokenSource(patience);
        while (!isDone() && !end.IsCancellationRequested)
        {
            Pool.Update(0, 0);
            foreach (var helper in Runtime.Current.Scenes.FindComponents<EngineWebRequestAgentHelper>())
                helper.ReportRequestIfFinished();
            Thread.Sleep(1);
        }
    }

    private static void InvokeResultCallback<T>(WebRequestAgent agent, int status, T args) where T : WebRequestBaseEventArgs
    {
        var callback = agent.Task!.ResultCallBack;
        args.Raise((_, told) => callback?.Invoke(status, told), agent);
    }

    private static void OnFailure(WebRequestAgent agent, string errorMessage)
    {
        CLog.NetLog($"The request to '{agent.Task!.WebRequestUri}' failed: {errorMessage}");
        InvokeResultCallback(agent, 2, WebRequestFailureEventArgs.Create(agent.Task, errorMessage));
    }

    private void AddAgentIfNeeded()
    {
        if (FreeAgentCount > 0 || TotalAgentCount > WorkingTaskCapacity)
            return;
        if (TotalAgentCount == WorkingTaskCapacity)
        {
            CLog.FrameworkLog($"当前任务池最大任务代理数量为[{WorkingTaskCapacity}],已达到最大上线");
            return;
        }

        Pool.AddAgent(new WebRequestAgent(Helper.CreateHelper<EngineWebRequestAgentHelper>())
        {
            WebRequestAgentStart = static agent => InvokeResultCallback(agent, 0, WebRequestStartEventArgs.Create(agent.Task!)),
            WebRequestAgentSuccess = static (agent, bytes) => InvokeResultCallback(agent, 1, WebRequestSuccessEventArgs.Create(agent.Task!, bytes)),
            WebRequestAgentFailure = OnFailure,
        });
    }
}
