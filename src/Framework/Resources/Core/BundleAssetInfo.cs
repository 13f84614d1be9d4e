namespace Ferrox.Resources;

/// <summary>Where one bundle is stored, and how.</summary>
public sealed class BundleAssetInfo
{
    /// <summary>For a bundle that the list lacks.</summary>
    public BundleAssetInfo(string bundleName) => BundleName = bundleName;

    public BundleAssetInfo(string bundleName, string localPath, string remoteURL, int version, bool isEncrypAB, string obfuscatorName, string? randomSeed, bool isInApp)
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

    /// <summary>The stored file's own name; none for a bundle that the list lacks.</summary>
    public string? ObfuscatorName { get; }

    /// <summary>The stored file's full path; empty for a bundle that the list lacks.</summary>
    public string LocalPath { get; } = "";

    public string RemoteURL { get; } = "";

    public int Version { get; }

    public bool IsEncrypAB { get; }

    /// <summary>The key of enciphered bundles; none or empty stands for the usual one.</summary>
    public string? randomSeed { get; }

    /// <summary>The file ships inside the application.</summary>
    public bool isInApp { get; } = true;

    public override string ToString()
        => $"CreateBundleAssetInfo:BundleName=[{BundleName}] LocalPath=[{LocalPath}] RemoteURL=[{RemoteURL}] Version=[{Version}]  IsEncrypAB=[{IsEncrypAB}] "
            + $"obfuscatorName[{ObfuscatorName}] randomSeed[{new PrivateText(randomSeed)}] isInApp[{isInApp}]";
}
