namespace Ferrox;

/// <summary>The named nodes of a model, so that code can find them to attach or move something.</summary>
public sealed class ModelOutlet : Component
{
    public List<ModelOutletInfo> OutletInfos = [];

    private Dictionary<string, Transform?>? m_dicOutletInfo;

    /// <summary>The nodes by their names. It is created from the list at the first use, so later changes of the list have no effect.</summary>
    public Dictionary<string, Transform?> dicOutletInfo
        => m_dicOutletInfo ??= OutletInfos.ToDictionary(static info => info.NodeName, static info => info.transform);

    public Transform? GetNode(string nodeName) => dicOutletInfo.GetValueOrDefault(nodeName);

    public T? GetComponent<T>(string nodeName) where T : class => GetNode(nodeName)?.GetComponent<T>();
}
