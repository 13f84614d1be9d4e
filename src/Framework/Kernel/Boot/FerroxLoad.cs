namespace Ferrox;

/// <summary>Controls the load scene between two games: ends the game that the player has left, and starts the next one.</summary>
public sealed class FerroxLoad : Component
{
    private const string NoGameName = "-1";

    private static bool isFirstEnterLoadScene = true;

    private Queue<FerroxModule> modulesToInitialise = [];
    private bool isNextModuleDue;
    private bool isGameLoading;

    protected override void OnCreated() => FerroxEntry.HaveModule<UIModule>()?.CloseAllNow();

    protected override void OnStarted()
    {
        VexaSDKManager.Instance.AdddStartGameAction(OnPlatformStartsGame);
        CLog.Log("进入到FerroxLoad场景");
        FerroxEntry.Shutdown();
        // The last game may have been left while it was paused; the next one must not begin paused.
        FerroxEntry.PauseGame(false, setTimeScale: true);
        if (FerroxEntry.IsGoGameMenu)
            OpenGameMenu();
        else if (GlobalData.MineAppName != NoGameName)
            StartEngineGame();
        else if (isFirstEnterLoadScene)
            isFirstEnterLoadScene = false;
        else
            SDKToolManager.Instance.ShowUnionGameStatic(GlobalData.EngineType, GlobalData.GameName);
    }

    protected override void OnFrame()
    {
        // Initialises at most one module in a frame, and only after the previous one is ready.
        // isGameLoading keeps the game from being loaded twice if the platform asks for it twice.
        if (isNextModuleDue && !isGameLoading)
        {
            isNextModuleDue = false;
            if (modulesToInitialise.TryDequeue(out var module))
                FerroxEntry.Initialize(module, () => isNextModuleDue = true);
            else
                LoadGame();
        }

        if (isGameLoading)
            FerroxEntry.ResourcesModuleUpdate(Time.Delta, Time.UnscaledDelta);
    }

    private static void OpenGameMenu()
    {
        if (GlobalData.MineAppName == NoGameName)
            SDKToolManager.Instance.GoUnionGameHomeStatic();
        else if (FerroxEntry.GameMenuSceneName.Length > 0)
            Runtime.Current.Scenes.LoadAsync(FerroxEntry.GameMenuSceneName);
        else
            CLog.Error("游戏菜单场景是空的");
    }

    private void OnPlatformStartsGame(string name)
    {
        // The platform may call this after the load scene has been left.
        if (!this.IsAlive())
            return;
        GlobalData.MineAppName = name;
        StartEngineGame();
    }

    private void StartEngineGame()
    {
        AppSetting.MineGameName = GlobalData.MineAppName;
        FerroxEntry.GetModule<VersionMondule>();
        FerroxEntry.GetModule<AssetbundleModule>();
        FerroxEntry.GetModule<ResourcesModule>();
        modulesToInitialise = FerroxEntry.GetAllModule();
        isNextModuleDue = true;
    }

    private void LoadGame()
    {
        CLog.Log("模块Initialize完成");
        FerroxEntry.Start();
        if (AppSetting.UseNewRes)
            Runtime.Current.Scenes.LoadAsync(GameConst.MineGameMainScene);
        else
            FerroxEntry.GetModule<ResourcesModule>().LoadScene(GameConst.MineGameMainScene);
        isGameLoading = true;
    }
}
