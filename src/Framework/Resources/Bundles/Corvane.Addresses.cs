namespace AssetBundles;

/// <content>A base address for tools that fetch bundles themselves; loads go by the bundle list.</content>
public sealed partial class Corvane
{
    private const string ServerAsset = "AssetBundleServerURL";

    public static string BaseDownloadingURL { get; set; } = "";

    /// <param name="url">With a slash at the end.</param>
    public static void SetSourceAssetBundleURL(string url) => BaseDownloadingURL = $"{url}{AppSetting.PlatformName}/";

    /// <param name="relativePath">In what ships with the game, with a slash before it.</param>
    public static void SetSourceAssetBundleDirectory(string relativePath) => BaseDownloadingURL = "file://" + AppSetting.StreamingAssetsFolder + relativePath;

    /// <summary>Takes the address of the developers' own server from the packed assets.</summary>
    public static void SetDevelopmentAssetBundleServer()
    {
        if (PackedAssets.Load<TextAsset>(ServerAsset)?.Text.Trim() is { Length: > 0 } url)
            SetSourceAssetBundleURL(url);
        else
            Log.Error("Development Server URL could not be found.");
    }
}
