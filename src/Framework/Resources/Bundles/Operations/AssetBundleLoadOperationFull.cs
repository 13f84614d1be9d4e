namespace AssetBundles;

/// <summary>Loads a bundle itself, together with its first asset.</summary>
public sealed class AssetBundleLoadOperationFull : AssetBundleLoadOperation
{
    private LoadedAssetBundle? bundle;
    private Operation<object>? reading;

    internal AssetBundleLoadOperationFull(string bundleName) : base(bundleName) { }

    public override float Progress => Corvane.GetProgress(BundleName);

    protected override bool IsFinished => reading is null or { IsDone: true };

    /// <summary>Returns the bundle; null until the operation is done, and after a failure.</summary>
    public LoadedAssetBundle? GetAssetBundle() => IsDone && reading is null or { Result: not null } ? bundle : null;

    protected override void Begin(LoadedAssetBundle loaded)
    {
        bundle = loaded;
        if (loaded.AssetBundle.AssetNames is [var main, ..])
            reading = Read<object>(loaded, main);
    }
}
