using AssetBundles;

namespace Pavik.Game.Tests;

/// <summary>Lets the loaders find every bundle in the folders of the run by its name, without a game that has started.</summary>
internal sealed class TestServices : IBundleServices
{
    public static void Install()
    {
        FerroxEntry.GetModule<ResourcesModule>().bundleServices ??= new TestServices();
        Corvane.AssetBundleManifestObject ??= new BundleManifest();
    }

    public bool CheckContentIntegrity(string name) => true;

    public BundleAssetInfo GetAssetBundleInfo(string name) => new(name, name, "", 1, false, name, null, true);

    public RawAssetInfo GetRawAssetInfo(string name) => new(name, name);

    public bool CheckHaveLocalAsset(string name) => true;
}
