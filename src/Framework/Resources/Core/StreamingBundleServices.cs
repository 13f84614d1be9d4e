namespace Ferrox.Resources;

/// <summary>Finds the bundles that ship with the application.</summary>
public sealed class StreamingBundleServices : ManifestBundleServices
{
    protected override string Folder => AppSetting.ABStreamingAssetsPath;

    protected override bool AreBundlesInApp => true;

    protected override bool AreRawAssetsInApp => true;

    public void ReadStreamingPatchManifest(string text) => Manifest = new PatchManifest(text);

    public override bool CheckHaveLocalAsset(string name) => Manifest?.ContainsByBundleName(name) == true;
}
