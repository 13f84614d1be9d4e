namespace AssetBundles;

/// <summary>Facts about bundles as a whole.</summary>
public static class Utility
{
    /// <summary>The folder of the running platform in every path to bundles.</summary>
    public static string GetPlatformName() => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "OSX" : "Linux";
}
