namespace AssetBundles;

/// <summary>Loads a bundle itself, together with its first asset.</summary>
public sealed class AssetBundleLoadOperationFull : AssetBundleLoadOperation
{
    private LoadedAssetBundle? bundle;
    private Operation<object>? assetOperation;

    internal AssetBundleLoadOperationFull(string bundleName) : base(bundleName) { }

    public override float Progress => Corvane.GetBundleLoadProgress(BundleName);

    protected override bool IsFinished => assetOperation is null or { IsDone: true };

    /// <summary>Returns the bundle; null until the operation is done, and after a failure.</summary>
    public LoadedAssetBundle? GetAssetBundle() => IsDone && assetOperation is null or { Result: not null } ? bundle : null;

    protected override void StartLoading(LoadedAssetBundle loaded)
    {
        bundle = loaded;
        if (loaded.AssetBundle.AssetNames is [var main, ..])
            assetOperation = LoadAsset<object>(loaded, main);
    }
}
