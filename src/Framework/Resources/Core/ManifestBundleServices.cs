namespace Ferrox.Resources;

/// <summary>Finds bundles by a bundle list whose files are all in one folder.</summary>
public abstract class ManifestBundleServices : IBundleServices
{
    /// <summary>Whether there is no list, or it could not be read.</summary>
    public bool IsEmpty => Manifest is not { DicPatchInfo.Count: > 0 };

    protected PatchManifest? Manifest { get; set; }

    /// <summary>The folder with the listed files, with a slash at the end.</summary>
    protected abstract string Folder { get; }

    protected abstract bool AreBundlesInApp { get; }

    protected abstract bool AreRawAssetsInApp { get; }

    public bool CheckContentIntegrity(string name) => true;

    public BundleAssetInfo GetAssetBundleInfo(string name)
        => Find(name) is { } element
            ? new BundleAssetInfo(
                name, Folder + element.ObfuscatorName, "", element.Version, Manifest!.IsEncrypAB, element.ObfuscatorName, Manifest.RandomSeed, AreBundlesInApp)
            : new BundleAssetInfo(name);

    public RawAssetInfo GetRawAssetInfo(string name)
        => Find(name) is { } element
            ? new RawAssetInfo(name, Folder + element.ObfuscatorName, "", element.Version, AreRawAssetsInApp)
            : new RawAssetInfo(name);

    public abstract bool CheckHaveLocalAsset(string name);

    private PatchElement? Find(string name)
    {
        var element = Manifest?.TryGetValue(name);
        if (element is null)
            CLog.Warning("Not found element in patch manifest : " + name);
        return element;
    }
}
