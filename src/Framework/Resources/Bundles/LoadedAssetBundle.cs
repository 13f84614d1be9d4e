namespace AssetBundles;

/// <summary>An open bundle, and the number of its users.</summary>
public sealed class LoadedAssetBundle
{
    internal LoadedAssetBundle(string name, Bundle bundle, int referencedCount)
    {
        Name = name;
        AssetBundle = bundle;
        ReferenceCount = referencedCount;
    }

    public string Name { get; }

    public Bundle AssetBundle { get; }

    public int ReferenceCount { get; internal set; }

    /// <summary>When the bundle was opened, in real seconds since the start.</summary>
    public float SpawnTime { get; } = Time.RealSeconds;

    /// <summary>The time in scaled seconds at which the bundle is closed, if it has no users until then.</summary>
    internal float CloseTime { get; set; }
}
