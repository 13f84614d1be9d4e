using System.Collections;
using AssetBundles;

namespace Ferrox.Resources;

/// <summary>Loads a bundle of assets, and keeps it for later requests until it is released.</summary>
internal sealed class AssetResLoader(ResourcesModule module, string bundleName) : ResLoader(module, bundleName)
{
    private Routine? loadRoutine;
    private string loadedBundleName = "";

    /// <summary>The arguments of the latest request, which all waiting handlers get.</summary>
    public object[]? CallerArgs { get; set; }

    internal override void Start(bool immediate)
    {
        base.Start(immediate);
        // Other code may have closed the bundle, which is then loaded again.
        if (State == LoadState.State_Complete && BundleInfo?.MyAssetBundle is { IsUnloaded: false })
            Finish(State);
        else if (State != LoadState.State_Loading)
        {
            State = LoadState.State_Loading;
            if (!immediate)
                Module.EnqueueWaitingLoader(this);
        }
    }

    internal override void LoadBundle()
    {
        // An urgent request may have started this load before its turn in the queue.
        if (loadRoutine is not { IsDone: false })
            loadRoutine = Module.Behaviour.StartRoutine(LoadFromPackage());
    }

    /// <summary>Cancels the load. The waiting handlers are called with null.</summary>
    internal void Cancel()
    {
        if (HasCompletionHandlers || State == LoadState.State_Loading)
            Fail();
        BundleInfo = null;
    }

    private protected override void Finish(LoadState state)
    {
        BundleInfo?.SetCallerArgs(CallerArgs);
        base.Finish(state);
    }

    private IEnumerator LoadFromPackage()
    {
        var operation = Corvane.LoadAssetBundleAsync(BundleName);
        yield return operation;
        var bundle = operation.GetAssetBundle()?.AssetBundle;
        if (operation.UnloggedError.Length > 0)
            Log.Error("加载资源发生错误" + operation.UnloggedError);

        loadedBundleName = operation.BundleName;
        if (State == LoadState.State_Loading)
        {
            BundleInfo = new ResourcesInfo(BundleName, bundle) { isReady = true, onUnloaded = OnBundleUnloaded };
            Finish(bundle is null ? LoadState.State_Error : LoadState.State_Complete);
        }
        else if (bundle is not null)
            Corvane.UnloadAssetBundle(loadedBundleName);
    }

    private void OnBundleUnloaded(ResourcesInfo unloaded)
    {
        // If the record comes from an earlier load of this bundle, the bundle stays open, because the present load still needs it.
        if (unloaded != BundleInfo)
            return;
        BundleInfo = null;
        if (State == LoadState.State_Complete)
            Corvane.UnloadAssetBundle(loadedBundleName);
        State = LoadState.State_None;
    }
}
