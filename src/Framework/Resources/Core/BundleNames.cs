namespace Ferrox.Resources;

/// <summary>Finds the name of the bundle for a path. Upper and lower case make no difference.</summary>
internal static class BundleNames
{
    /// <param name="path">The path of the asset, with the file's ending.</param>
    public static string OfAsset(string path) => path.ToLowerInvariant() + AppSetting.ExtName;

    /// <param name="path">The path below the folder of the scenes, without an ending.</param>
    public static string OfScene(string path) => OfAsset($"scene/{path}.strova");
}
