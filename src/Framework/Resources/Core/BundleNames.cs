namespace Ferrox.Resources;

/// <summary>How the bundles of paths are called, whatever the paths' case.</summary>
internal static class BundleNames
{
    /// <param name="path">With its ending.</param>
    public static string OfAsset(string path) => path.ToLowerInvariant() + AppSetting.ExtName;

    /// <param name="path">Below the folder of the scenes.</param>
    public static string OfScene(string path) => OfAsset($"scene/{path}.strova");
}
