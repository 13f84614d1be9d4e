namespace AssetBundles;

/// <summary>Settings for all bundles.</summary>
public static class Utility
{
    /// <summary>How many seconds a bundle without users stays open, in case it is needed again.</summary>
    public static int AssetUnloadinterval
    {
        get => PerGame<Patience>.Instance.Seconds;
        set => PerGame<Patience>.Instance.Seconds = value;
    }

    /// <summary>Returns the name of the platform, which is a folder in the path of every bundle.</summary>
    public static string GetPlatformName() => DeviceFacts.SystemName;

    private sealed class Patience
    {
        public int Seconds = 60;
    }
}
