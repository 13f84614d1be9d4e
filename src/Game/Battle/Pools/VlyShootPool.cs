namespace Proj_pavik;

/// <summary>The pool of weapons: each is a common holder with the pattern that it shoots below it.</summary>
public sealed class VlyShootPool(Transform root) : NewObjectPool<VlyShotCtrl>(root)
{
    private readonly List<VlyShotCtrl> builtTemplates = [];

    /// <summary>A weapon at a place in its parent; none, and one log line, when a template was not loaded.</summary>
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
        if (IsIndexed(weaponPath))
            return TakeByPath(weaponPath);
        return BuildTemplate(holderPath, weaponPath) is { } built ? TakeFromStack(built) : null;
    }

    // It stays switched off, so that it never shoots itself.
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
