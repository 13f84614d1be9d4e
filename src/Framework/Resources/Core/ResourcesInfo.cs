namespace Ferrox.Resources;

/// <summary>A loaded bundle, as it is passed to the code that has requested it.</summary>
public sealed class ResourcesInfo
{
    private object? loadedMainAsset;
    private Sprite? sprite;
    private Texture? atlasSpriteTexture;
    private object[]? args;

    /// <param name="bundle">Null if the load has failed.</param>
    internal ResourcesInfo(string bundleName, Bundle? bundle)
    {
        this.bundleName = bundleName;
        MyAssetBundle = bundle;
    }

    public delegate void OnUnloadedHandler(ResourcesInfo info);

    public string bundleName { get; }

    /// <summary>The bundle; null if the load has failed, or if the bundle was released.</summary>
    public Bundle? MyAssetBundle { get; private set; }

    /// <summary>Whether <see cref="mainObject"/> may be loaded. Until then it is null.</summary>
    public bool isReady { get; set; }

    /// <summary>Whether the bundle was released.</summary>
    public bool released { get; private set; }

    /// <summary>The bundle's first asset.</summary>
    public object? mainObject
    {
        get
        {
            if (loadedMainAsset is not null || !isReady)
                return loadedMainAsset;
            if (MyAssetBundle is null)
                CLog.AssetBundleLog($"LoadrID{bundleName}异常");
            else if (MyAssetBundle.AssetNames is [var first, ..])
                loadedMainAsset = MyAssetBundle.Load<object>(first);
            return loadedMainAsset;
        }
    }

    internal OnUnloadedHandler? onUnloaded { get; set; }

    /// <summary>How many handlers have got this record and have not released it yet.</summary>
    internal int ReferenceCount { get; set; }

    /// <summary>Returns the asset with this name and type; null if the bundle does not have it, or was released.</summary>
    public T? LoadAsset<T>(string name) where T : class => MyAssetBundle?.HasAsset<T>(name) == true ? MyAssetBundle.Load<T>(name) : null;

    /// <summary>Returns the first argument of this type that was passed with the latest request.</summary>
    public T? GetArg<T>() => args is null ? default : args.OfType<T>().FirstOrDefault();

    /// <summary>Returns the argument with this index that was passed with the latest request.</summary>
    public T? GetArg<T>(int index) => index < args?.Length && args[index] is { } given ? (T)given : default;

    /// <summary>Creates a copy of the main object; null if it is not a template. The components of an inactive copy do not run yet.</summary>
    public SceneObject? Instantiate(bool active = true) => mainObject is SceneObject template ? GlobalEngineAPI.Instantiate(template, active) : null;

    public SceneObject? Instantiate(Vector3 position, Quaternion rotation, bool active = true)
        => mainObject is SceneObject template ? GlobalEngineAPI.Instantiate(template, active, source => source.Clone(position, rotation)) : null;

    /// <summary>Returns a sprite of the whole main texture. It is created by the first call, so later calls cannot change the pivot.</summary>
    public Sprite? LoadSprite(Vector2 pivot)
    {
        if (sprite is null && mainObject is Texture texture)
            sprite = new Sprite(texture, pivot);
        return sprite;
    }

    /// <summary>Returns the picture of one sprite of the main atlas as a texture. Later calls return the same texture, even for another name.</summary>
    public Texture? LoadTextureForAtlas(string spriteName) => atlasSpriteTexture ??= (mainObject as SpriteAtlas)?.GetSprite(spriteName)?.CopyToTexture();

    /// <param name="notify">Whether to tell the loader, which then closes the bundle.</param>
    public void Unload(bool notify)
    {
        MyAssetBundle = null;
        loadedMainAsset = null;
        sprite = null;
        args = null;
        if (notify)
        {
            onUnloaded?.Invoke(this);
            onUnloaded = null;
        }

        released = true;
    }

    internal void SetCallerArgs(object[]? latest) => args = latest;
}
