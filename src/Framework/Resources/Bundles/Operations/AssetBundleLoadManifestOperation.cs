namespace AssetBundles;

/// <summary>Reads what the bundles need of each other, for all loads that follow.</summary>
public sealed class AssetBundleLoadManifestOperation : AssetBundleLoadAssetOperationFull<BundleManifest>
{
    internal AssetBundleLoadManifestOperation(string bundleName) : base(bundleName, BundleManifest.AssetName) { }

    protected override void Finish(BundleManifest? manifest) => Corvane.AssetBundleManifestObject = manifest;
}
