namespace Ferrox.Resources;

/// <summary>One loaded bundle, as those who asked for it get it.</summary>
public sealed class ResourcesInfo
{
    private Bundle? bundle;
    private object? loadedMain;

    /// <param name="bundle">None when the load has failed.</param>
    internal ResourcesInfo(string bundleName, Bundle? bundle)
    {
        this.bundleName = bundleName;
        this.bundle = bundle;
    }

    public string bundleName { get; }

    /// <summary>Set once the bundle was given back.</summary>
    public bool released { get; private set; }

    /// <summary>The bundle's first asset.</summary>
    public object? mainObject => loadedMain ??= bundle is { AssetNames: [var first, ..] } ? bundle.Load<object>(first) : null;

    /// <summary>Those of the latest request.</summary>
    internal object[]? Args { get; set; }

    /// <summary>The asset of that name and type; none when the bundle has none, or is gone.</summary>
    public T? LoadAsset<T>(string name) where T : class
        => bundle?.AssetNames.Contains(name, StringComparer.OrdinalIgnoreCase) == true ? bundle.Load<T>(name) : null;

    /// <summary>The argument that was given at that place of the latest request.</summary>
    public T? GetArg<T>(int index) where T : class => index < Args?.Length ? (T?)Args[index] : null;

    /// <summary>A copy of the main object; none when that is no template. One made inactive runs nothing until it is switched on.</summary>
    public SceneObject? Instantiate(bool active = true)
    {
        if (mainObject is not SceneObject template)
            return null;
        var wasActive = template.ActiveSelf;
        template.SetActive(active);
        var copy = template.Clone();
        template.SetActive(wasActive);
        return copy;
    }

    internal void Unload()
    {
        bundle?.Unload();
        bundle = null;
        loadedMain = null;
        Args = null;
        released = true;
    }
}
