using AssetBundles;

namespace Pavik.Game.Tests;

/// <summary>Lets the game's loaders find bundles by their names in the run's folders, in tests that don't start the game.</summary>
internal sealed class TestBundleServices : IBundleServices
{
    public static void Install()
    {
        FerroxEntry.GetModule<ResourcesModule>().bundleServices ??= new TestBundleServices();
        Corvane.AssetBundleManifestObject ??= new BundleManifest();
    }

    public bool CheckContentIntegrity(string name) => true;

    public BundleAssetInfo GetAssetBundleInfo(string name) => new(name, name, "", 1, false, name, null, true);

    public RawAssetInfo GetRawAssetInfo(string name) => new(name, name);

    public bool CheckHaveLocalAsset(string name) => true;
}
