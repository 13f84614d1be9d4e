/*
 * Turns one engine web request into a completion or error event by polling it. Send starts the
 * request and notes the time; OnFrame checks it and, once it is done, reports its outcome and
 * duration and raises one of the two events. The request field stays set until Reset, so the
 * listener has to call Reset while handling the event, as WebRequestAgent does; otherwise the next
 * frame would raise the same result again.
 */
namespace Ferrox.WebRequest;

/// <summary>Sends requests with the engine's web requests, and reports the result of each.</summary>
public sealed class EngineWebRequestAgentHelper : WebRequestAgentHelperBase
{
    private Pavik.Engine.WebRequest? request;
    private float startTime;

    public override event EventHandler<WebRequestAgentHelperCompleteEventArgs>? WebRequestAgentHelperComplete;

    public override event EventHandler<WebRequestAgentHelperErrorEventArgs>? WebRequestAgentHelperError;

    /// <summary>
    /// Both events need a listener before anything is sent, since either one may carry the result.
    /// </summary>
    private bool HasListeners => WebRequestAgentHelperComplete is not null && WebRequestAgentHelperError is not null;

    public override void Request(string webRequestUri, IReadOnlyDictionary<string, string>? headers)
    {
        if (HasListeners)
            Send(webRequestUri, null, headers);
        else
            CLog.Error("Web request agent helper handler is invalid.");
    }

    public override void Request(string webRequestUri, byte[] postData, IReadOnlyDictionary<string, string>? headers)
    {
        if (HasListeners)
            Send(webRequestUri, postData, headers);
    }

    public override void Reset()
    {
        request?.Abort();
        request = null;
    }

    public override void Shutdown()
    {
        CLog.Log("摧毁下载辅助器");
        Reset();
        SceneObject.Destroy();
    }

    /// <summary>Reports a finished request immediately, without waiting for the next frame.</summary>
    internal void ReportRequestIfFinished()
    {
        request?.CompleteIfReceived();
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (request is not { IsDone: true } ended)
            return;
        var isGood = ended.Failure == WebFailure.None;
        // Unscaled time also runs while the game is paused; a start at 12.0 and an end at 12.25
        // give 250 ms.
        var time = (int)((Time.UnscaledSeconds - startTime) * 1000);
        ReportManager.Instance.ReportGameNetInfo(0, ended.Address, isGood ? "1" : "0", (int)ended.Failure, ended.Error, time);
        if (isGood)
            WebRequestAgentHelperCompleteEventArgs.Create(ended.ResponseBytes).Raise(WebRequestAgentHelperComplete, this);
        else
            WebRequestAgentHelperErrorEventArgs.Create(ended.Error).Raise(WebRequestAgentHelperError, this);
    }

    /// <summary>
    /// Overwrites the field without aborting an earlier request, so Reset has to come first.
    /// Redirects are followed only for a GET whose headers are null or empty.
    /// </summary>
    private void Send(string uri, byte[]? postData, IReadOnlyDictionary<string, string>? headers)
    {
        // 0 means no time-out, because the agent has its own.
        request = new Pavik.Engine.WebRequest(uri, postData) { TimeoutSeconds = 0, FollowsRedirects = postData is null && headers is not { Count: > 0 } };
        request.SetHeader("Content-Type", "application/json;charset=UTF-8");
        foreach (var (name, value) in headers ?? new Dictionary<string, string>())
            request.SetHeader(name, value);
        startTime = Time.UnscaledSeconds;
        request.Start();
    }
}
