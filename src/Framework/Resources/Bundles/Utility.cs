namespace AssetBundles;

/// <summary>Settings for all bundles.</summary>
public static class Utility
{
    /// <summary>How many seconds a bundle without users stays open, in case it is needed again.</summary>
    public static int AssetUnloadinterval
    {
        get => PerGame<BundleUnloadDelay>.Instance.Seconds;
        set => PerGame<BundleUnloadDelay>.Instance.Seconds = value;
    }

    /// <summary>Returns the name of the platform, which is a folder in the path of every bundle.</summary>
    public static string GetPlatformName() => DeviceInfo.SystemName;

    private sealed class BundleUnloadDelay
    {
        public int Seconds = 60;
    }
}
