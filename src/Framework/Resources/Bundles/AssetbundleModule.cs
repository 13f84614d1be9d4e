using System.Collections;
using AssetBundles;

namespace Ferrox;

/// <summary>Loads single assets. The result always comes in a later frame. After a failure, which is logged, it is null.</summary>
/// <remarks>Upper and lower case matter in the names of assets, but not in paths.</remarks>
public sealed class AssetbundleModule : FerroxModule
{
    private readonly Dictionary<string, Sprite> spriteCache = [];
    private readonly Dictionary<string, Texture> textureCache = [];
    private readonly Dictionary<string, object> objectCache = [];

    public override int Priority => ModulePriority.AssetbundleModule;

    /// <summary>Reads the manifest, which lists the other bundles that each bundle needs. After that, the module is ready.</summary>
    public override void Init(object[] args)
    {
        if (IsInitialized)
            FinishInit();
        else
            UpdateManager.Instance.StartRoutine(LoadManifest());
    }

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown()
    {
        ClearCaches();
        Corvane.Shutdown();
        IsInitialized = false;
    }

    /// <summary>Clears the caches. After that, an asset only stays loaded as long as an object uses it.</summary>
    public void ClearCaches()
    {
        spriteCache.Clear();
        textureCache.Clear();
        objectCache.Clear();
    }

    /// <param name="bundleName">The whole name of the bundle.</param>
    public async Task<T?> LoadAssetAsync<T>(string bundleName, string assetName) where T : class
    {
        var operation = Corvane.LoadAssetAsync<T>(bundleName, assetName);
        await operation;
        if (operation.UnloggedError.Length > 0)
            CLog.Error($"加载资源失败:{bundleName}  AssName:{assetName} {operation.UnloggedError}");
        return operation.GetAsset();
    }

    /// <param name="path">The path of the asset, with the file's ending.</param>
    public Task<T?> LoadAsset<T>(string path, string assetName) where T : class => LoadAssetAsync<T>(BundleNames.OfAsset(path), assetName);

    /// <summary>Loads an asset, and caches it for later calls.</summary>
    public async void SynLoadAsset<T>(string path, string assetName, Action<T?>? callback) where T : class
    {
        var asset = await LoadWithCache<T>(path, assetName);
        callback?.Invoke(asset);
    }

    /// <summary>Creates a copy of a template. If no name is given, the last part of the path is the template's name.</summary>
    public async Task<SceneObject?> LoadPrefab(string path, string? assetName = null)
    {
        var template = await LoadWithCache<SceneObject>(path + ".prefab", string.IsNullOrEmpty(assetName) ? Path.GetFileName(path) : assetName);
        return template?.Clone();
    }

    /// <inheritdoc cref="LoadPrefab"/>
    public async void SynLoadPrefab(string path, Action<SceneObject?>? callback, string? assetName = null)
    {
        var copy = await LoadPrefab(path, assetName);
        callback?.Invoke(copy);
    }

    public Task<Material?> LoadMaterial(string name) => LoadAsset<Material>($"Materials/{name}.mat", Path.GetFileName(name));

    public void SynLoadMaterial(string name, Action<Material?>? callback) => SynLoadAsset($"Materials/{name}.mat", Path.GetFileName(name), callback);

    public Task<SpriteAtlas?> LoadSpriteAtlas(string name) => LoadAsset<SpriteAtlas>($"UIAtlas/{name}.spriteatlas", Path.GetFileName(name));

    public void SynLoadSpriteAtlas(string name, Action<SpriteAtlas?>? callback)
        => SynLoadAsset($"UIAtlas/{name}.spriteatlas", Path.GetFileName(name), callback);

    public Sprite? GetSprite(string key) => spriteCache.GetValueOrDefault(key);

    public void AddSprite(string key, Sprite sprite) => spriteCache[key] = sprite;

    public Texture? GetTexture2D(string key) => textureCache.GetValueOrDefault(key);

    public void AddGetTexture2D(string key, Texture texture) => textureCache[key] = texture;

    /// <summary>Opens a scene. The task ends when the scene is open, or when this has failed.</summary>
    /// <param name="path">The path of the scene, below the folder of scenes.</param>
    public Task LoadScene(string path, bool isAdditive = false, Action<float>? progress = null)
    {
        var loaded = new TaskCompletionSource();
        SynLoadScene(path, isAdditive, _ => loaded.SetResult(), progress);
        return loaded.Task;
    }

    /// <param name="callback">Gets the active scene's name, or null if the scene cannot be opened.</param>
    /// <inheritdoc cref="LoadScene"/>
    public void SynLoadScene(string path, bool isAdditive = false, Action<string?>? callback = null, Action<float>? progress = null)
        => UpdateManager.Instance.StartRoutine(OpenScene(path, isAdditive, callback, progress));

    private static IEnumerator OpenScene(string path, bool isAdditive, Action<string?>? callback, Action<float>? progress)
    {
        var operation = Corvane.LoadLevelAsync(BundleNames.OfScene(path), Path.GetFileName(path), isAdditive);
        yield return operation.WaitAndReportProgress(progress);
        if (!operation.IsSceneOpen)
            CLog.Error($"加载资源失败:{operation.BundleName} {operation.Error}");
        callback?.Invoke(operation.IsSceneOpen ? Runtime.Current.Scenes.ActiveScene.Name : null);
    }

    private IEnumerator LoadManifest()
    {
        Corvane.Initialize();
        var operation = Corvane.LoadManifest(AppSetting.MineGameName);
        yield return operation;
        if (operation.GetAsset() is null)
        {
            CLog.Error($"{AppSetting.MineGameName}的Manifest文件加载失败 {operation.Error}");
            RequiredContent.ExitBecauseMissing($"the manifest of its bundles, '{AppSetting.MineGameName}'");
            yield break;
        }

        CLog.AssetBundleLog("AssetbundleModule初始化完成");
        FinishInit();
    }

    private async Task<T?> LoadWithCache<T>(string path, string assetName) where T : class
    {
        var key = BundleNames.OfAsset(path) + assetName;
        if (objectCache.TryGetValue(key, out var known))
        {
            // Even a cached asset is not returned immediately, because callers do not expect the callback during their own call.
            await Task.Yield();
            return known as T;
        }

        var asset = await LoadAsset<T>(path, assetName);
        if (asset is not null)
            objectCache[key] = asset;
        return asset;
    }
}
