namespace Ferrox;

/// <summary>The package loader family, in which every asset has a location of its own; it is in use while <see cref="AppSetting.UseNewRes"/> is set.</summary>
public sealed class YOResourcesModule : FerroxModule
{
    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown() { }

    /// <summary>None, and one log line, before the module is initialised.</summary>
    public AssetHandle? LoadAssetSync<T>(string location) where T : class
    {
        if (IsInitialized)
            return new AssetHandle { AssetObject = MainAsset<T>(Bundle.Open(BundleOf(location))) };
        CLog.Error("not Initialize");
        return null;
    }

    /// <summary>The callback gets the returned handle on a later frame.</summary>
    public AssetHandle LoadPrefab(string path, Action<AssetHandle>? callback, object[]? args = null)
    {
        var handle = new AssetHandle { Args = args };
        Bundle.OpenAsync(BundleOf(path + ".prefab")).Then(bundle =>
        {
            handle.AssetObject = MainAsset<SceneObject>(bundle);
            callback?.Invoke(handle);
        });
        return handle;
    }

    public Task<AssetHandle> LoadPrefabAsync(string path)
    {
        var loaded = new TaskCompletionSource<AssetHandle>();
        LoadPrefab(path, loaded.SetResult);
        return loaded.Task;
    }

    public void UnloadUnusedAssets() => Bundle.ReleaseUnusedAssets();

    private static string BundleOf(string location) => location.ToLowerInvariant() + AppSetting.ExtName;

    private static T? MainAsset<T>(Bundle? bundle) where T : class => bundle is { AssetNames: [var main, ..] } ? bundle.Load<T>(main) : null;
}
