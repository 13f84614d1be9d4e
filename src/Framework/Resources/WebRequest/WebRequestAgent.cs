/*
 * Drives a helper through one task: Start sends it, and its end comes from the helper's events or
 * from the time-out in Update. Either way FinishTask stops the helper, sets the status, runs the
 * callback and marks the task as done. Initialize has to run before Start, because the engine
 * helper sends nothing while its events have no listeners. Task stays set after the end, until
 * Reset.
 */
namespace Ferrox.WebRequest;

/// <summary>Carries out one web request at a time, and cancels it when it takes too long.</summary>
public sealed class WebRequestAgent : ITaskAgent<WebRequestTask>
{
    private readonly IWebRequestAgentHelper helper;

    public WebRequestAgent(IWebRequestAgentHelper webRequestAgentHelper)
        => helper = webRequestAgentHelper ?? throw new FerroxException("Web request agent helper is invalid.");

    public Action<WebRequestAgent>? WebRequestAgentStart { get; set; }

    public Action<WebRequestAgent, byte[]>? WebRequestAgentSuccess { get; set; }

    public Action<WebRequestAgent, string>? WebRequestAgentFailure { get; set; }

    public float FreeWaitTimes { get; set; }

    public WebRequestTask? Task { get; private set; }

    /// <summary>Real seconds since the request was sent.</summary>
    public float WaitTime { get; private set; }

    public void Initialize()
    {
        helper.WebRequestAgentHelperComplete += OnComplete;
        helper.WebRequestAgentHelperError += OnError;
    }

    public StartTaskStatus Start(WebRequestTask task)
    {
        Task = task ?? throw new FerroxException("Task is invalid.");
        task.Status = WebRequestTaskStatus.Doing;
        WebRequestAgentStart?.Invoke(this);
        // A listener may have removed the request.
        if (task.Status != WebRequestTaskStatus.Doing)
            return StartTaskStatus.Done;
        if (task.GetPostData() is { } postData)
            helper.Request(task.WebRequestUri, postData, task.HttpHead);
        else
            helper.Request(task.WebRequestUri, task.HttpHead);
        WaitTime = 0;
        return StartTaskStatus.CanResume;
    }

    public void Update(float elapsed, float realElapsed)
    {
        // An ended request keeps its place in Task but is no longer Doing, so it cannot time out
        // as well.
        if (Task is not { Status: WebRequestTaskStatus.Doing } task)
            return;
        WaitTime += realElapsed;
        // With a Timeout of 30 and steps of 0.5 seconds, the 60th update ends the request.
        if (WaitTime < task.Timeout)
            return;
        ReportManager.Instance.ReportGameNetInfo(0, task.WebRequestUri, "0", 0, "Timeout", (int)(task.Timeout * 1000));
        FinishTask(WebRequestTaskStatus.Error, () => WebRequestAgentFailure?.Invoke(this, "Timeout"));
    }

    public void Reset()
    {
        helper.Reset();
        Task = null;
        WaitTime = 0;
    }

    public void Shutdown()
    {
        Reset();
        helper.WebRequestAgentHelperComplete -= OnComplete;
        helper.WebRequestAgentHelperError -= OnError;
        helper.Shutdown();
    }

    private void OnComplete(object? sender, WebRequestAgentHelperCompleteEventArgs args)
        => FinishTask(WebRequestTaskStatus.Done, () => WebRequestAgentSuccess?.Invoke(this, args.GetWebResponseBytes()));

    private void OnError(object? sender, WebRequestAgentHelperErrorEventArgs args)
        => FinishTask(WebRequestTaskStatus.Error, () => WebRequestAgentFailure?.Invoke(this, args.ErrorMessage));

    private void FinishTask(WebRequestTaskStatus status, Action tell)
    {
        // Comes first so that the helper lets go of its request: a finished one is not reported
        // again, and one that timed out is aborted.
        helper.Reset();
        if (Task is not { } task)
            return;
        task.Status = status;
        try
        {
            // The manager's callbacks read Task through the agent, so it must still be set here.
            // If a callback leads to Reset, the local variable still reaches the task.
            tell();
        }
        finally
        {
            // Set even if the caller's callback throws; otherwise the agent would never be free again.
            task.Done = true;
        }
    }
}
