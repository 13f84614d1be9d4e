using System.Collections;
using Ferrox.Resources;

namespace Proj_pavik;

/// <summary>Loads the configuration tables one after another, at most one file a frame.</summary>
public sealed class L_ConfigManager
{
    private readonly List<Action<Action>> AllTable = [];
    private Action? callBack;
    private bool CanNext;

    /// <summary>The table being loaded, counted from 0, and how many there are; for progress bars.</summary>
    public static int intdex { get; private set; }

    public static int Count { get; private set; }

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
        Count = AllTable.Count;
        for (intdex = 0; intdex < AllTable.Count; intdex++)
        {
            CanNext = false;
            AllTable[intdex](() => CanNext = true);
            while (!CanNext)
                yield return null;
        }

        Log.Warning("表加载完成");
        callBack?.Invoke();
        intdex = Count = 0;
        AllTable.Clear();
    }
}
