namespace Proj_pavik;

/// <content>What a load can be made of; each call adds its steps to the end of the list.</content>
public abstract partial class LoaderBase
{
    private const int SecondsUntilUnload = 2;

    // The bundles of the loading windows stay.
    private static readonly string[] LaterWindows = ["ui/mainmenu/normalloadingui.prefab"];
    private static readonly string[] FirstWindows = [.. LaterWindows, "ui/mainmenu/entergameui.prefab"];

    /// <param name="name">Stands in the log if the load waits for it too long.</param>
    /// <param name="begin">Gets what it calls once the step is done, whatever came of it.</param>
    protected void Add(string name, Action<Action> begin) => steps.Add(new LoadStep(name, begin, Report));

    /// <summary>A step that is done when it has run.</summary>
    protected void Add(string name, Action work) => Add(name, done =>
    {
        work();
        done();
    });

    /// <summary>Steps that leave a frame each to others.</summary>
    protected void AddFrames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Add("a frame", static () => { });
            RestFrames(1);
        }
    }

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

    protected void AddWindow<T>() where T : BaseUI, new()
    {
        Add($"the window '{typeof(T).Name}'", static () => FerroxEntry.GetModule<UIModule>().Show<T>());
        RestFrames(1);
    }

    /// <summary>Lets go of all that the old scene held.</summary>
    protected void ReleaseSceneResources()
    {
        Add("the last battle's services and pools", static () =>
        {
            StageSingleControl.Instance.ReleaseAll();
            NewObjectPoolMgr.Instance.ClearAllPool();
        });
        RestFrames(2);
        AddFrames(4);
        Add("the old templates", static () =>
        {
            FreeMemory();
            AssetLoader.Instance.UnLoadAll();
        });
        Add("the old textures", static () => TextureLoader.Instance.UnLoadAll());
        RestFrames(1);
        Add("the old bundles", static () =>
        {
            AssetBundles.Utility.AssetUnloadinterval = SecondsUntilUnload;
            FerroxEntry.GetModule<ResourcesModule>().UnloadAllAssetBundle(LoadingControl.IsFirstLoading ? FirstWindows : LaterWindows);
        });
        RestFrames(2);
        AddFrames(11);
        Add("the old memory", static () =>
        {
            FreeMemory();
            Utils_Log.Log("资源清理完成");
        });
        RestFrames(1);
    }

    /// <summary>Lets so many frames pass before the next step begins.</summary>
    protected void RestFrames(int count) => steps[^1].RestFrames += count;

    /// <summary>Lets so many real seconds pass before the next step begins.</summary>
    protected void RestSeconds(float seconds) => steps[^1].RestSeconds += seconds;

    // Assets that nothing refers to any more go with the rest.
    protected static void FreeMemory() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
}
