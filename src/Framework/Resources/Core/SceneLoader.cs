using System.Collections;
using AssetBundles;

namespace Ferrox.Resources;

/// <summary>Loads a scene. Each request loads it again.</summary>
internal sealed class SceneLoader(ResourcesModule module, string bundleName) : ResLoader(module, bundleName)
{
    private ResourcesModule.LoadProgressHandler? progressHandlers;

    public string SceneName { get; set; } = "";

    /// <summary>Whether the scene is added to the open ones, or replaces them. The latest request decides this.</summary>
    public bool IsAdditive { get; set; }

    public void AddProgressHandler(ResourcesModule.LoadProgressHandler? handler) => progressHandlers += handler;

    internal override void Start(bool immediate)
    {
        base.Start(immediate);
        State = LoadState.State_Loading;
        Module.EnqueueWaitingLoader(this);
    }

    internal override void LoadBundle() => Corvane.Instance.StartRoutine(LoadFromPackage());

    private protected override void Finish(LoadState state)
    {
        progressHandlers = null;
        base.Finish(state);
    }

    private IEnumerator LoadFromPackage()
    {
        var operation = Corvane.LoadLevelAsync(BundleName, SceneName, IsAdditive);
        yield return operation.WaitAndReportProgress(share => CallHandlers(progressHandlers, handler => handler(share)));
        if (operation.IsSceneOpen)
            Finish(LoadState.State_Complete);
        else
            Fail(operation.Error);
    }
}
