namespace AssetBundles;

/// <summary>Facts about bundles as a whole.</summary>
public static class Utility
{
    /// <summary>How many seconds a bundle that nobody uses any more stays open for the next who asks.</summary>
    public static int AssetUnloadinterval
    {
        get => PerGame<Patience>.Instance.Seconds;
        set => PerGame<Patience>.Instance.Seconds = value;
    }

    /// <summary>The folder of the running platform in every path to bundles.</summary>
    public static string GetPlatformName() => DeviceFacts.SystemName;

    private sealed class Patience
    {
        public int Seconds = 60;
    }
}
