namespace AssetBundles;

/// <summary>What somebody wants of a bundle, to be waited for; it goes on once the bundle is there, with all that it needs and that can be opened.</summary>
public abstract class AssetBundleLoadOperation : IOperation
{
    private bool isBegun;
    private bool isEnded;

    protected AssetBundleLoadOperation(string bundleName) => BundleName = bundleName;

    /// <summary>The bundle that is really loaded, which may be a variant of the one that was asked for.</summary>
    public string BundleName { get; }

    /// <summary>Why nothing came.</summary>
    public string Error { get; private set; } = "";

    /// <summary>The same for the log, which whoever waits for the operation tells; empty when it knows already that this bundle is missing.</summary>
    public string News { get; private set; } = "";

    public bool IsDone => isEnded || (isBegun && IsFinished);

    /// <summary>From 0 to 1.</summary>
    public abstract float Progress { get; }

    /// <summary>Asked only after <see cref="Begin"/>.</summary>
    protected abstract bool IsFinished { get; }

    /// <summary>Nothing comes any more, and nobody is to blame.</summary>
    internal void End() => isEnded = true;

    /// <summary>False once the bundle is there, or never will be.</summary>
    internal bool WaitsForBundle()
    {
        var bundle = Corvane.GetLoadedAssetBundle(BundleName, out var error);
        if (error.Length > 0)
            Fail(error, isNews: Bundle.GoWithout(BundleName));
        else if (bundle is not null)
        {
            isBegun = true;
            Corvane.TellMissingNeeds(BundleName);
            Begin(bundle);
        }

        return !isBegun && !isEnded;
    }

    protected abstract void Begin(LoadedAssetBundle bundle);

    /// <summary>Reads an asset in the background.</summary>
    protected Operation<T> Read<T>(LoadedAssetBundle bundle, string assetName) where T : class
    {
        var reading = bundle.AssetBundle.LoadAsync<T>(assetName);
        reading.Then(asset =>
        {
            if (asset is null)
                CloseDamaged();
        });
        return reading;
    }

    /// <summary>For a bundle that turns out to be damaged, which the engine tells the log: the next load reads its file anew.</summary>
    protected void CloseDamaged()
    {
        Corvane.UnloadAssetBundle(BundleName);
        Corvane.ForceUnloadAssetBundle(BundleName);
    }

    protected void Fail(string error, bool isNews = true)
    {
        Error = error;
        News = isNews ? error : "";
        isEnded = true;
        Corvane.UnloadAssetBundle(BundleName);
    }
}
