namespace AssetBundles;

/// <summary>Loads one asset from a bundle.</summary>
public class AssetBundleLoadAssetOperationFull<T> : AssetBundleLoadOperation where T : class
{
    private readonly string assetName;
    private Operation<T>? assetOperation;

    internal AssetBundleLoadAssetOperationFull(string bundleName, string assetName) : base(bundleName) => this.assetName = assetName;

    public override float Progress => assetOperation?.Progress ?? 0;

    protected override bool IsFinished => assetOperation!.IsDone;

    /// <summary>Returns the asset; null until the operation is done, and after a failure.</summary>
    public T? GetAsset() => assetOperation?.Result;

    protected override void StartLoading(LoadedAssetBundle bundle)
    {
        if (!bundle.AssetBundle.HasAsset<T>(assetName))
        {
            Fail($"The bundle has no {typeof(T).Name} with this name.");
            return;
        }

        assetOperation = LoadAsset<T>(bundle, assetName);
        assetOperation.Then(OnAssetLoaded);
    }

    protected virtual void OnAssetLoaded(T? asset) { }
}
