namespace Ferrox.WebRequest;

/// <summary>A web request with its data, and the manager's settings at the time when it was added.</summary>
public sealed class WebRequestTask : TaskBase
{
    private static int lastSerialId;

    private byte[]? postData;

    public WebRequestTaskStatus Status { get; set; }

    public string WebRequestUri { get; private set; } = "";

    /// <summary>How long the request may take, in real seconds.</summary>
    public float Timeout { get; private set; }

    /// <summary>The caller's object, which every event of this request has.</summary>
    public object? UserData { get; private set; }

    public IReadOnlyDictionary<string, string>? HttpHead { get; private set; }

    public override string? Description => WebRequestUri;

    public static WebRequestTask Create(string webRequestUri, byte[]? postData, int priority, object? userData,
        Action<int, FerroxEventArgs>? resultCallBack, float timeout, Dictionary<string, string>? headers)
    {
        var task = new WebRequestTask
        {
            WebRequestUri = webRequestUri,
            postData = postData,
            Timeout = timeout,
            UserData = userData,
            HttpHead = headers is null ? null : new Dictionary<string, string>(headers),
        };
        task.Initialize(++lastSerialId, priority, resultCallBack);
        return task;
    }

    /// <summary>Returns the data to post; null for a GET request.</summary>
    public byte[]? GetPostData() => postData;

    public override void Clear()
    {
        base.Clear();
        Status = WebRequestTaskStatus.Todo;
        WebRequestUri = "";
        postData = null;
        Timeout = 0;
        UserData = null;
    }
}
