namespace Ferrox.Resources;

/// <summary>The place where a bundle is stored, and how it is stored.</summary>
public sealed class BundleAssetInfo
{
    /// <summary>Creates the record of a bundle that is not in the bundle list.</summary>
    public BundleAssetInfo(string bundleName) => BundleName = bundleName;

    public BundleAssetInfo(
        string bundleName, string localPath, string remoteURL, int version, bool isEncrypAB, string obfuscatorName, string? randomSeed, bool isInApp)
    {
        BundleName = bundleName;
        ObfuscatorName = obfuscatorName;
        LocalPath = localPath;
        RemoteURL = remoteURL;
        Version = version;
        IsEncrypAB = isEncrypAB;
        this.randomSeed = randomSeed;
        this.isInApp = isInApp;
        CLog.Log(LogTAG.AssetBundlesDetailed, this);
    }

    public string BundleName { get; }

    /// <summary>The name of the stored file; null for a bundle that is not in the list.</summary>
    public string? ObfuscatorName { get; }

    /// <summary>The full path of the stored file; empty for a bundle that is not in the list.</summary>
    public string LocalPath { get; } = "";

    public string RemoteURL { get; } = "";

    public int Version { get; }

    public bool IsEncrypAB { get; }

    /// <summary>The key of enciphered bundles; null or empty means the usual key.</summary>
    public string? randomSeed { get; }

    /// <summary>Whether the file ships with the application.</summary>
    public bool isInApp { get; } = true;

    public override string ToString()
        => $"CreateBundleAssetInfo:BundleName=[{BundleName}] LocalPath=[{LocalPath}] RemoteURL=[{RemoteURL}] Version=[{Version}]  IsEncrypAB=[{IsEncrypAB}] "
            + $"obfuscatorName[{ObfuscatorName}] randomSeed[{new RedactedText(randomSeed)}] isInApp[{isInApp}]";
}
