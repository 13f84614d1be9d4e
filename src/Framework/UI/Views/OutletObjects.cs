namespace Ferrox;

/// <summary>Finds the named objects (outlets) of a template, for code that is not derived from <see cref="UIObject"/>.</summary>
public sealed class OutletObjects
{
    private string ownerName = "";
    private Dictionary<string, SceneObject?> outletMap = [];

    /// <param name="owner">The object with the list of outlets. If it is null or has no list, nothing is found.</param>
    public OutletObjects(SceneObject? owner)
    {
        if (!owner.IsAlive())
            return;
        ownerName = owner.Name;
        if (owner.GetComponent<IUIoutlet>() is { } outlet)
            outletMap = outlet.GetObjectsByName();
        else
            CLog.Warning($"[{ownerName}]对象未挂载Outlet组件");
    }

    public SceneObject? GetGameObject(string name)
    {
        if (!outletMap.TryGetValue(name, out var found))
            CLog.Warning($"在[{ownerName}]未找到GameObject对象,请在UIOutlet中设置:{name}");
        return found;
    }

    public T? GetComponen<T>(string name) where T : class => GetGameObject(name)?.GetComponent<T>();

    public void Dispose()
    {
        ownerName = "";
        outletMap = [];
    }
}
