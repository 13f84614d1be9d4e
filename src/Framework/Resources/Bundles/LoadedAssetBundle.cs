namespace AssetBundles;

/// <summary>One open bundle and the count of those who use it.</summary>
public sealed class LoadedAssetBundle
{
    internal LoadedAssetBundle(string name, Bundle bundle, int referencedCount)
    {
        Name = name;
        AssetBundle = bundle;
        ReferencedCount = referencedCount;
    }

    public string Name { get; }

    public Bundle AssetBundle { get; }

    public int ReferencedCount { get; internal set; }

    /// <summary>In real seconds since the start.</summary>
    public float SpawnTime { get; } = Time.RealNow;

    /// <summary>When it is closed if nobody uses it until then, in scaled seconds.</summary>
    internal float CloseTime { get; set; }
}
