namespace Ferrox;

/// <summary>Starts any game. What differs from game to game is decided by the <see cref="IGameStart"/> component on the same object.</summary>
public sealed class GameStartEntry : GameBoot
{
    public string gameCode = "";

    /// <summary>Whether to start the game without its data managers, and without initialising the logic controls.</summary>
    public bool m_Fastmode;

    /// <summary>Whether the data is saved each time the game loses the focus.</summary>
    public bool m_AutoSaveData;

    private IGameStart gameStarter = null!;

    protected override bool SavesOnFocusLoss => m_AutoSaveData;

    /// <summary>Called when the player sees the loading screen. Loads the configuration next.</summary>
    internal void OpenLoadingStage()
    {
        LogStage("LoadingUIOpen");
        SDKToolManager.Instance.GameStartNotify_Override();
        if (AppSetting.UseNewRes)
            gameStarter.InitConfig_newRes();
        else
            ResLoadHelper.LoadAsset("data/config", OnConfigLoaded);
    }

    internal void EnterGameLogic() => InitialiseLogicAndStartGame(!m_Fastmode);

    protected override void OnCreated()
    {
        AppSetting.AutoSaveData = m_AutoSaveData;
        AppSetting.GameCode = gameCode;
        if (GetComponent<IGameStart>() is not { } found)
        {
            CLog.Error("游戏启动失败，缺少游戏启动入口脚本");
            return;
        }

        gameStarter = found;
        gameStarter.Entry = this;
        if (AppSetting.IsGameColletion)
        {
            AppName = GlobalData.MineAppName;
            langLibrary = GlobalData.localELangLibrary;
            appDefaultLangType = GlobalData.appDefaultLangType;
        }

        SetUpGame();
        InitialiseModule<VersionMondule>(OnVersionModuleReady);
    }

    protected override void OnCoreStarted() => gameStarter.InitPatchManager();

    protected override void RegisterGameLogic()
    {
        if (AppSetting.IsGameColletion)
            Screen.VerticalSyncCount = 0;
        gameStarter.SetLayerCollisionMatrix();
        gameStarter.MnieGameProjectSetting();
        gameStarter.RegisterProcedure();
        gameStarter.RegisterLogicCtr();
    }

    protected override void StartFirstProcedure() => gameStarter.StartGame();

    private void OnVersionModuleReady()
    {
        LogStage("VersionMondule初始化完成");
        if (AppSetting.UseNewRes)
            InitialiseModule<YOResourcesModule>(OnResourceModuleReady, PackagePlayMode.Host, TeamType.Team3);
        else
            InitialiseModule<AssetbundleModule>(OnBundlesReady);
    }

    private void OnBundlesReady()
    {
        InitialiseModule<ResourcesModule>();
        OnResourceModuleReady();
    }

    private void OnResourceModuleReady()
    {
        LogStage("资源模块初始化完成");
        InitialiseModule<UIModule>(OnUIModuleReady);
    }

    private void OnUIModuleReady()
    {
        LogStage("UI模块初始化完成，开始初始化其他次级模块");
        StartCoreModules();
    }

    private void OnConfigLoaded(ResourcesInfo? config)
    {
        LogStage("ConfigLoadOver");
        gameStarter.InitConfig(config);
    }
}
