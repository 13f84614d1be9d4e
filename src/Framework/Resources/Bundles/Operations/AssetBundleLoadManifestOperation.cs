namespace AssetBundles;

/// <summary>Loads the manifest, the list of which bundles need which others. All later loads use it.</summary>
public sealed class AssetBundleLoadManifestOperation : AssetBundleLoadAssetOperationFull<BundleManifest>
{
    internal AssetBundleLoadManifestOperation(string bundleName) : base(bundleName, BundleManifest.AssetName) { }

    protected override void Finish(BundleManifest? manifest) => Corvane.AssetBundleManifestObject = manifest;
}
