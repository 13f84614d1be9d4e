namespace AssetBundles;

/// <content>A base address for tools that download bundles themselves. The game finds its bundles by the bundle list instead.</content>
public sealed partial class Corvane
{
    private const string ServerUrlAssetName = "AssetBundleServerURL";

    public static string BaseDownloadingURL { get; set; } = "";

    /// <param name="url">The server's address, with a slash at the end.</param>
    public static void SetSourceAssetBundleURL(string url) => BaseDownloadingURL = $"{url}{AppSetting.PlatformName}/";

    /// <param name="relativePath">A folder inside the content that ships with the game. The path has to begin with a slash.</param>
    public static void SetSourceAssetBundleDirectory(string relativePath) => BaseDownloadingURL = "file://" + AppSetting.StreamingAssetsFolder + relativePath;

    /// <summary>Takes the address of the developers' own server from the packed assets.</summary>
    public static void SetDevelopmentAssetBundleServer()
    {
        if (PackedAssets.Load<TextAsset>(ServerUrlAssetName)?.Text.Trim() is { Length: > 0 } url)
            SetSourceAssetBundleURL(url);
        else
            Log.Error("Development Server URL could not be found.");
    }
}
