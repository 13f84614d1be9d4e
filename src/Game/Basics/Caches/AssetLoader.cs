namespace Proj_pavik;

/// <summary>Keeps the templates that the current scene has loaded, and hands them out at once.</summary>
public sealed class AssetLoader : SingletonComponent<AssetLoader>
{
    private readonly List<AssetHandle> held = [];

    /// <summary>By the path below "Prefabs/"; none for an asset that is no template.</summary>
    public Dictionary<string, SceneObject?> PrefabDic { get; } = [];

    /// <summary>An asset that is part of the program, without waiting.</summary>
    public static T? LoadAssetFormResources<T>(string path) where T : class => PackedAssets.Load<T>(path);

    /// <summary>The cached template; none, and one log line, when it was never loaded.</summary>
    public SceneObject? LoadPrefab(string path)
    {
        if (PrefabDic.TryGetValue(path, out var template))
            return template;
        Utils_Log.LogError("缓存资源出错：" + path);
        return null;
    }

    public bool Contain(string path) => PrefabDic.ContainsKey(path);

    /// <summary>A new object from the cached template.</summary>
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

    /// <summary>Hands over the template: at once when it is cached, and none when there is no such template.</summary>
    public void AsyncLoadPrefab(string path, Action<SceneObject?>? callback)
    {
        if (PrefabDic.TryGetValue(path, out var cached))
        {
            callback?.Invoke(cached);
            return;
        }

        GameContent.LoadTemplate("Prefabs/" + path, loaded =>
        {
            // Whoever counts finished loads hears of the failed ones too.
            var template = loaded.AssetObject as SceneObject;
            if (loaded.AssetObject is not null)
                PrefabDic.TryAdd(path, template);
            held.Add(loaded);
            callback?.Invoke(template);
        });
    }

    /// <summary>Makes sure that the template is cached if there is one, then calls back.</summary>
    public void AsyncAddPrefabToDic(string path, Action? callback) => AsyncLoadPrefab(path, _ => callback?.Invoke());

    /// <summary>Forgets every template and gives its bundle back.</summary>
    public void UnLoadAll()
    {
        held.ForEach(static template => template.Release());
        held.Clear();
        PrefabDic.Clear();
    }
}
