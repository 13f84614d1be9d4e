using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>What a load can be made of; each call adds its steps to the end of the list.</content>
public abstract partial class LoaderBase
{
    private const int SecondsUntilUnload = 2;

    // The loading window stays.
    private static readonly string[] KeptBundles = ["ui/mainmenu/normalloadingui.prefab"];

    /// <param name="name">Stands in the log if the load waits for it too long.</param>
    /// <param name="begin">Gets what it calls once the step is done, whatever came of it.</param>
    protected void Add(string name, Action<Action> begin) => steps.Add(new LoadStep(name, begin, Report));

    /// <summary>A step that is done when it has run.</summary>
    protected void Add(string name, Action work) => Add(name, done =>
    {
        work();
        done();
    });

    protected void AddAtlas(string name)
        => Add($"the atlas '{name}'", done => FerroxEntry.GetModule<AssetbundleModule>().SynLoadSpriteAtlas(name.ToLowerInvariant(), _ => done()));

    /// <summary>Keeps the template at that path below "Prefabs/" ready, for <see cref="AssetLoader"/> and the pools.</summary>
    protected void AddTemplate(string path) => Add($"the template '{path}'", done => AssetLoader.Instance.AsyncAddPrefabToDic(path, done));

    protected void AddTemplates(string folder, IEnumerable<string> names)
    {
        foreach (var name in names)
            AddTemplate(folder + name);
    }

    protected void AddPreloadAssets() => AddTemplates("", PreloadAssetsDictionary.GetParamList().Select(static row => row.path));

    /// <summary>Keeps so many copies of an effect ready in its pool.</summary>
    protected void AddEffects(string path, int count)
        => Add($"the effect '{path}'", done => NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(path, count, done));

    /// <summary>Done when the window stands with its drawings, or is known never to.</summary>
    protected void AddWindow(string name, Func<UIModule, BaseUI?> open) => Add(name, done =>
    {
        var window = open(FerroxEntry.GetModule<UIModule>());
        CallOnce(() => window is null or { m_isDispose: true } || (window.isInstance && HasPictures(window.gameObject)), done);
    });

    protected void AddWindow<T>() where T : BaseUI, new() => AddWindow($"the window '{typeof(T).Name}'", static windows => windows.Show<T>());

    /// <summary>The next step begins only when all so far are done.</summary>
    protected void AwaitAll() => steps[^1].EndsPart = true;

    /// <summary>Lets go of all that the old scene held; the first load of all finds none.</summary>
    protected void ReleaseSceneResources()
    {
        AssetBundles.Utility.AssetUnloadinterval = SecondsUntilUnload;
        if (LoadingControl.IsFirstLoading)
            return;
        AddWindow<NormalLoadingUI>();
        Add("the last battle's services and pools", static done =>
        {
            StageSingleControl.Instance.ReleaseAll();
            NewObjectPoolMgr.Instance.ClearAllPool();
            // The end of the frame destroys them; only then is free what they held.
            var frame = Time.Frame;
            CallOnce(() => Time.Frame > frame, done);
        });
        AwaitAll();
        Add("the old templates", static () => AssetLoader.Instance.UnLoadAll());
        Add("the old textures", static () => TextureLoader.Instance.UnLoadAll());
        Add("the old bundles", static () =>
        {
            FerroxEntry.GetModule<ResourcesModule>().UnloadAllAssetBundle(KeptBundles);
            Utils_Log.Log("资源清理完成");
        });
    }

    private static bool HasPictures(SceneObject window)
        => window.GetComponentsInChildren<LargeDrawing>().All(static drawing => drawing.IsReady) && window.GetComponentsInChildren<OwnPlanet>().All(static planet => planet.IsReady);

    private static void CallOnce(Func<bool> condition, Action call)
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
