namespace Ferrox;

/// <summary>The named nodes of a model, for whoever mounts or moves something there.</summary>
public sealed class ModelOutlet : Component
{
    public List<ModelOutletInfo> OutletInfos = [];

    private Dictionary<string, Transform?>? m_dicOutletInfo;

    /// <summary>Made from the list when first asked for; later changes of the list are not seen.</summary>
    public Dictionary<string, Transform?> dicOutletInfo => m_dicOutletInfo ??= OutletInfos.ToDictionary(static info => info.NodeName, static info => info.transform);

    public Transform? GetNode(string nodeName) => dicOutletInfo.GetValueOrDefault(nodeName);

    public T? GetComponent<T>(string nodeName) where T : class => GetNode(nodeName)?.GetComponent<T>();
}
