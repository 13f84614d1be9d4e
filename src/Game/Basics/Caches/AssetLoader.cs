namespace Proj_pavik;

/// <summary>Caches the templates (prefabs) that the current scene has loaded, so that they are available without waiting.</summary>
public sealed class AssetLoader : SingletonComponent<AssetLoader>
{
    private readonly List<AssetHandle> loadedHandles = [];

    /// <summary>The cached templates, by their paths below "Prefabs/"; null for an asset that isn't a template.</summary>
    public Dictionary<string, SceneObject?> PrefabDic { get; } = [];

    /// <summary>Loads an asset that is built into the program, so there is no need to wait for it.</summary>
    public static T? LoadAssetFormResources<T>(string path) where T : class => PackedAssets.Load<T>(path);

    /// <summary>Returns the cached template. If the template was never loaded, logs that and returns null.</summary>
    public SceneObject? LoadPrefab(string path)
    {
        if (PrefabDic.TryGetValue(path, out var template))
            return template;
        Utils_Log.LogError("缓存资源出错：" + path);
        return null;
    }

    public bool Contain(string path) => PrefabDic.ContainsKey(path);

    /// <summary>Creates a new object from the cached template.</summary>
    public SceneObject? LoadFormDic(string path) => LoadPrefab(path)?.Clone();

    public SceneObject? LoadFormDic(string path, Vector3 localPosition, Transform? parent)
    {
        var made = LoadPrefab(path)?.Clone(parent);
        if (made is not null)
            made.Transform.LocalPosition = localPosition;
        return made;
    }

    public SceneObject? LoadFormDic(string path, Vector3 localPosition, Vector3 localScale, Transform? parent)
    {
        var made = LoadFormDic(path, localPosition, parent);
        if (made is null)
            Utils_Log.LogError("读取的资源为空, 路径为： " + path);
        else
            made.Transform.LocalScale = localScale;
        return made;
    }

    /// <summary>Calls back with the template, at once if it is cached; with null if there is no such template.</summary>
    public void AsyncLoadPrefab(string path, Action<SceneObject?>? callback)
    {
        if (PrefabDic.TryGetValue(path, out var cached))
        {
            callback?.Invoke(cached);
            return;
        }

        GameContent.LoadTemplate("Prefabs/" + path, loaded =>
        {
            // The callback also comes after a failed load, because callers count the loads that are finished.
            var template = loaded.AssetObject as SceneObject;
            if (loaded.AssetObject is not null)
                PrefabDic.TryAdd(path, template);
            loadedHandles.Add(loaded);
            callback?.Invoke(template);
        });
    }

    /// <summary>Makes sure that the template is cached if there is one, then calls back.</summary>
    public void AsyncAddPrefabToDic(string path, Action? callback) => AsyncLoadPrefab(path, _ => callback?.Invoke());

    /// <summary>Clears the cache, and releases the asset bundles of the templates.</summary>
    public void UnLoadAll()
    {
        loadedHandles.ForEach(static template => template.Release());
        loadedHandles.Clear();
        PrefabDic.Clear();
    }
}
