namespace Ferrox;

/// <summary>The load scene between two games: it ends the one that was left and starts the next.</summary>
public sealed class FerroxLoad : Component
{
    private const string NoGame = "-1";

    private static bool isFirstEnterLoadScene = true;

    private Queue<FerroxModule> modulesToInitialise = [];
    private bool isNextDue;
    private bool isGameLoading;

    protected override void OnCreated() => FerroxEntry.HaveModule<UIModule>()?.CloseAllNow();

    protected override void OnStarted()
    {
        VexaSDKManager.Instance.AdddStartGameAction(OnPlatformStartsGame);
        CLog.Log("进入到FerroxLoad场景");
        FerroxEntry.Shutdown();
        // Whoever leaves a paused game does not want the next one paused.
        FerroxEntry.PauseGame(false, setTimeScale: true);
        if (FerroxEntry.IsGoGameMenu)
            OpenGameMenu();
        else if (GlobalData.MineAppName != NoGame)
            StartEngineGame();
        else if (isFirstEnterLoadScene)
            isFirstEnterLoadScene = false;
        else
            SDKToolManager.Instance.ShowUnionGameStatic(GlobalData.EngineType, GlobalData.GameName);
    }

    protected override void OnFrame()
    {
        // At most one module a frame, and each only after the one before is ready; a platform that asks twice gets one game.
        if (isNextDue && !isGameLoading)
        {
            isNextDue = false;
            if (modulesToInitialise.TryDequeue(out var module))
                FerroxEntry.Initialize(module, () => isNextDue = true);
            else
                LoadGame();
        }

        if (isGameLoading)
            FerroxEntry.ResourcesModuleUpdate(Time.Delta, Time.UnscaledDelta);
    }

    private static void OpenGameMenu()
    {
        if (GlobalData.MineAppName == NoGame)
            SDKToolManager.Instance.GoUnionGameHomeStatic();
        else if (FerroxEntry.GameMenuSceneName.Length > 0)
            Runtime.Current.Scenes.LoadAsync(FerroxEntry.GameMenuSceneName);
        else
            CLog.Error("游戏菜单场景是空的");
    }

    private void OnPlatformStartsGame(string name)
    {
        // The platform may still call when this scene is long left.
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
        isNextDue = true;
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
