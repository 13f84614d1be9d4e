namespace Ferrox.Resources;

/// <summary>Where one file is stored that is no bundle, such as a sound that the platform plays.</summary>
public sealed class RawAssetInfo
{
    public RawAssetInfo(string assetName, string localPath = "", string remoteURL = "", int version = 0, bool isInApp = true)
    {
        AssetName = assetName;
        LocalPath = localPath;
        RemoteURL = remoteURL;
        Version = version;
        IsInAPP = isInApp;
        CLog.AssetBundleLog(this);
    }

    public string AssetName { get; }

    /// <summary>Its full path; empty for a file that the list lacks.</summary>
    public string LocalPath { get; }

    public string RemoteURL { get; }

    public int Version { get; }

    public bool IsInAPP { get; }

    public override string ToString() => $"CreateRawAssetInfo:AssetName=[{AssetName}] LocalPath=[{LocalPath}] RemoteURL=[{RemoteURL}] Version=[{Version}]";
}
