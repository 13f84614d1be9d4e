namespace Proj_pavik;

/// <summary>The steps between the login and the home screen: reading the tables, loading the player's record and, for new players, the first battle.</summary>
public sealed class PavikMainControl : RichControlBase<PavikMainControl>
{
    /// <summary>The key of the value that is 1 once the player has been sent into the first battle.</summary>
    public const string FirstPlayKey = "FirstPlayGame";

    private const int FirstMissionId = 1001;
    private const int HomeLoadType = 0;

    private TaskCompletionSource? tableLoading;
    private Action<int>? callBack;
    private bool isReady;

    /// <summary>Whether the tables and the player's record are loaded, so that later loads go directly to their scene.</summary>
    public static bool PavikInit => I.isReady;

    public override void OnInit()
    {
        UIOrderManager.Instance.Init();
        base.OnInit();
    }

    /// <summary>For tests and screenshots: new players begin at home instead of in the first battle.</summary>
    public static bool NewPlayersBeginAtHome
    {
        get => PerRun<StartOptions>.Instance.BeginsAtHome;
        set => PerRun<StartOptions>.Instance.BeginsAtHome = value;
    }

    /// <summary>For tests and screenshots: no guide is shown until <see cref="RiRodiDoruRadudu.OpenGuide"/> is set.</summary>
    public static bool BeginsWithoutGuides
    {
        get => PerRun<StartOptions>.Instance.SkipsGuides;
        set => PerRun<StartOptions>.Instance.SkipsGuides = value;
    }

    /// <summary>Begins to read all tables, unless that has begun already. The task ends when all of them are read.</summary>
    public Task ReadTables()
    {
        if (tableLoading is null)
        {
            tableLoading = new TaskCompletionSource();
            new L_ConfigManager().InitAll(tableLoading.SetResult);
        }

        return tableLoading.Task;
    }

    /// <param name="onReady">Called with the scene to load: 0 for the home screen, or the mode of a battle.</param>
    public async void StartPavikInit(Action<int>? onReady)
    {
        callBack = onReady;
        await ReadTables();
        CloudSaveManager.Instance.LoadSaveData(RegAllControl);
    }

    /// <summary>Called when the player's record is loaded: initialises all features with it.</summary>
    public void RegAllControl()
    {
        Log.Info("自定义初始化所由的登录后函数  InitAfterLogin");
        MsgDispatcher.SendMessage("InitAfterLogin");
        Log.Info("初始化属性");
        PlayerPropertiesManager.Instance.Init();
        CheckNeedFirstBattle();
    }

    /// <summary>Called when the record of another player is loaded: stops all features and initialises them with the new record.</summary>
    public static void ReinitialiseControls()
    {
        MsgDispatcher.SendMessage("StopControl");
        MsgDispatcher.SendMessage("InitAfterLogin");
        PlayerPropertiesManager.Instance.Init();
    }

    /// <summary>Decides whether the player is new and has to begin with a battle.</summary>
    public void CheckNeedFirstBattle()
    {
        isReady = true;
        if (TestBattle.IsRequested)
        {
            callBack?.Invoke((int)TestBattle.PrepareBattle());
            return;
        }

        Log.Info("进行首次战斗的检测");
        if (PlayDataControl.I.GetData(FirstPlayKey) != 0)
        {
            callBack?.Invoke(HomeLoadType);
            Log.Info("不需要首次战斗");
            return;
        }

        HomeDataCenter.CurMission = MissionDictionary.GetParam(FirstMissionId);
        PlayDataControl.I.SetData(FirstPlayKey, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_M_P_, 1, FirstMissionId);
        StageDataManager.InitBattleData(BattleMode.LevelMode, StageDictionary.GetParam(FirstMissionId), StageDataManager.GetCurrentUseShip(), [0], []);
        callBack?.Invoke((int)BattleMode.LevelMode);
        Log.Info("需要首次战斗");
    }

    private sealed class StartOptions
    {
        public bool BeginsAtHome;
        public bool SkipsGuides;
    }
}
