namespace Ferrox;

/// <summary>The package loader family, in which every asset has a location of its own; it is in use while <see cref="AppSetting.UseNewRes"/> is set.</summary>
public sealed class YOResourcesModule : FerroxModule
{
    private const string PackageName = "DefaultPackage";

    private float freeTime = float.MaxValue;

    /// <summary>Takes a share from 0 to 1.</summary>
    public delegate void LoadProgressHandler(float progress);

    public PackagePlayMode playMode { get; private set; }

    public AssetPackage package { get; } = new(PackageName);

    /// <summary>The address of this game's content server.</summary>
    public static string GetHostServerURL(TeamType team)
    {
        var address = $"{SDKToolManager.Instance.GetGameNewCDNDomainByTeam(team)}/{AppInfoManager.Instance.GetPackageName()}/{AppInfoManager.Instance.GetInstallVersion()}";
        CLog.Log("GetHostServerURL==" + address);
        return address;
    }

    /// <summary>The start goes on without a package too; whatever is loaded then is missing.</summary>
    /// <param name="args">The <see cref="PackagePlayMode"/>, and the <see cref="TeamType"/> whose content server is asked.</param>
    public override void Init(object[] args)
    {
        if (!IsInitialized)
            IsInitialized = TryOpen((PackagePlayMode)args[0], (TeamType)args[1]);
        InitCallback?.Invoke();
    }

    public override void Start() { }

    /// <summary>Frees what was given back, all at once since it takes a while.</summary>
    public override void Update(float elapsed, float realElapsed)
    {
        if (Time.Now < freeTime)
            return;
        freeTime = float.MaxValue;
        UnloadUnusedAssets();
    }

    /// <summary>The package stays open.</summary>
    public override void Shutdown() { }

    /// <summary>The callback gets the returned handle on a later frame, as with all that follow.</summary>
    public AssetHandle LoadAsset(string location, Action<AssetHandle>? callback, object[]? args = null)
        => Load<object>(location, callback, args);

    public void LoadAssetNoExtName(string location, Action<AssetHandle>? callback, object[]? args = null) => LoadAsset(location, callback, args);

    public AssetHandle LoadPrefab(string path, Action<AssetHandle>? callback, object[]? args = null) => LoadAsset(path + ".prefab", callback, args);

    public AssetHandle LoadSpriteAtlas(string name, Action<AssetHandle>? callback, object[]? args = null) => Load<object>(AtlasLocation(name), callback, args);

    /// <summary>Everything in the bundle that holds the location.</summary>
    public AllAssetsHandle LoadAllAssets(string location, Action<AllAssetsHandle>? callback)
    {
        var handle = new AllAssetsHandle();
        Run();
        return handle;

        async void Run()
        {
            handle.Finish((await package.OpenAsync(location))?.Bundle.LoadAll<object>() ?? []);
            callback?.Invoke(handle);
        }
    }

    /// <summary>Replaces the open scenes.</summary>
    public SceneHandle LoadScene(string name, Action<SceneHandle>? callback, int value = 0, LoadProgressHandler? progress = null, object[]? args = null)
    {
        var handle = new SceneHandle { Args = args };
        Run();
        return handle;

        async void Run()
        {
            var load = await package.OpenAsync($"scene/{name}.strova") is { } asset ? Runtime.Current.Scenes.LoadAsync(asset.Name) : null;
            if (load is not null)
                await load;
            handle.Finish(load?.Scene);
            callback?.Invoke(handle);
        }
    }

    /// <summary>None, and one log line, before the module is initialised.</summary>
    public AssetHandle? LoadAssetSync<T>(string location) where T : class
    {
        if (!IsInitialized)
        {
            CLog.Error("not Initialize");
            return null;
        }

        var handle = new AssetHandle(FreeLater);
        handle.Finish(package.Open(location) is { } asset ? asset.Bundle.Load<T>(asset.Name) : null);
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

    public Task<AssetHandle> LoadSpriteAtlasAsync(string name) => LoadAssetAsync<SpriteAtlas>(AtlasLocation(name));

    /// <summary>The texture at that path, or of that name below "Textures/".</summary>
    public Task<AssetHandle> GetSpriteByTexture(string location)
        => LoadAssetAsync<Texture>(location.Contains("Textures/", StringComparison.Ordinal) ? location : $"Textures/{location}.png");

    /// <summary>The bundle that holds the location; empty when there is none.</summary>
    public string GetBundleName(string location) => package.GetBundleName(location);

    public void UnloadUnusedAssets() => Bundle.ReleaseUnusedAssets();

    private static string AtlasLocation(string name) => $"{AppSetting.UIAtlasDir}{name}.spriteatlas";

    private void FreeLater() => freeTime = Math.Min(freeTime, Time.Now + AssetBundles.Utility.AssetUnloadinterval);

    private bool TryOpen(PackagePlayMode mode, TeamType team)
    {
        playMode = mode;
        var builtInFolder = $"{AppSetting.StreamingAssetsFolder}/{AppSetting.PlatformName}/ResPackage/{PackageName}";
        try
        {
            switch (mode)
            {
                case PackagePlayMode.Simulated:
                    package.Simulate(AppSetting.StreamingAssetsPath);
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
        var handle = new AssetHandle(FreeLater) { Args = args };
        Run();
        return handle;

        // Not a task, so that what goes wrong in the callback comes to the log.
        async void Run()
        {
            handle.Finish(await package.OpenAsync(location) is { } asset ? await asset.Bundle.LoadAsync<T>(asset.Name) : null);
            callback?.Invoke(handle);
        }
    }

    /// <summary>Where the files of the package are on the content server.</summary>
    public sealed class RemoteServices(string mainServer, string fallbackServer)
    {
        public string GetRemoteMainURL(string fileName) => $"{mainServer}/{fileName}";

        public string GetRemoteFallbackURL(string fileName) => $"{fallbackServer}/{fileName}";
    }
}
