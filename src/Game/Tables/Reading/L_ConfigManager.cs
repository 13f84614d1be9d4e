using System.Collections;

namespace Proj_pavik;

/// <summary>Loads the configuration tables in their order, spread over the frames so that none of them stands still.</summary>
public sealed class L_ConfigManager
{
    // So that all are there when the player is.
    private const int ReadsPerFrame = 8;

    private readonly List<Action<Action>> AllTable = [];
    private readonly Progress progress = PerGame<Progress>.Instance;
    private Action? callBack;
    private int loadedCount;

    /// <summary>How many tables are loaded, of how many; for progress bars.</summary>
    public static int intdex => PerGame<Progress>.Instance.Loaded;

    public static int Count => PerGame<Progress>.Instance.Count;

    /// <summary>What must be there before the login: the atlas of every sprite, and the sounds.</summary>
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
            AddJobs(EnemyConfigDictionary.Instance, EnemyTeamDictionary.Instance, WeaponDictionary.Instance, StageDictionary.Instance);
        AddJobs(ConfigTables.All);
    }

    public void InitAll(Action? onDone)
    {
        InitAll();
        callBack = onDone;
        UpdateManager.Instance.StartRoutine(RunJobs());
    }

    private void AddJobs(params IConfigTable[] tables)
    {
        foreach (var table in tables)
            AllTable.Add(table.InitDictionary);
    }

    private IEnumerator RunJobs()
    {
        (progress.Loaded, progress.Count) = (0, AllTable.Count);
        var reads = ReadsPerFrame;
        foreach (var load in AllTable)
        {
            var before = loadedCount;
            load(CountLoaded);
            // One that has to be read answers in a later frame; meanwhile the next ones are on their way.
            if (loadedCount > before || --reads > 0)
                continue;
            yield return null;
            reads = ReadsPerFrame;
        }

        while (loadedCount < AllTable.Count)
            yield return null;
        Log.Info("表加载完成");
        callBack?.Invoke();
        progress.Loaded = progress.Count = 0;
        AllTable.Clear();
    }

    private void CountLoaded() => progress.Loaded = ++loadedCount;

    /// <summary>A game that was left may still hear of its tables, which the next one does not count.</summary>
    private sealed class Progress
    {
        public int Loaded;
        public int Count;
    }
}
