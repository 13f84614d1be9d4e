using System.Collections;

namespace Proj_pavik;

/// <summary>Loads the configuration tables one after another, only a few in each frame, so that no frame takes long.</summary>
public sealed class L_ConfigManager
{
    // With fewer reads per frame, the player would be logged in before all tables are read, and would have to wait.
    private const int ReadsPerFrame = 8;

    private readonly List<Action<Action>> AllTable = [];
    private readonly Progress progress = PerGame<Progress>.Instance;
    private Action? callBack;
    private int loadedCount;

    /// <summary>How many tables are loaded, for progress bars; <see cref="Count"/> is their total number.</summary>
    public static int intdex => PerGame<Progress>.Instance.LoadedCount;

    public static int Count => PerGame<Progress>.Instance.Count;

    /// <summary>Loads what is needed before the login: the list of all sprites with their atlases, and the table of sounds.</summary>
    public static void BeforeLoad(Action? onDone)
    {
        var counter = new WaitAllFinishHandle(onDone, 2);
        SpriteDirectory.Instance.InitDictionary(counter.UpdateNum);
        MyAudioInfoDictionary.Instance.InitDictionary(counter.UpdateNum);
    }

    /// <param name="onLine">Not used; every table reads its text itself.</param>
    public static void LoadAsset(string path, Action<string>? onLine, ResourcesModule.LoadAssetCompleteHandler onLoaded)
        => ResLoadHelper.LoadAsset(path, onLoaded, []);

    public void InitAll()
    {
        if (RiRodiDoruRadudu.Instance.OpenFirstBattleCollect)
            AddTables(EnemyConfigDictionary.Instance, EnemyTeamDictionary.Instance, WeaponDictionary.Instance, StageDictionary.Instance);
        AddTables(ConfigTables.All);
    }

    public void InitAll(Action? onDone)
    {
        InitAll();
        callBack = onDone;
        UpdateManager.Instance.StartRoutine(LoadTables());
    }

    private void AddTables(params IConfigTable[] tables)
    {
        foreach (var table in tables)
            AllTable.Add(table.InitDictionary);
    }

    private IEnumerator LoadTables()
    {
        progress.LoadedCount = 0;
        progress.Count = AllTable.Count;
        var reads = ReadsPerFrame;
        foreach (var load in AllTable)
        {
            var before = loadedCount;
            load(OnTableLoaded);
            if (loadedCount > before)
                continue;
            // A table from a file is ready only in a later frame. Until then, the game already requests further tables, up to ReadsPerFrame.
            reads--;
            if (reads > 0)
                continue;
            yield return null;
            reads = ReadsPerFrame;
        }

        while (loadedCount < AllTable.Count)
            yield return null;
        Log.Info("表加载完成");
        callBack?.Invoke();
        progress.LoadedCount = progress.Count = 0;
        AllTable.Clear();
    }

    private void OnTableLoaded()
    {
        loadedCount++;
        progress.LoadedCount = loadedCount;
    }

    /// <summary>
    /// How many tables are loaded.
    /// Each game has its own object, because tables that the last game has requested may still arrive and must not count.
    /// </summary>
    private sealed class Progress
    {
        public int LoadedCount;
        public int Count;
    }
}
