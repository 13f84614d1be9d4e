namespace AssetBundles;

/// <summary>Loads the manifest, the list of which bundles need which others, for all later loads.</summary>
public sealed class AssetBundleLoadManifestOperation : AssetBundleLoadAssetOperationFull<BundleManifest>
{
    internal AssetBundleLoadManifestOperation(string bundleName) : base(bundleName, BundleManifest.AssetName) { }

    protected override void OnAssetLoaded(BundleManifest? manifest) => Corvane.AssetBundleManifestObject = manifest;
}
