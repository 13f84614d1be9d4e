namespace Ferrox.Resources;

/// <summary>Finds the bundles in a pack that the platform delivers separately from the application.</summary>
public sealed class AssetPackBundleServices : ManifestBundleServices
{
    private const int InstalledPackKind = 1;

    private readonly int packKind;

    public AssetPackBundleServices(string bundleList, string packPath, int packKind)
    {
        Manifest = new PatchManifest(bundleList);
        Folder = packPath + "/";
        this.packKind = packKind;
    }

    protected override string Folder { get; }

    protected override bool AreBundlesInApp => packKind == InstalledPackKind;

    protected override bool AreRawAssetsInApp => false;

    /// <summary>Always true, because the platform delivers a pack as a whole.</summary>
    public override bool CheckHaveLocalAsset(string name) => true;
}
