using Ferrox.Net;
using Ferrox.Procedure;

namespace Ferrox;

/// <summary>Starts a game: initialises the framework's modules one after another, updates them in every frame, and saves when the player leaves.</summary>
public abstract class GameBoot : Component
{
    private static readonly TimeSpan ShutdownTimeout = TimeSpan.FromSeconds(1);

    /// <summary>Whether each stage of the start is written to the log.</summary>
    public bool isShowInitGameLog = true;

    public string AppName = "";

    /// <summary>The languages in which the game is available.</summary>
    public LocalELangLibrary langLibrary = LocalELangLibrary.ZH_CN;

    public ELangType appDefaultLangType = ELangType.ZH_CN;

    private bool isPauseReported;

    /// <summary>Set by the game while the player is in it. Only then does losing the focus pause the game and save the data.</summary>
    public static bool EnterGame { get; set; }

    /// <summary>True from the start of the core modules to the start of the game. In this time, only the module that loads content is updated.</summary>
    public bool UpdatesOnlyResourcesModule { get; private set; }

    public bool IsGameStarted { get; private set; }

    protected virtual bool SavesOnFocusLoss => true;

    /// <summary>Saves everything that the next start needs, all of it or nothing.</summary>
    public static void SaveAll() => FileManager.Instance.SaveAtomically(static () =>
    {
        Preferences.Save();
        UserDataPrefs.OnSave();
        CashDataUtility.Save();
        DataManagerPool.Instance.SaveData();
    });

    protected static void InitialiseModule<T>(Action? ready = null, params object[] args) where T : FerroxModule, new()
        => FerroxEntry.Initialize(FerroxEntry.GetModule<T>(), ready, args);

    protected override void OnFrame()
    {
        if (UpdatesOnlyResourcesModule)
            FerroxEntry.ResourcesModuleUpdate(Time.Delta, Time.UnscaledDelta);
        if (IsGameStarted)
            FerroxEntry.Update(Time.Delta, Time.UnscaledDelta);
    }

    protected override void OnFocusChanged(bool hasFocus)
    {
        LogStage("OnApplicationFocus：" + hasFocus);
        if (!EnterGame)
        {
            isPauseReported = false;
            return;
        }

        try
        {
            NotifyFocusChange(hasFocus);
        }
        finally
        {
            if (!hasFocus && SavesOnFocusLoss)
            {
                SaveAll();
                LogStage("数据存储完成");
            }
        }
    }

    protected override void OnQuitting()
    {
        SaveAll();
        HttpManager.Instance.LoginTransmitter?.FlushUploads(ShutdownTimeout);
    }

    /// <summary>Pauses the game as long as its window does not have the focus.</summary>
    protected virtual void NotifyFocusChange(bool hasFocus) => NotifyPauseChange(!hasFocus);

    /// <summary>Reports each pause once, and its end only if the pause was reported, because listeners measure how long it lasted.</summary>
    protected void NotifyPauseChange(bool isPaused)
    {
        // A rewarded video takes the focus from the game as well, but this does not count as a pause.
        if (isPaused == isPauseReported || (isPaused && GlobalData.IsLookVideo))
            return;
        isPauseReported = isPaused;
        MsgDispatcher.SendMessage(GlobalEventType.GamePause, isPaused);
    }

    /// <summary>Sets the game's name, loads its settings, and keeps this object alive when scenes change. This is the first step of the start.</summary>
    protected void SetUpGame()
    {
        AppSetting.MineGameName = AppName;
        Runtime.Current.Scenes.KeepAlive(SceneObject);
        GameLifetime.DestroyAtEnd(SceneObject);
        UserDataPrefs.OnInit();
    }

    /// <summary>Initialises the other modules when those for content and the interface are ready, and then calls <see cref="OnCoreStarted"/>.</summary>
    protected void StartCoreModules()
    {
        InitialiseModule<LangModule>();
        InitialiseModule<FsmManager>();
        InitialiseModule<MineGameLogicModule>();
        InitialiseModule<TimeModule>();
        InitialiseModule<EffectModule>();
        InitialiseModule<ObjectPoolManager>();
        InitialiseModule<ProcedureManager>(OnCoreModulesReady);
    }

    /// <summary>Called when the modules run and can load content. Must read the configuration, then call <see cref="InitialiseLogicAndStartGame"/>.</summary>
    protected abstract void OnCoreStarted();

    protected void InitialiseLogicAndStartGame(bool initialisesControls)
    {
        LogStage("开始初始化进游戏前的逻辑");
        RegisterGameLogic();
        AudioManager.Instance.InitAudioManager();
        FerroxEntry.GetModule<MineGameLogicModule>().InitCtrl(initialisesControls);
        IsGameStarted = true;
        UpdatesOnlyResourcesModule = false;
        LogStage("开始游戏");
        FileManager.Instance.ListenForUnreadableFiles();
        FerroxEntry.CommonSettings();
        ReportManager.Instance.StartMineGame();
        MsgDispatcher.AddEventListener(GlobalEventType.ExitGame, OnExitGame);
        StartFirstProcedure();
    }

    /// <summary>Registers the game's procedures and logic controls.</summary>
    protected abstract void RegisterGameLogic();

    /// <summary>Starts the first procedure.</summary>
    protected abstract void StartFirstProcedure();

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
        UpdatesOnlyResourcesModule = true;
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
