namespace Ferrox.Net;

/// <summary>The client of the account service.</summary>
[StandIn("network")]
public sealed class HttpManager : Component
{
    private readonly Dictionary<string, string> pendingUploads = [];

    public static HttpManager Instance => PersistentComponent<HttpManager>.Instance;

    /// <summary>The data that waits to be sent, by key.</summary>
    public IReadOnlyDictionary<string, string> PendingUploads => pendingUploads;

    /// <summary>A later text of the same key takes the place of one that still waits.</summary>
    public void AddUploadData(string dataKey, string text) => pendingUploads[dataKey] = text;

    // What still waits belongs to the player of this game.
    protected override void OnCreated() => GameLife.Own(SceneObject);
}
