namespace Ferrox.Resources;

/// <summary>One loaded bundle, as those who asked for it get it.</summary>
public sealed class ResourcesInfo
{
    private object? loadedMain;
    private Sprite? sprite;
    private Texture? atlasTexture;
    private object[]? args;

    /// <param name="bundle">None when the load has failed.</param>
    internal ResourcesInfo(string bundleName, Bundle? bundle)
    {
        this.bundleName = bundleName;
        MyAssetBundle = bundle;
    }

    public delegate void OnUnloadedHandler(ResourcesInfo info);

    public string bundleName { get; }

    /// <summary>None when the load has failed, and once the bundle was given back.</summary>
    public Bundle? MyAssetBundle { get; private set; }

    /// <summary>The main object is loaded only once this is set.</summary>
    public bool isReady { get; set; }

    /// <summary>Set once the bundle was given back.</summary>
    public bool released { get; private set; }

    /// <summary>The bundle's first asset.</summary>
    public object? mainObject
    {
        get
        {
            if (loadedMain is not null || !isReady)
                return loadedMain;
            if (MyAssetBundle is null)
                CLog.AssetBundleLog($"LoadrID{bundleName}异常");
            else if (MyAssetBundle.AssetNames is [var first, ..])
                loadedMain = MyAssetBundle.Load<object>(first);
            return loadedMain;
        }
    }

    internal OnUnloadedHandler? onUnloaded { get; set; }

    /// <summary>How many have got the record and did not give it back.</summary>
    internal int Users { get; set; }

    /// <summary>The asset of that name and type; none when the bundle has none, or is gone.</summary>
    public T? LoadAsset<T>(string name) where T : class => MyAssetBundle?.Has<T>(name) == true ? MyAssetBundle.Load<T>(name) : null;

    /// <summary>The first of that type among the arguments of the latest request.</summary>
    public T? GetArg<T>() => args is null ? default : args.OfType<T>().FirstOrDefault();

    /// <summary>The argument that was given at that place of the latest request.</summary>
    public T? GetArg<T>(int index) => index < args?.Length && args[index] is { } given ? (T)given : default;

    /// <summary>A copy of the main object; none when that is no template. One made inactive runs nothing until it is switched on.</summary>
    public SceneObject? Instantiate(bool active = true) => mainObject is SceneObject template ? GlobalEngineAPI.Instantiate(template, active) : null;

    public SceneObject? Instantiate(Vector3 position, Quaternion rotation, bool active = true)
        => mainObject is SceneObject template ? GlobalEngineAPI.Instantiate(template, active, source => source.Clone(position, rotation)) : null;

    /// <summary>A sprite of the whole main texture, made once: the first pivot stays.</summary>
    public Sprite? LoadSprite(Vector2 pivot)
    {
        if (sprite is null && mainObject is Texture texture)
            sprite = new Sprite(texture, pivot);
        return sprite;
    }

    /// <summary>The picture of one sprite of the main atlas as a texture of its own, made once: the first name stays.</summary>
    public Texture? LoadTextureForAtlas(string spriteName) => atlasTexture ??= (mainObject as SpriteAtlas)?.GetSprite(spriteName)?.CutOut();

    /// <param name="notify">Tells the loader, which then closes the bundle.</param>
    public void Unload(bool notify)
    {
        MyAssetBundle = null;
        loadedMain = null;
        sprite = null;
        args = null;
        if (notify)
        {
            onUnloaded?.Invoke(this);
            onUnloaded = null;
        }

        released = true;
    }

    internal void SetArgs(object[]? latest) => args = latest;
}
