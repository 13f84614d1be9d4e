namespace Proj_pavik;

/// <summary>The pool of weapons. A weapon is made from two templates: the holder that all weapons share, and in it the pattern that it shoots.</summary>
public sealed class VlyShootPool(Transform root) : NewObjectPool<VlyShotCtrl>(root)
{
    private readonly List<VlyShotCtrl> builtTemplates = [];

    /// <summary>Takes a weapon from the pool. If one of its templates was not loaded, writes a log line and returns null.</summary>
    public VlyShotCtrl? GetPoolObject(string holderPath, string weaponPath, Vector3 localPosition, Transform? parent)
        => Place(Take(holderPath, weaponPath), localPosition, KeepScale, parent);

    protected override void OnReleaseObject(VlyShotCtrl target)
    {
        target.OnRelase();
        base.OnReleaseObject(target);
    }

    protected override void CustomClearAll()
    {
        foreach (var built in builtTemplates)
            built.DestroyObject();
        builtTemplates.Clear();
    }

    private VlyShotCtrl? Take(string holderPath, string weaponPath)
    {
        if (HasTemplate(weaponPath))
            return GetByPath(weaponPath);
        return BuildTemplate(holderPath, weaponPath) is { } built ? TakeFromStack(built) : null;
    }

    // The template itself stays inactive; otherwise, it would shoot like a weapon.
    private SceneObject? BuildTemplate(string holderPath, string weaponPath)
    {
        if (AssetLoader.Instance.LoadPrefab(holderPath) is not { } holder || AssetLoader.Instance.LoadPrefab(weaponPath) is not { } pattern)
            return null;
        var built = GlobalEngineAPI.Instantiate(holder, active: false);
        built.Name = weaponPath;
        pattern.Clone(built.Transform, keepWorld: true);
        built.Transform.SetParent(transRoot);
        if (built.TryGetComponent<VlyShotCtrl>(out var control))
            builtTemplates.Add(control);
        return built;
    }
}
