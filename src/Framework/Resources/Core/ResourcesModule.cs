using AssetBundles;
using Ferrox.Download;

namespace Ferrox.Resources;

/// <summary>Loads bundles and scenes from a queue, and calls the handlers that wait for them. Nearly all windows are loaded through this module.</summary>
/// <remarks>Upper and lower case make no difference in paths. The names of bundles are in lower case.</remarks>
public sealed class ResourcesModule : FerroxModule
{
    private const int MaxConcurrentLoads = 100;
    private const string ConfigBundleName = "data/config";

    private readonly Dictionary<string, AssetResLoader> assetLoaders = [];
    private readonly Dictionary<string, SceneLoader> sceneLoaders = [];
    private readonly List<ResLoader> newLoaders = [];
    private readonly HashSet<ResLoader> loadingLoaders = [];
    private readonly Queue<ResLoader> waitingLoaders = [];
    private ResourcesBehaviour? behaviour;
    private int freeLoadSlots = MaxConcurrentLoads;

    /// <summary>Called with the loaded bundle; with null after the load of a scene, or if the load was cancelled.</summary>
    public delegate void LoadAssetCompleteHandler(ResourcesInfo? info);

    /// <summary>Called with the progress of a load, from 0 to 1.</summary>
    public delegate void LoadProgressHandler(float progress);

    public override int Priority => ModulePriority.AssetbundleModule - 1;

    /// <summary>Finds where each bundle is stored. VersionMondule sets this.</summary>
    public IBundleServices? bundleServices { get; set; }

    internal ResourcesBehaviour Behaviour => behaviour.IsAlive() ? behaviour : behaviour = Helper.CreateHelper<ResourcesBehaviour>();

    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    /// <summary>Starts the loads that were requested since the last update, as many as may run at the same time.</summary>
    public override void Update(float elapsed, float realElapsed)
    {
        if (!ContentLoader.BundleLoader.IsInUse || newLoaders.Count + loadingLoaders.Count == 0)
            return;
        StartNewLoaders();
        while (freeLoadSlots > 0 && waitingLoaders.TryDequeue(out var loader))
        {
            // Some loaders have already finished while they waited, or were cancelled.
            if (loader.State != LoadState.State_Loading)
                continue;
            freeLoadSlots--;
            loader.LoadBundle();
        }
    }

    /// <summary>Cancels all running loads without calling their handlers.</summary>
    public override void Shutdown()
    {
        if (behaviour.IsAlive())
            behaviour.SceneObject.Destroy();
        assetLoaders.Clear();
        sceneLoaders.Clear();
        newLoaders.Clear();
        loadingLoaders.Clear();
        waitingLoaders.Clear();
        freeLoadSlots = MaxConcurrentLoads;
        IsInitialized = false;
    }

    /// <summary>Loads a bundle. The handler gets it in a later frame. If there is no such bundle, the handler gets an empty record.</summary>
    /// <param name="path">The path of the asset, with the file's ending.</param>
    /// <param name="args">Arguments for the handlers. All handlers that wait for this bundle get the arguments of the latest request.</param>
    public ResLoader LoadAsset(string path, LoadAssetCompleteHandler? handler, object[]? args = null)
        => LoadAssetNoExtName(path + AppSetting.ExtName, handler, args);

    /// <summary>Loads the bundle of a template as <see cref="LoadAsset"/> does, but by its path without the file's ending.</summary>
    public ResLoader LoadPrefab(string path, LoadAssetCompleteHandler? handler, object[]? args = null) => LoadAsset(path + ".prefab", handler, args);

    /// <summary>Loads a bundle as <see cref="LoadAsset"/> does, but by the bundle's whole name.</summary>
    public ResLoader LoadAssetNoExtName(string path, LoadAssetCompleteHandler? handler, object[]? args = null)
        => AddNewLoader(GetOrAddLoader(path, handler, args));

    /// <summary>
    /// As <see cref="LoadAsset"/>, but without waiting in the queue.
    /// If the bundle is already loaded, the handler is called before this method returns.
    /// </summary>
    public ResLoader LoadAssetNow(string path, LoadAssetCompleteHandler? handler, object[]? args = null)
    {
        var loader = GetOrAddLoader(path + AppSetting.ExtName, handler, args);
        loader.Start(immediate: true);
        if (loader.State == LoadState.State_Loading)
            loader.LoadBundle();
        return loader;
    }

    /// <param name="path">The path of the scene, below the folder of scenes.</param>
    public ResLoader LoadScene(string path, LoadAssetCompleteHandler? handler = null, bool isAdditive = false, LoadProgressHandler? progress = null)
    {
        var name = BundleNames.OfScene(path);
        if (!sceneLoaders.TryGetValue(name, out var loader))
        {
            loader = new SceneLoader(this, name);
            sceneLoaders.Add(name, loader);
        }

        loader.AddCompletionHandler(handler);
        loader.AddProgressHandler(progress);
        loader.SceneName = Path.GetFileName(path);
        loader.IsAdditive = isAdditive;
        return AddNewLoader(loader);
    }

    /// <summary>Returns the loaded bundle with exactly this name; null if it is not loaded.</summary>
    public ResourcesInfo? GetBundleInfo(string name) => assetLoaders.GetValueOrDefault(name)?.BundleInfo;

    /// <summary>Releases the bundle, even if other code still uses it. Objects keep the assets that they already use.</summary>
    public void UnloadUnusedBundle(ResourcesInfo? info)
    {
        if (info is null)
            return;
        CLog.AssetBundleLog($"准备卸载资源：[{info.bundleName}]");
        if (info.released)
            CLog.Warning($"卸载资源失败,资源已经被释放了[{info.bundleName}]");
        else
            info.Unload(notify: true);
    }

    /// <summary>Releases the bundle of the path that was given to <see cref="LoadAsset"/>, even if other code still uses the bundle.</summary>
    public void UnloadUnusedBundle(string name)
    {
        var bundleName = BundleNames.OfAsset(name);
        var info = GetBundleInfo(bundleName);
        if (info is null)
            CLog.Warning($"卸载资源失败，未找到资源：[{bundleName}]");
        UnloadUnusedBundle(info);
    }

    /// <summary>Closes the bundle of this atlas immediately, even if other code has loaded it.</summary>
    public void UnloadAtlasForce(string atlasName)
    {
        var bundleName = BundleNames.OfAsset($"UIAtlas/{atlasName}.spriteatlas");
        var info = GetBundleInfo(bundleName);
        if (info is null)
            CLog.Warning("图集资源未通过ResourcesModule加载，跳过此步骤");
        UnloadUnusedBundle(info);
        Corvane.ForceUnloadAssetBundle(bundleName);
    }

    /// <inheritdoc cref="UnloadAllAssetBundle(List{string})"/>
    public void UnloadAllAssetBundle(string[] keep) => UnloadAllAssetBundle(new List<string>(keep));

    /// <summary>
    /// Closes all bundles except for those of the given paths, the bundles that these need, and the configuration.
    /// Handlers that wait for a closed bundle get null. Loads of scenes continue.
    /// </summary>
    /// <param name="keep">The paths to keep. The configuration's path is added to this list.</param>
    public void UnloadAllAssetBundle(List<string> keep)
    {
        CLog.AssetBundleLog("ResourcesModule:开始卸载所有资源");
        keep.Add(ConfigBundleName);
        var kept = new List<string>();
        foreach (var name in keep.Select(BundleNames.OfAsset))
        {
            var isNew = !kept.Contains(name);
            CLog.AssetBundleLog(isNew ? $"ResourcesModule:保留资源[{name}]" : $"ResourcesModule:资源重复[{name}]");
            if (isNew)
                kept.Add(name);
        }

        var loaderCount = assetLoaders.Count + sceneLoaders.Count;
        var bundleCount = assetLoaders.Values.Count(static loader => loader.BundleInfo is not null);
        CLog.AssetBundleLog($"ResourcesModule：开始卸载资源异常，_loaderCache个数[{loaderCount}]和_loadedAssetBundle个数[{bundleCount}]");
        var givenUp = assetLoaders.Values.Where(loader => !kept.Contains(loader.BundleName)).ToList();
        foreach (var loader in givenUp)
            assetLoaders.Remove(loader.BundleName);
        newLoaders.RemoveAll(givenUp.Contains);
        Corvane.UnloadAllExcept(kept);
        foreach (var loader in givenUp)
            loader.Cancel();
        freeLoadSlots = MaxConcurrentLoads;
    }

    public bool CheckLocalAssetHave(string name) => bundleServices?.CheckHaveLocalAsset(name) == true;

    /// <summary>Downloads a bundle that is not on this device yet.</summary>
    /// <returns>The download's id, or -1 when there is nothing to download.</returns>
    public int DownloadAsset(string name, int priority)
    {
        if (CheckLocalAssetHave(name))
        {
            CLog.AssetBundleLog("不进行资源下载-因为资源已经存在与本地=" + name);
            return -1;
        }

        if (bundleServices?.GetAssetBundleInfo(name) is not { LocalPath.Length: > 0, RemoteURL.Length: > 0 } info)
        {
            CLog.Warning($"The game cannot download '{name}', because it has no address for it.");
            return -1;
        }

        var taskId = DownloadManager.Instance.HaveDownTask(info.RemoteURL);
        if (taskId == -1)
            return DownloadManager.Instance.AddDownload(info.LocalPath, info.RemoteURL);
        ChangeDownloadPriority(taskId, priority);
        CLog.AssetBundleLog("资源已经在等待下载中" + name);
        return taskId;
    }

    public void ChangeDownloadPriority(int taskId, int priority)
    {
        if (DownloadManager.Instance.HaveDownTask(taskId))
            DownloadManager.Instance.ChangeDownTaskPriority(taskId, priority);
    }

    /// <summary>Removes a user from the bundle, and releases the bundle after the last one. Does nothing if the bundle was already released.</summary>
    internal void ReleaseBundle(ResourcesInfo? info)
    {
        if (info is null)
            return;
        info.ReferenceCount--;
        if (info.ReferenceCount == 0 && GetBundleInfo(info.bundleName) == info)
            UnloadUnusedBundle(info);
    }

    internal void EnqueueWaitingLoader(ResLoader loader) => waitingLoaders.Enqueue(loader);

    /// <summary>Called when a loader has finished, so that the next one in the queue can begin.</summary>
    internal void Release(ResLoader loader)
    {
        freeLoadSlots++;
        loadingLoaders.Remove(loader);
    }

    private void StartNewLoaders()
    {
        // Loops over a copy, because a callback may request more loads, which start in the next frame, or cancel some of these.
        var starting = ListPool.Get<ResLoader>();
        starting.AddRange(newLoaders);
        loadingLoaders.UnionWith(newLoaders);
        newLoaders.Clear();
        foreach (var loader in starting)
            if (loadingLoaders.Contains(loader))
                loader.Start(immediate: false);
        ListPool.Release(starting);
    }

    private AssetResLoader GetOrAddLoader(string bundleName, LoadAssetCompleteHandler? handler, object[]? args)
    {
        var name = bundleName.ToLowerInvariant();
        if (!assetLoaders.TryGetValue(name, out var loader))
        {
            loader = new AssetResLoader(this, name);
            assetLoaders.Add(name, loader);
        }

        loader.AddCompletionHandler(handler);
        loader.CallerArgs = args;
        return loader;
    }

    private ResLoader AddNewLoader(ResLoader loader)
    {
        if (!newLoaders.Contains(loader))
            newLoaders.Add(loader);
        return loader;
    }
}
