using Ferrox.Net;
using Ferrox.Procedure;

namespace Ferrox;

/// <summary>The boot component of a game: it starts the framework's modules one after another, drives them every frame and saves when the player leaves.</summary>
public abstract class GameBoot : Component
{
    private static readonly TimeSpan PatienceAtEnd = TimeSpan.FromSeconds(1);

    /// <summary>Writes each stage of the start to the log.</summary>
    public bool isShowInitGameLog = true;

    public string AppName = "";

    /// <summary>The languages that the game ships.</summary>
    public LocalELangLibrary langLibrary = LocalELangLibrary.ZH_CN;

    public ELangType appDefaultLangType = ELangType.ZH_CN;

    private bool isPauseTold;

    /// <summary>Whether the player is inside the game, which the game says: only then the focus matters.</summary>
    public static bool EnterGame { get; set; }

    /// <summary>From the start of the core modules to the start of the game, only the loads are driven.</summary>
    public bool IsResourcesUpdating { get; private set; }

    public bool IsGameStarted { get; private set; }

    protected virtual bool SavesWithoutFocus => true;

    /// <summary>Saves all that must outlive the run, as one whole.</summary>
    public static void SaveAll() => FileManager.Instance.SaveTogether(static () =>
    {
        Preferences.Save();
        UserDataPrefs.OnSave();
        CashDataUtility.Save();
        DataManagerPool.Instance.SaveData();
    });

    protected static void Initialise<T>(Action? ready = null, params object[] args) where T : FerroxModule, new()
        => FerroxEntry.Initialize(FerroxEntry.GetModule<T>(), ready, args);

    protected override void OnFrame()
    {
        if (IsResourcesUpdating)
            FerroxEntry.ResourcesModuleUpdate(Time.Delta, Time.UnscaledDelta);
        if (IsGameStarted)
            FerroxEntry.Update(Time.Delta, Time.UnscaledDelta);
    }

    protected override void OnFocusChanged(bool hasFocus)
    {
        LogStage("OnApplicationFocus：" + hasFocus);
        if (!EnterGame)
        {
            isPauseTold = false;
            return;
        }

        try
        {
            TellFocus(hasFocus);
        }
        finally
        {
            if (!hasFocus && SavesWithoutFocus)
            {
                SaveAll();
                LogStage("数据存储完成");
            }
        }
    }

    protected override void OnQuitting()
    {
        SaveAll();
        HttpManager.Instance.LoginTransmitter?.FinishUploads(PatienceAtEnd);
    }

    /// <summary>Pauses the game for as long as the player is away.</summary>
    protected virtual void TellFocus(bool hasFocus) => TellPause(!hasFocus);

    /// <summary>Tells of each pause once, and of its end only after it: listeners reckon how long it took.</summary>
    protected void TellPause(bool isPaused)
    {
        // A video that is watched for a reward takes the focus too, and pauses the game itself.
        if (isPaused == isPauseTold || (isPaused && GlobalData.IsLookVideo))
            return;
        isPauseTold = isPaused;
        MsgDispatcher.SendMessage(GlobalEventType.GamePause, isPaused);
    }

    /// <summary>The first step: the game's name, its settings, and a life beyond scenes.</summary>
    protected void Open()
    {
        AppSetting.MineGameName = AppName;
        Runtime.Current.Scenes.KeepAlive(SceneObject);
        GameLife.Own(SceneObject);
        UserDataPrefs.OnInit();
    }

    /// <summary>Content and interface are on their way: everything else follows, then <see cref="OnCoreStarted"/>.</summary>
    protected void StartCore()
    {
        Initialise<LangModule>();
        Initialise<FsmManager>();
        Initialise<MineGameLogicModule>();
        Initialise<TimeModule>();
        Initialise<EffectModule>();
        Initialise<ObjectPoolManager>();
        Initialise<ProcedureManager>(OnCoreModulesReady);
    }

    /// <summary>The modules run, and loads answer: read the configuration, then call <see cref="StartLogic"/>.</summary>
    protected abstract void OnCoreStarted();

    protected void StartLogic(bool initialisesControls)
    {
        LogStage("开始初始化进游戏前的逻辑");
        RegisterLogic();
        AudioManager.Instance.InitAudioManager();
        FerroxEntry.GetModule<MineGameLogicModule>().InitCtrl(initialisesControls);
        IsGameStarted = true;
        IsResourcesUpdating = false;
        LogStage("开始游戏");
        FileManager.Instance.TellOfHeldFiles();
        FerroxEntry.CommonSettings();
        ReportManager.Instance.StartMineGame();
        MsgDispatcher.AddEventListener(GlobalEventType.ExitGame, OnExitGame);
        StartFlow();
    }

    /// <summary>Registers the game's procedures and logic controls.</summary>
    protected abstract void RegisterLogic();

    /// <summary>Starts the first procedure.</summary>
    protected abstract void StartFlow();

    protected void LogStage(string text)
    {
        if (isShowInitGameLog)
            CLog.Log(text);
    }

    private void OnCoreModulesReady()
    {
        FerroxEntry.Start();
        LogStage("核心模块初始化完成");
        GamePath.Instance.FindMineGamePath();
        IsResourcesUpdating = true;
        FerroxEntry.GetModule<LangModule>().SetLocalLangLibrary(langLibrary, appDefaultLangType);
        OnCoreStarted();
    }

    private void OnExitGame(object?[]? args)
    {
        LogStage("客户端逻辑退出完成，开始释放资源");
        SaveAll();
        AudioManager.Instance.Destroy();
        IsGameStarted = false;
        SceneObject.Destroy();
        UpdateManager.Instance.SceneObject.Destroy();
        MsgDispatcher.ClearEvent();
        EnterGame = false;
    }
}
