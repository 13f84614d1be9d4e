namespace AssetBundles;

/// <summary>A load from a bundle. It begins when the bundle and those that it needs are open, but does not wait for missing ones.</summary>
public abstract class AssetBundleLoadOperation : IOperation
{
    private bool hasStarted;
    private bool hasEnded;

    protected AssetBundleLoadOperation(string bundleName) => BundleName = bundleName;

    /// <summary>The bundle that is loaded. It may be a variant of the one that was requested.</summary>
    public string BundleName { get; }

    /// <summary>The reason why the load has failed.</summary>
    public string Error { get; private set; } = "";

    /// <summary>The error that the caller should log; empty if the log already says that this bundle is missing.</summary>
    public string UnloggedError { get; private set; } = "";

    public bool IsDone => hasEnded || (hasStarted && IsFinished);

    /// <summary>The progress of the load, from 0 to 1.</summary>
    public abstract float Progress { get; }

    /// <summary>Whether the load has finished. This is only used after <see cref="StartLoading"/>.</summary>
    protected abstract bool IsFinished { get; }

    /// <summary>Ends the operation without a result and without an error.</summary>
    internal void EndWithoutResult() => hasEnded = true;

    /// <summary>Whether the bundle is still loading. Begins the operation when the bundle is open.</summary>
    internal bool StartOrContinueWaiting()
    {
        var bundle = Corvane.GetLoadedAssetBundle(BundleName, out var error);
        if (error.Length > 0)
            Fail(error, isNews: Bundle.MarkAsMissing(BundleName));
        else if (bundle is not null)
        {
            hasStarted = true;
            Corvane.LogMissingDependencies(BundleName);
            StartLoading(bundle);
        }

        return !hasStarted && !hasEnded;
    }

    protected abstract void StartLoading(LoadedAssetBundle bundle);

    /// <summary>Reads an asset in the background.</summary>
    protected Operation<T> LoadAsset<T>(LoadedAssetBundle bundle, string assetName) where T : class
    {
        var reading = bundle.AssetBundle.LoadAsync<T>(assetName);
        reading.Then(asset =>
        {
            if (asset is null)
                CloseCorruptBundle();
        });
        return reading;
    }

    /// <summary>Closes a damaged bundle, so that the next load reads its file again. The engine has already logged the damage.</summary>
    protected void CloseCorruptBundle()
    {
        Corvane.UnloadAssetBundle(BundleName);
        Corvane.ForceUnloadAssetBundle(BundleName);
    }

    protected void Fail(string error, bool isNews = true)
    {
        Error = error;
        UnloggedError = isNews ? error : "";
        hasEnded = true;
        Corvane.UnloadAssetBundle(BundleName);
    }
}
