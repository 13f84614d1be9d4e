namespace Ferrox.WebRequest;

/// <summary>One request with all that it needs, as it was when it was added.</summary>
public sealed class WebRequestTask : TaskBase
{
    private static int lastSerialId;

    private byte[]? postData;

    public WebRequestTaskStatus Status { get; set; }

    public string WebRequestUri { get; private set; } = "";

    /// <summary>In real seconds.</summary>
    public float Timeout { get; private set; }

    /// <summary>Handed back with every answer.</summary>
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

    /// <summary>None for a request that only gets.</summary>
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
