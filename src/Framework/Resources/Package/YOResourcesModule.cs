namespace Ferrox;

/// <summary>The package loader, in which every asset has its own location. It is in use while <see cref="AppSetting.UseNewRes"/> is set.</summary>
public sealed class YOResourcesModule : FerroxModule
{
    private const string PackageName = "DefaultPackage";

    private float nextUnloadTime = float.MaxValue;

    /// <summary>Called with the progress of a load, from 0 to 1.</summary>
    public delegate void LoadProgressHandler(float progress);

    public PackagePlayMode playMode { get; private set; }

    public AssetPackage package { get; } = new(PackageName);

    /// <summary>Returns the address of this game's content server.</summary>
    public static string GetHostServerURL(TeamType team)
    {
        var domain = SDKToolManager.Instance.GetGameNewCDNDomainByTeam(team);
        var address = $"{domain}/{AppInfoManager.Instance.GetPackageName()}/{AppInfoManager.Instance.GetInstallVersion()}";
        CLog.Log("GetHostServerURL==" + address);
        return address;
    }

    /// <summary>Opens the package. If this fails, the game still starts, but every load fails.</summary>
    /// <param name="args">The <see cref="PackagePlayMode"/>, and the <see cref="TeamType"/> whose content server is asked.</param>
    public override void Init(object[] args)
    {
        if (!IsInitialized)
            IsInitialized = TryOpenPackage((PackagePlayMode)args[0], (TeamType)args[1]);
        InitCallback?.Invoke();
    }

    public override void Start() { }

    /// <summary>Frees all released assets together, because this takes some time.</summary>
    public override void Update(float elapsed, float realElapsed)
    {
        if (Time.ScaledSeconds < nextUnloadTime)
            return;
        nextUnloadTime = float.MaxValue;
        UnloadUnusedAssets();
    }

    /// <summary>Does nothing, because the package stays open for the next game.</summary>
    public override void Shutdown() { }

    /// <summary>Loads an asset. The callback gets the returned handle in a later frame.</summary>
    public AssetHandle LoadAsset(string location, Action<AssetHandle>? callback, object[]? args = null)
        => Load<object>(location, callback, args);

    public void LoadAssetNoExtName(string location, Action<AssetHandle>? callback, object[]? args = null) => LoadAsset(location, callback, args);

    public AssetHandle LoadPrefab(string path, Action<AssetHandle>? callback, object[]? args = null) => LoadAsset(path + ".prefab", callback, args);

    public AssetHandle LoadSpriteAtlas(string name, Action<AssetHandle>? callback, object[]? args = null)
        => Load<object>(GetAtlasLocation(name), callback, args);

    /// <summary>Loads all assets in the bundle that contains this location.</summary>
    public AllAssetsHandle LoadAllAssets(string location, Action<AllAssetsHandle>? callback)
    {
        var handle = new AllAssetsHandle();
        LoadAllAssetsAndNotify();
        return handle;

        async void LoadAllAssetsAndNotify()
        {
            handle.Finish((await package.OpenAssetAsync(location))?.Bundle.LoadAll<object>() ?? []);
            callback?.Invoke(handle);
        }
    }

    /// <summary>Loads a scene, which replaces the open ones.</summary>
    public SceneHandle LoadScene(string name, Action<SceneHandle>? callback, int value = 0, LoadProgressHandler? progress = null, object[]? args = null)
    {
        var handle = new SceneHandle { CallerArgs = args };
        LoadSceneAndNotify();
        return handle;

        async void LoadSceneAndNotify()
        {
            var load = await package.OpenAssetAsync($"scene/{name}.strova") is { } asset ? Runtime.Current.Scenes.LoadAsync(asset.Name) : null;
            if (load is not null)
                await load;
            handle.Finish(load?.Scene);
            callback?.Invoke(handle);
        }
    }

    /// <summary>Loads an asset synchronously. Before the module is initialised, the result is null, and this is logged.</summary>
    public AssetHandle? LoadAssetSync<T>(string location) where T : class
    {
        if (!IsInitialized)
        {
            CLog.Error("not Initialize");
            return null;
        }

        var handle = new AssetHandle(ScheduleUnload);
        handle.Finish(package.OpenAsset(location) is { } asset ? asset.Bundle.Load<T>(asset.Name) : null);
        return handle;
    }

    public Task<AssetHandle> LoadAssetAsync<T>(string location) where T : class
    {
        var loaded = new TaskCompletionSource<AssetHandle>();
        Load<T>(location, loaded.SetResult, null);
        return loaded.Task;
    }

    public Task<AssetHandle> LoadPrefabAsync(string bundlePath, string? assetName = null)
        => LoadAssetAsync<SceneObject>(bundlePath + ".prefab");

    public Task<AssetHandle> LoadSpriteAtlasAsync(string name) => LoadAssetAsync<SpriteAtlas>(GetAtlasLocation(name));

    /// <summary>Loads a texture, by its path or by its name below "Textures/".</summary>
    public Task<AssetHandle> GetSpriteByTexture(string location)
        => LoadAssetAsync<Texture>(location.Contains("Textures/", StringComparison.Ordinal) ? location : $"Textures/{location}.png");

    /// <summary>Returns the name of the bundle with the asset at this location; empty if there is none.</summary>
    public string GetBundleName(string location) => package.GetBundleName(location);

    public void UnloadUnusedAssets() => Bundle.ReleaseUnusedAssets();

    private static string GetAtlasLocation(string name) => $"{AppSetting.UIAtlasDir}{name}.spriteatlas";

    private void ScheduleUnload() => nextUnloadTime = Math.Min(nextUnloadTime, Time.ScaledSeconds + AssetBundles.Utility.AssetUnloadinterval);

    private bool TryOpenPackage(PackagePlayMode mode, TeamType team)
    {
        playMode = mode;
        var builtInFolder = $"{AppSetting.StreamingAssetsFolder}/{AppSetting.PlatformName}/ResPackage/{PackageName}";
        try
        {
            switch (mode)
            {
                case PackagePlayMode.Simulated:
                    package.InitializeFromBundleFolder(AppSetting.StreamingAssetsPath);
                    break;
                case PackagePlayMode.Offline:
                    package.Initialize(new PackageSources { BuiltInFolder = builtInFolder });
                    break;
                case PackagePlayMode.Host:
                    package.Initialize(new PackageSources
                    {
                        BuiltInFolder = builtInFolder,
                        QueryServices = new GameQueryServices(package),
                        DeliveryQueryServices = new DefaultDeliveryQueryServices(),
                        RemoteServices = new RemoteServices(GetHostServerURL(team), GetHostServerURL(team)),
                    });
                    break;
                default:
                    throw new ArgumentException($"There is no play mode {mode}.");
            }

            CLog.Log($"资源包初始化成功：{PackageName} {package.PackageVersion}");
            return true;
        }
        catch (Exception failure)
        {
            CLog.Log("资源包初始化失败：" + failure.Message);
            return false;
        }
    }

    private AssetHandle Load<T>(string location, Action<AssetHandle>? callback, object[]? args) where T : class
    {
        var handle = new AssetHandle(ScheduleUnload) { CallerArgs = args };
        LoadAssetAndNotify();
        return handle;

        // async void instead of a task, so that an exception from the callback reaches the log.
        async void LoadAssetAndNotify()
        {
            handle.Finish(await package.OpenAssetAsync(location) is { } asset ? await asset.Bundle.LoadAsync<T>(asset.Name) : null);
            callback?.Invoke(handle);
        }
    }

    /// <summary>The addresses of the package's files on the content server.</summary>
    public sealed class RemoteServices(string mainServer, string fallbackServer)
    {
        public string GetRemoteMainURL(string fileName) => $"{mainServer}/{fileName}";

        public string GetRemoteFallbackURL(string fileName) => $"{fallbackServer}/{fileName}";
    }
}
