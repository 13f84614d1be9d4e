using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>Methods that add steps to the end of a load's list, such as loading an atlas or opening a window.</content>
public abstract partial class LoaderBase
{
    private const int BundleUnloadDelaySeconds = 2;

    // These bundles aren't unloaded, because the loading window is still open and needs them.
    private static readonly string[] KeptBundleNames = ["ui/mainmenu/normalloadingui.prefab"];

    /// <param name="name">The name of the step for the log, if the load waits for it too long.</param>
    /// <param name="begin">Starts the step. It has to call the action that it gets when the step has ended, even if it has failed.</param>
    protected void AddStep(string name, Action<Action> begin) => steps.Add(new LoadStep(name, begin, OnStepFinished));

    /// <summary>Adds a step that is finished as soon as its code has run.</summary>
    protected void AddStep(string name, Action work) => AddStep(name, done =>
    {
        work();
        done();
    });

    protected void AddAtlasStep(string name)
        => AddStep($"the atlas '{name}'", done => FerroxEntry.GetModule<AssetbundleModule>().SynLoadSpriteAtlas(name.ToLowerInvariant(), _ => done()));

    /// <summary>Loads the template at that path below "Prefabs/" into the cache of <see cref="AssetLoader"/>.</summary>
    protected void AddTemplateStep(string path) => AddStep($"the template '{path}'", done => AssetLoader.Instance.AsyncAddPrefabToDic(path, done));

    protected void AddTemplateSteps(string folder, IEnumerable<string> names)
    {
        foreach (var name in names)
            AddTemplateStep(folder + name);
    }

    protected void AddPreloadAssetSteps() => AddTemplateSteps("", PreloadAssetsDictionary.GetParamList().Select(static row => row.path));

    /// <summary>Creates a number of copies of an effect in its pool.</summary>
    protected void AddEffectStep(string path, int count)
        => AddStep($"the effect '{path}'", done => NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(path, count, done));

    /// <summary>Adds a step that opens a window. It is finished when the window and its drawings are shown, or can't be shown.</summary>
    protected void AddOpenWindowStep(string name, Func<UIModule, BaseUI?> open) => AddStep(name, done =>
    {
        var window = open(FerroxEntry.GetModule<UIModule>());
        CallWhen(() => window is null or { m_isDispose: true } || (window.isInstance && HasLoadedDrawings(window.gameObject)), done);
    });

    protected void AddOpenWindowStep<T>() where T : BaseUI, new() => AddOpenWindowStep($"the window '{typeof(T).Name}'", static windows => windows.Show<T>());

    /// <summary>Lets the steps that are added later begin only when all steps so far are finished.</summary>
    protected void AddBarrier() => steps[^1].IsBarrier = true;

    /// <summary>Adds steps that release everything that the old scene has loaded. In the first load of the game there is nothing to release.</summary>
    protected void ReleaseSceneResources()
    {
        AssetBundles.Utility.AssetUnloadinterval = BundleUnloadDelaySeconds;
        if (LoadingControl.IsFirstLoading)
            return;
        AddOpenWindowStep<NormalLoadingUI>();
        AddStep("the last battle's services and pools", static done =>
        {
            StageSingleControl.Instance.ReleaseAll();
            NewObjectPoolMgr.Instance.ClearAllPool();
            // The objects are destroyed at the end of the frame; only then can their assets be released.
            var frame = Time.FrameNumber;
            CallWhen(() => Time.FrameNumber > frame, done);
        });
        AddBarrier();
        AddStep("the old templates", static () => AssetLoader.Instance.UnLoadAll());
        AddStep("the old textures", static () => TextureLoader.Instance.UnLoadAll());
        AddStep("the old bundles", static () =>
        {
            FerroxEntry.GetModule<ResourcesModule>().UnloadAllAssetBundle(KeptBundleNames);
            Utils_Log.Log("资源清理完成");
        });
    }

    private static bool HasLoadedDrawings(SceneObject window)
        => window.GetComponentsInChildren<LargeDrawing>().All(static drawing => drawing.IsReady)
            && window.GetComponentsInChildren<OwnPlanetView>().All(static planet => planet.IsReady);

    private static void CallWhen(Func<bool> condition, Action call)
    {
        UpdateManager.Instance.StartRoutine(Await());

        IEnumerator Await()
        {
            while (!condition())
                yield return null;
            call();
        }
    }
}
