namespace Ferrox.Resources;

/// <summary>Loads bundles and scenes from a queue and tells who asked for them; nearly every screen comes through it.</summary>
public sealed class ResourcesModule : FerroxModule
{
    private readonly Dictionary<string, ResLoader> loaders = [];
    private readonly List<ResLoader> requested = [];

    /// <summary>Takes what was loaded; a scene brings none.</summary>
    public delegate void LoadAssetCompleteHandler(ResourcesInfo? info);

    /// <summary>Takes a share from 0 to 1.</summary>
    public delegate void LoadProgressHandler(float progress);

    public override int Priority => ModulePriority.AssetbundleModule - 1;

    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    /// <summary>Starts what was asked for since the last step.</summary>
    public override void Update(float elapsed, float realElapsed)
    {
        if (AppSetting.UseNewRes)
            return;
        // An answer may ask for more, which waits for the next step.
        var starting = requested.ToArray();
        requested.Clear();
        foreach (var loader in starting)
            loader.Start();
    }

    public override void Shutdown()
    {
        foreach (var loader in loaders.Values)
            loader.Forget();
        loaders.Clear();
        requested.Clear();
        IsInitialized = false;
    }

    /// <summary>The handler gets the bundle, or an empty record when there is none.</summary>
    public ResLoader LoadAsset(string path, LoadAssetCompleteHandler? handler, object[]? args = null)
    {
        var loader = Request(path.ToLowerInvariant() + AppSetting.ExtName, handler, static name => new AssetResLoader(name));
        loader.Args = args;
        return loader;
    }

    public ResLoader LoadPrefab(string path, LoadAssetCompleteHandler? handler, object[]? args = null) => LoadAsset(path + ".prefab", handler, args);

    public ResLoader LoadScene(string path, LoadAssetCompleteHandler? handler = null, bool isAdditive = false, LoadProgressHandler? progress = null)
    {
        var loader = Request("scene/" + path, handler, name => new SceneLoader(path));
        loader.IsAdditive = isAdditive;
        loader.Report(progress);
        return loader;
    }

    /// <summary>Closes the bundle; what objects use of it stays with them.</summary>
    public void UnloadUnusedBundle(ResourcesInfo? info)
    {
        if (info is null)
            return;
        CLog.AssetBundleLog($"准备卸载资源：[{info.bundleName}]");
        if (info.released)
            CLog.Warning($"卸载资源失败,资源已经被释放了[{info.bundleName}]");
        else
            info.Unload();
    }

    private T Request<T>(string name, LoadAssetCompleteHandler? handler, Func<string, T> make) where T : ResLoader
    {
        if (!loaders.TryGetValue(name, out var loader))
            loaders.Add(name, loader = make(name));
        loader.Await(handler);
        if (!requested.Contains(loader))
            requested.Add(loader);
        return (T)loader;
    }
}
