namespace Proj_pavik;

/// <summary>What comes between the login and the home screen: the tables, the player's record and the first battle.</summary>
public sealed class PavikMainControl : RichControlBase<PavikMainControl>
{
    /// <summary>1 once the player has been sent into the first battle.</summary>
    public const string FirstPlayKey = "FirstPlayGame";

    private const int FirstMission = 1001;
    private const int Home = 0;

    private TaskCompletionSource? tables;
    private Action<int>? callBack;
    private bool isReady;

    /// <summary>Everything is there; later loads go straight to their scene.</summary>
    public static bool PavikInit => I.isReady;

    public override void OnInit()
    {
        UIOrderManager.Instance.Init();
        base.OnInit();
    }

    /// <summary>For tests and pictures of this run: nobody is sent into a first battle.</summary>
    public static bool NewPlayersBeginAtHome
    {
        get => PerRun<Beginning>.Instance.IsAtHome;
        set => PerRun<Beginning>.Instance.IsAtHome = value;
    }

    /// <summary>For tests and pictures of this run: no guide comes until <see cref="RiRodiDoruRadudu.OpenGuide"/> is set.</summary>
    public static bool BeginsWithoutGuides
    {
        get => PerRun<Beginning>.Instance.IsWithoutGuides;
        set => PerRun<Beginning>.Instance.IsWithoutGuides = value;
    }

    /// <summary>Begins to read all tables, unless somebody has, and ends when they are there.</summary>
    public Task ReadTables()
    {
        if (tables is null)
        {
            tables = new TaskCompletionSource();
            new L_ConfigManager().InitAll(tables.SetResult);
        }

        return tables.Task;
    }

    /// <param name="onReady">Is told where to go: 0 for the home screen, or a battle's mode.</param>
    public async void StartPavikInit(Action<int>? onReady)
    {
        callBack = onReady;
        await ReadTables();
        CloudSaveManager.Instance.LoadSaveData(RegAllControl);
    }

    /// <summary>The player's record is there: every feature takes from it what it needs.</summary>
    public void RegAllControl()
    {
        Log.Info("自定义初始化所由的登录后函数  InitAfterLogin");
        MsgDispatcher.SendMessage("InitAfterLogin");
        Log.Info("初始化属性");
        PlayerPropertiesManager.Instance.Init();
        CheckNeedFirstBattle();
    }

    /// <summary>The record of another player is there: every feature lets go of the one before and takes from it what it needs.</summary>
    public static void ChangePlayer()
    {
        MsgDispatcher.SendMessage("StopControl");
        MsgDispatcher.SendMessage("InitAfterLogin");
        PlayerPropertiesManager.Instance.Init();
    }

    /// <summary>A new player begins with a battle.</summary>
    public void CheckNeedFirstBattle()
    {
        isReady = true;
        if (TestBattle.IsWanted)
        {
            callBack?.Invoke((int)TestBattle.MakeReady());
            return;
        }

        Log.Info("进行首次战斗的检测");
        if (PlayDataControl.I.GetData(FirstPlayKey) != 0)
        {
            callBack?.Invoke(Home);
            Log.Info("不需要首次战斗");
            return;
        }

        HomeDataCenter.CurMission = MissionDictionary.GetParam(FirstMission);
        PlayDataControl.I.SetData(FirstPlayKey, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_M_P_, 1, FirstMission);
        StageDataManager.InitBattleData(BattleMode.LevelMode, StageDictionary.GetParam(FirstMission), StageDataManager.GetCurrentUseShip(), [0], []);
        callBack?.Invoke((int)BattleMode.LevelMode);
        Log.Info("需要首次战斗");
    }

    private sealed class Beginning
    {
        public bool IsAtHome;
        public bool IsWithoutGuides;
    }
}
