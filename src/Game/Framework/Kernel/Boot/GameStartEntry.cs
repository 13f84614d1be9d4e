/*
 * Brings the game up as a chain of callbacks: OnCreated prepares the settings and initialises the
 * version module, and each ready callback then starts the next stage, through resources and UI to
 * the remaining core modules. OnCoreModulesReady ends that chain by handing over to the game's own
 * IGameStart component, found on the same object. OpenLoadingStage and EnterGameLogic are entered
 * from outside for the later stages. Two flags decide what OnFrame drives, and the ExitGame event
 * tears everything down.
 */
using Ferrox.Procedure;

namespace Ferrox;

/// <summary>Starts the framework's modules one after another, then the game; drives them every frame and saves when the player leaves.</summary>
public sealed class GameStartEntry : Component
{
    /// <summary>Writes each stage of the start to the log.</summary>
    public bool isShowInitGameLog = true;

    public string AppName = "";
    public string gameCode = "";

    /// <summary>The languages that the game ships.</summary>
    public LocalELangLibrary langLibrary = LocalELangLibrary.ZH_CN;

    public ELangType appDefaultLangType = ELangType.ZH_CN;

    /// <summary>Leaves the logic controls uninitialised.</summary>
    public bool m_Fastmode;

    /// <summary>Saves whenever the game loses the focus.</summary>
    public bool m_AutoSaveData;

    /// <summary>
    /// Set in OnCreated before the first module is initialised, so the module callbacks can use it
    /// without a null check.
    /// </summary>
    private IGameStart gameStarter = null!;

    /// <summary>Whether the player is inside the game, which the game says: only then the focus matters.</summary>
    public static bool EnterGame { get; set; }

    /// <summary>From the start of the core modules to the start of the game, only the loads are driven.</summary>
    public bool IsResourcesUpdating { get; private set; }

    /// <summary>
    /// Opens the full module update in OnFrame. Nothing in this class sets it back to false.
    /// </summary>
    public bool IsGameStarted { get; private set; }

    /// <summary>The player is shown that the game loads; its configuration comes next.</summary>
    internal void OpenLoadingStage()
    {
        LogStage("LoadingUIOpen");
        SDKToolManager.Instance.EngineGameStart_Override();
        // Only the second branch loads a config asset first; OnConfigLoaded then passes it on, and
        // it may be null.
        if (AppSetting.UseNewRes)
            gameStarter.InitConfig_newRes();
        else
            ResLoadHelper.LoadAsset("data/config", OnConfigLoaded);
    }

    /// <summary>
    /// Expects the core modules to be ready. The layers, procedures and logic controls are
    /// registered before InitCtrl and StartGame run.
    /// </summary>
    internal void EnterGameLogic()
    {
        LogStage("开始初始化进游戏前的逻辑");
        if (AppSetting.IsGameColletion)
            Screen.VerticalSyncCount = 0;
        gameStarter.SetLayerCollisionMatrix();
        gameStarter.MnieGameProjectSetting();
        gameStarter.RegisterProcedure();
        gameStarter.RegisterLogicCtr();
        AudioManager.Instance.InitAudioManager();
        FerroxEntry.GetModule<MineGameLogicModule>().InitCtrl(!m_Fastmode);
        // Both flags change together, so the next frame moves from the resource update to the full
        // update.
        IsGameStarted = true;
        IsResourcesUpdating = false;
        LogStage("开始游戏");
        FerroxEntry.CommonSettings();
        ReportManager.Instance.StartMineGame();
        // Registered before StartGame, so that an exit sent during the game's first steps is
        // already heard.
        MsgDispatcher.AddEventListener(GlobalEventType.ExitGame, OnExitGame);
        gameStarter.StartGame();
    }

    protected override void OnCreated()
    {
        AppSetting.AutoSaveData = m_AutoSaveData;
        AppSetting.GameCode = gameCode;
        // Without a starter the method returns before any module is initialised, so the chain
        // never begins and both flags stay false.
        if (GetComponent<IGameStart>() is not { } found)
        {
            CLog.Error("游戏启动失败，缺少游戏启动入口脚本");
            return;
        }

        gameStarter = found;
        gameStarter.Entry = this;
        // In a collection the values of GlobalData replace those set on this component. This must
        // come before MineGameName is assigned and before OnCoreModulesReady reads the language
        // fields.
        if (AppSetting.IsGameColletion)
        {
            AppName = GlobalData.MineAppName;
            langLibrary = GlobalData.localELangLibrary;
            appDefaultLangType = GlobalData.appDefaultLangType;
        }

        AppSetting.MineGameName = AppName;
        Runtime.Current.Scenes.KeepAlive(SceneObject);
        UserDataPrefs.OnInit();
        Initialise<VersionMondule>(OnVersionModuleReady);
    }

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
            return;
        // Losing the focus sends true and regaining it sends false. A video holds back only this
        // message, not the save below.
        if (!GlobalData.IsLookVideo)
            MsgDispatcher.SendMessage(GlobalEventType.GamePause, !hasFocus);
        if (hasFocus || !m_AutoSaveData)
            return;
        Save();
        LogStage("数据存储完成");
    }

    protected override void OnQuitting() => Save();

    /// <summary>
    /// GetModule makes the module if it does not exist yet, and Initialize stores the callback
    /// before calling Init, so a module that is ready at once still finds it.
    /// </summary>
    private static void Initialise<T>(Action? ready = null, params object[] args) where T : FerroxModule, new()
        => FerroxEntry.Initialize(FerroxEntry.GetModule<T>(), ready, args);

    private static void Save()
    {
        UserDataPrefs.OnSave();
        DataManagerPool.Instance.SaveData();
    }

    private void OnVersionModuleReady()
    {
        LogStage("VersionMondule初始化完成");
        if (AppSetting.UseNewRes)
            Initialise<YOResourcesModule>(OnResourceModuleReady, PackagePlayMode.Host, TeamType.Team3);
        else
            Initialise<AssetbundleModule>(OnResourceModuleReady);
    }

    private void OnResourceModuleReady()
    {
        LogStage("资源模块初始化完成");
        if (!AppSetting.UseNewRes)
            Initialise<ResourcesModule>();
        // Waits for the resource module chosen before, but not for ResourcesModule, which was
        // given no callback.
        Initialise<UIModule>(OnUIModuleReady);
    }

    private void OnUIModuleReady()
    {
        LogStage("UI模块初始化完成，开始初始化其他次级模块");
        Initialise<LangModule>();
        Initialise<FsmManager>();
        Initialise<MineGameLogicModule>();
        Initialise<TimeModule>();
        Initialise<EffectModule>();
        Initialise<ObjectPoolManager>();
        // Only this last module has a callback, so the chain goes on when it is ready, whether or
        // not the six before it are.
        Initialise<ProcedureManager>(OnCoreModulesReady);
    }

    private void OnCoreModulesReady()
    {
        FerroxEntry.Start();
        LogStage("核心模块初始化完成");
        GamePath.Instance.FindMineGamePath();
        // From here OnFrame drives the resource loads, until EnterGameLogic clears the flag.
        IsResourcesUpdating = true;
        FerroxEntry.GetModule<LangModule>().SetLocalLangLibrary(langLibrary, appDefaultLangType);
        gameStarter.InitPatchManager();
    }

    private void OnConfigLoaded(ResourcesInfo? config)
    {
        LogStage("ConfigLoadOver");
        gameStarter.InitConfig(config);
    }

    private void OnExitGame(object?[]? args)
    {
        LogStage("客户端逻辑退出完成，开始释放资源");
        AudioManager.Instance.Destroy();
        SceneObject.Destroy();
        UpdateManager.Instance.SceneObject.Destroy();
        Save();
        // Drops every listener, this one included. Handlers later in the running ExitGame send are
        // still called, because the send holds its own combined delegate.
        MsgDispatcher.ClearEvent();
        // The property is static and outlives this component, so it has to be reset by hand.
        EnterGame = false;
    }

    private void LogStage(string text)
    {
        if (isShowInitGameLog)
            CLog.Log(text);
    }
}
