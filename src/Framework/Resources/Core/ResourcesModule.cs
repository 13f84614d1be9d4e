using AssetBundles;
using Ferrox.Download;

namespace Ferrox.Resources;

/// <summary>Loads bundles and scenes from a queue and tells who asked for them; nearly every screen comes through it.</summary>
/// <remarks>Paths may have any case; bundles are named in lower case.</remarks>
public sealed class ResourcesModule : FerroxModule
{
    private const int LoadSlots = 100;
    private const string ConfigBundle = "data/config";

    private readonly Dictionary<string, AssetResLoader> assetLoaders = [];
    private readonly Dictionary<string, SceneLoader> sceneLoaders = [];
    private readonly List<ResLoader> newLoaders = [];
    private readonly HashSet<ResLoader> loadingLoaders = [];
    private readonly Queue<ResLoader> waitingLoaders = [];
    private ResourcesBehaviour? behaviour;
    private int freeLoadSlots = LoadSlots;

    /// <summary>Takes what was loaded; a scene brings none, nor does a load that was given up.</summary>
    public delegate void LoadAssetCompleteHandler(ResourcesInfo? info);

    /// <summary>Takes a share from 0 to 1.</summary>
    public delegate void LoadProgressHandler(float progress);

    public override int Priority => ModulePriority.AssetbundleModule - 1;

    /// <summary>Knows where everything is stored; the version module sets it.</summary>
    public IBundleServices? bundleServices { get; set; }

    internal ResourcesBehaviour Behaviour => behaviour.IsAlive() ? behaviour : behaviour = Helper.CreateHelper<ResourcesBehaviour>();

    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    /// <summary>Starts what was asked for since the last step, as far as there are slots.</summary>
    public override void Update(float elapsed, float realElapsed)
    {
        if (!LoaderFamily.Bundles.IsInUse || newLoaders.Count + loadingLoaders.Count == 0)
            return;
        StartNewLoaders();
        while (freeLoadSlots > 0 && waitingLoaders.TryDequeue(out var loader))
        {
            // Some did not wait for their turn, or were given up.
            if (loader.State != LoadState.State_Loading)
                continue;
            freeLoadSlots--;
            loader.LoadBundle();
        }
    }

    /// <summary>What is still on its way reaches nobody.</summary>
    public override void Shutdown()
    {
        if (behaviour.IsAlive())
            behaviour.SceneObject.Destroy();
        assetLoaders.Clear();
        sceneLoaders.Clear();
        newLoaders.Clear();
        loadingLoaders.Clear();
        waitingLoaders.Clear();
        freeLoadSlots = LoadSlots;
        IsInitialized = false;
    }

    /// <summary>The handler gets the bundle in a later frame, or an empty record when there is none.</summary>
    /// <param name="path">With its ending.</param>
    /// <param name="args">For the handlers of all who wait for this bundle, in place of those given before.</param>
    public ResLoader LoadAsset(string path, LoadAssetCompleteHandler? handler, object[]? args = null) => LoadAssetNoExtName(path + AppSetting.ExtName, handler, args);

    /// <summary>As <see cref="LoadAsset"/>, for a template.</summary>
    public ResLoader LoadPrefab(string path, LoadAssetCompleteHandler? handler, object[]? args = null) => LoadAsset(path + ".prefab", handler, args);

    /// <summary>As <see cref="LoadAsset"/>, by the bundle's whole name.</summary>
    public ResLoader LoadAssetNoExtName(string path, LoadAssetCompleteHandler? handler, object[]? args = null) => Queue(Request(path, handler, args));

    /// <summary>As <see cref="LoadAsset"/>, past the queue; a bundle that is loaded already is handed over before this returns.</summary>
    public ResLoader LoadAssetNow(string path, LoadAssetCompleteHandler? handler, object[]? args = null)
    {
        var loader = Request(path + AppSetting.ExtName, handler, args);
        loader.Start(immediate: true);
        if (loader.State == LoadState.State_Loading)
            loader.LoadBundle();
        return loader;
    }

    /// <param name="path">Below the folder of the scenes.</param>
    public ResLoader LoadScene(string path, LoadAssetCompleteHandler? handler = null, bool isAdditive = false, LoadProgressHandler? progress = null)
    {
        var name = BundleNames.OfScene(path);
        if (!sceneLoaders.TryGetValue(name, out var loader))
            sceneLoaders.Add(name, loader = new SceneLoader(this, name));
        loader.Await(handler);
        loader.Report(progress);
        loader.SceneName = Path.GetFileName(path);
        loader.IsAdditive = isAdditive;
        return Queue(loader);
    }

    /// <summary>The loaded bundle of exactly that name.</summary>
    public ResourcesInfo? GetBundleInfo(string name) => assetLoaders.GetValueOrDefault(name)?.Info;

    /// <summary>Gives the bundle back, whoever else may have it; what objects use of it stays with them.</summary>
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

    /// <summary>As <see cref="UnloadUnusedBundle(ResourcesInfo?)"/>, by the path that was given to <see cref="LoadAsset"/>.</summary>
    public void UnloadUnusedBundle(string name)
    {
        var bundleName = BundleNames.OfAsset(name);
        var info = GetBundleInfo(bundleName);
        if (info is null)
            CLog.Warning($"卸载资源失败，未找到资源：[{bundleName}]");
        UnloadUnusedBundle(info);
    }

    /// <summary>Closes the bundle of that atlas at once, whoever has loaded it.</summary>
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

    /// <summary>Closes all bundles but those of the given paths, what they need, and the configuration. Who waits for another bundle gets none; scenes go on loading.</summary>
    /// <param name="keep">Gets the configuration's path added.</param>
    public void UnloadAllAssetBundle(List<string> keep)
    {
        CLog.AssetBundleLog("ResourcesModule:开始卸载所有资源");
        keep.Add(ConfigBundle);
        var kept = new List<string>();
        foreach (var name in keep.Select(BundleNames.OfAsset))
        {
            var isNew = !kept.Contains(name);
            CLog.AssetBundleLog(isNew ? $"ResourcesModule:保留资源[{name}]" : $"ResourcesModule:资源重复[{name}]");
            if (isNew)
                kept.Add(name);
        }

        CLog.AssetBundleLog($"ResourcesModule：开始卸载资源异常，_loaderCache个数[{assetLoaders.Count + sceneLoaders.Count}]和_loadedAssetBundle个数[{assetLoaders.Values.Count(static loader => loader.Info is not null)}]");
        var givenUp = assetLoaders.Values.Where(loader => !kept.Contains(loader.BundleName)).ToList();
        foreach (var loader in givenUp)
            assetLoaders.Remove(loader.BundleName);
        newLoaders.RemoveAll(givenUp.Contains);
        Corvane.UnloadAllExcept(kept);
        foreach (var loader in givenUp)
            loader.GiveUp();
        freeLoadSlots = LoadSlots;
    }

    public bool CheckLocalAssetHave(string name) => bundleServices?.CheckHaveLocalAsset(name) == true;

    /// <summary>Fetches a bundle that is not there yet.</summary>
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
            CLog.Warning($"Nobody knows where to download '{name}' from.");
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

    /// <summary>One user less for a bundle, which is unloaded with the last; one that is gone by now stays so.</summary>
    internal void GiveBack(ResourcesInfo? info)
    {
        if (info is not null && --info.Users == 0 && GetBundleInfo(info.bundleName) == info)
            UnloadUnusedBundle(info);
    }

    internal void Enqueue(ResLoader loader) => waitingLoaders.Enqueue(loader);

    /// <summary>The loader's work is done; its slot is free.</summary>
    internal void Release(ResLoader loader)
    {
        freeLoadSlots++;
        loadingLoaders.Remove(loader);
    }

    private void StartNewLoaders()
    {
        // An answer may ask for more, which waits for the next step, or give up some of these.
        var starting = ListPool.Get<ResLoader>();
        starting.AddRange(newLoaders);
        loadingLoaders.UnionWith(newLoaders);
        newLoaders.Clear();
        foreach (var loader in starting)
            if (loadingLoaders.Contains(loader))
                loader.Start(immediate: false);
        ListPool.Release(starting);
    }

    private AssetResLoader Request(string bundleName, LoadAssetCompleteHandler? handler, object[]? args)
    {
        var name = bundleName.ToLowerInvariant();
        if (!assetLoaders.TryGetValue(name, out var loader))
            assetLoaders.Add(name, loader = new AssetResLoader(this, name));
        loader.Await(handler);
        loader.Args = args;
        return loader;
    }

    private ResLoader Queue(ResLoader loader)
    {
        if (!newLoaders.Contains(loader))
            newLoaders.Add(loader);
        return loader;
    }
}
