using System.Collections;

namespace Proj_pavik;

/// <summary>Takes away what the old scene held and brings what the new one needs, a little every frame; it begins when it is made.</summary>
public abstract class LoaderBase
{
    /// <summary>How often <see cref="ReleaseSceneResources"/> reports.</summary>
    protected const int ReleaseSteps = 20;

    private const int Full = 100;
    private const int MostUncounted = 999;
    private const int SecondsUntilUnload = 2;

    // The bundles of the loading windows stay.
    private static readonly string[] LaterWindows = ["ui/mainmenu/normalloadingui.prefab"];
    private static readonly string[] FirstWindows = [.. LaterWindows, "ui/mainmenu/entergameui.prefab"];

    private WaitAllFinishHandle? loadHandle;
    private int configMax;
    private int configCur;

    /// <summary>The highest that <see cref="GetProcess"/> has answered.</summary>
    public int Progress { get; private set; }

    /// <summary>From 0 to 100, and never less than before.</summary>
    public int GetProcess()
    {
        if (L_ConfigManager.Count > 0)
            (configMax, configCur) = (L_ConfigManager.Count, L_ConfigManager.intdex + 1);
        var done = configCur + (loadHandle?.CurrentNum ?? 0);
        var total = loadHandle is null ? Math.Clamp(2 * configMax, 1, MostUncounted) : configMax + loadHandle.TargetNum;
        return Progress = Math.Max(Progress, Math.Clamp(done * Full / total, 0, Full));
    }

    protected static IEnumerator WaitFrames(int count)
    {
        for (var i = 0; i < count; i++)
            yield return Wait.EndOfFrame;
    }

    // Assets that nothing refers to any more go with the rest.
    protected static void FreeMemory() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);

    protected static void Begin(IEnumerator routine) => UpdateManager.Instance.StartRoutine(routine);

    /// <summary>Says how many reports there will be; with the last of them the load is over.</summary>
    protected void Expect(int steps) => loadHandle = new WaitAllFinishHandle(Finish, steps);

    /// <summary>One step is done.</summary>
    protected void Report() => loadHandle!.UpdateNum();

    protected IEnumerator ReportFrames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Report();
            yield return Wait.EndOfFrame;
        }
    }

    protected void LoadAtlas(string name) => FerroxEntry.GetModule<AssetbundleModule>().SynLoadSpriteAtlas(name.ToLowerInvariant(), _ => Report());

    /// <summary>Caches a template; one that cannot be loaded counts as well.</summary>
    protected void LoadTemplate(string path) => AssetLoader.Instance.AsyncAddPrefabToDic(path, Report);

    protected void LoadPreloadAssets()
    {
        foreach (var row in PreloadAssetsDictionary.GetParamList())
            LoadTemplate(row.path);
    }

    protected IEnumerator ReleaseSceneResources()
    {
        StageSingleControl.Instance.ReleaseAll();
        NewObjectPoolMgr.Instance.ClearAllPool();
        yield return Wait.EndOfFrame;
        yield return ReportFrames(5);
        FreeMemory();

        AssetLoader.Instance.UnLoadAll();
        Report();
        TextureLoader.Instance.UnLoadAll();
        Report();
        yield return Wait.EndOfFrame;

        AssetBundles.Utility.AssetUnloadinterval = SecondsUntilUnload;
        FerroxEntry.GetModule<ResourcesModule>().UnloadAllAssetBundle(LoadingControl.IsFirstLoading ? FirstWindows : LaterWindows);
        yield return Wait.EndOfFrame;
        yield return ReportFrames(13);
        FreeMemory();
        Utils_Log.Log("资源清理完成");
    }

    /// <summary>Everything is there.</summary>
    protected abstract void Finish();
}
