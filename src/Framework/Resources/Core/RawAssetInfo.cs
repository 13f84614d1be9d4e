namespace Ferrox.Resources;

/// <summary>The place where a file is stored that is not a bundle, such as a sound that the platform plays.</summary>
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

    /// <summary>The full path of the file; empty for a file that is not in the list.</summary>
    public string LocalPath { get; }

    public string RemoteURL { get; }

    public int Version { get; }

    public bool IsInAPP { get; }

    public override string ToString() => $"CreateRawAssetInfo:AssetName=[{AssetName}] LocalPath=[{LocalPath}] RemoteURL=[{RemoteURL}] Version=[{Version}]";
}
