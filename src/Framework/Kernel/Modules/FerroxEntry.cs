namespace Ferrox;

/// <summary>The registry of framework modules: it makes them on request, drives them, and leads from one game to the next.</summary>
public static class FerroxEntry
{
    private const string FrameworkPrefix = "Ferrox.";
    private const string LoadScene = "FerroxLoad";
    private const string NoGame = "-1";
    private const string UnionGameHome = "0";
    private const int EngineOfThisGame = 1;
    private const float UsualScreenDpi = 96;
    private const int NeverSleeps = -1;

    // In their order; replaced and never changed, so that a walk goes on over what it began with.
    private static FerroxModule[] modules = [];

    /// <summary>Invoked at the end of every shutdown.</summary>
    public static Action? disposableActions { get; set; }

    /// <summary>True once every module was started; a shutdown leaves it.</summary>
    public static bool IsStarted { get; private set; }

    public static bool IsPauseGame => FerroxBehaviour.GetInstance().State == PauseState.Pause;

    /// <summary>The scene that the load scene opens when the player goes back to a menu of games.</summary>
    public static string GameMenuSceneName { get; private set; } = "";

    /// <summary>Whether the load scene leads to the menu and not to a game.</summary>
    public static bool IsGoGameMenu { get; private set; }

    /// <summary>How often the player has come to the home screen.</summary>
    public static int EnterHomeCount { get; private set; }

    /// <summary>The one module of exactly that class, made when it is first asked for; it is neither initialised nor started.</summary>
    public static T GetModule<T>() where T : FerroxModule, new() => HaveModule<T>() ?? CreateModule<T>();

    /// <summary>As <see cref="GetModule{T}"/>, but never makes one.</summary>
    public static T? HaveModule<T>() where T : FerroxModule
        => typeof(T).FullName!.StartsWith(FrameworkPrefix, StringComparison.Ordinal)
            ? (T?)Array.Find(modules, static module => module.GetType() == typeof(T))
            : throw new ArgumentException($"You must get a Ferrox module, but '{typeof(T).FullName}' is not.");

    /// <summary>All modules, highest priority first.</summary>
    public static Queue<FerroxModule> GetAllModule() => new(modules);

    /// <summary>The callback is told when the module is ready, which may be long after this returns.</summary>
    public static void Initialize(FerroxModule module, Action? callback, params object[] args)
    {
        module.InitCallback = callback;
        module.Init(args);
    }

    public static void ShutdownModule<T>() where T : FerroxModule
    {
        if (HaveModule<T>() is not { } module)
            return;
        modules = Array.FindAll(modules, other => other != module);
        Shutdown(module);
    }

    public static void Start()
    {
        foreach (var module in modules)
            module.Start();
        IsStarted = true;
    }

    /// <summary>Frame time in seconds, scaled and unscaled. A module that fails is logged and holds up no other.</summary>
    public static void Update(float elapsed, float realElapsed)
    {
        if (!IsStarted)
            return;
        foreach (var module in modules)
            if (IsRegistered(module))
                Step(module, elapsed, realElapsed);
    }

    public static void LateUpdate()
    {
        if (!IsStarted)
            return;
        foreach (var module in modules)
            if (IsRegistered(module))
                module.LateUpdate();
    }

    /// <summary>Drives the loads alone, as long as the game has not started.</summary>
    public static void ResourcesModuleUpdate(float elapsed, float realElapsed)
    {
        if (IsStarted)
            HaveModule<ResourcesModule>()?.Update(elapsed, realElapsed);
    }

    /// <summary>Ends all modules, lowest priority first, and with them everything that belongs to the game.</summary>
    public static void Shutdown()
    {
        foreach (var module in modules.Reverse())
            Shutdown(module);
        modules = [];
        Attempt(static () => disposableActions?.Invoke(), "the clean-up after the game");
        GameLife.End();
    }

    /// <param name="setTimeScale">Whether game time stands still as well.</param>
    public static void PauseGame(bool pause, bool setTimeScale)
    {
        if (setTimeScale)
            Time.Scale = pause ? 0 : 1;
        if (FerroxBehaviour.GetInstance() is { IsReady: true } behaviour)
            behaviour.SetPause(pause, PauseSource.ActiveTriggerPause);
    }

    /// <summary>What every game sets on the device and in the log when it starts.</summary>
    public static void CommonSettings()
    {
        VexaSDKManager.InitSDK();
        Utility.Converter.ScreenDpi = Screen.Dpi > 0 ? Screen.Dpi : UsualScreenDpi;
        Screen.TargetFrameRate = AppSetting.GameFrameRate;
        Screen.SleepTimeout = NeverSleeps;
        AdsManager.Instance.GameName = $"{AppSetting.MineGameName},{AppSetting.mineGameModelName}";
        SwitchLog();
        PackedAssets.Load<ResourceCollection>(nameof(ResourceCollection))?.CheckDomainGroup();
        FerroxBehaviour.GetInstance().SampleNetReport();
    }

    /// <summary>Leaves the running game for a game of this engine, which may be the same.</summary>
    /// <param name="gameMenuScene">Empty keeps the one that was set before.</param>
    public static void StartGame(string appName, string gameMenuScene) => TransitionAnima.I.Hide(() =>
    {
        if (gameMenuScene.Length > 0)
            GameMenuSceneName = gameMenuScene;
        MsgDispatcher.SendMessage(GlobalEventType.ReadyExitGame);
        AdsManager.Instance.HideBanner();
        Leave(appName, toMenu: false);
    });

    public static void BackToGameGameMenu() => TransitionAnima.I.Hide(() =>
    {
        AdsManager.Instance.HideBanner();
        MsgDispatcher.SendMessage(GlobalEventType.ReadyExitGame);
        Leave(SDKToolManager.Instance.IsGameHomeEngine ? UnionGameHome : NoGame, toMenu: true);
    });

    /// <summary>Leaves the running game for a game of another engine.</summary>
    public static void StartOtherEngineGame(int engineType, string gameName)
    {
        if (engineType == EngineOfThisGame)
        {
            CLog.Error($"'{gameName}' is a game of this engine; start it with StartGame.");
            return;
        }

        MsgDispatcher.SendMessage(GlobalEventType.ReadyExitGame);
        GlobalData.EngineType = engineType;
        GlobalData.GameName = gameName;
        Leave(NoGame, toMenu: false);
    }

    /// <summary>The player has come to the home screen: the time to ask for things.</summary>
    public static void EnterHomeUI()
    {
        PermissionMgr.TriggerRequestPermission(++EnterHomeCount, Time.Now);
        AppUserManager.Instance.ShowUpdateDalogStatic();
    }

    // One module may shut down another in the middle of a walk.
    private static bool IsRegistered(FerroxModule module) => Array.IndexOf(modules, module) >= 0;

    private static void Step(FerroxModule module, float elapsed, float realElapsed)
    {
        try
        {
            module.Update(elapsed, realElapsed);
        }
        catch (Exception failure)
        {
            FailureLog.Add(failure, $"the frame of {module.GetType().Name}");
        }
    }

    private static T CreateModule<T>() where T : FerroxModule, new()
    {
        var module = new T();
        CLog.FrameworkLog("创建模块===" + typeof(T).Name);
        // Behind all that have the same priority.
        var place = Array.FindIndex(modules, other => other.Priority < module.Priority);
        modules = place < 0 ? [.. modules, module] : [.. modules[..place], module, .. modules[place..]];
        return module;
    }

    private static void Shutdown(FerroxModule module)
    {
        if (!module.IsInitialized)
        {
            Log.Warning(module.GetType().Name + "模块没有初始化，不进行Shutdown操作");
            return;
        }

        Attempt(module.Shutdown, "the shutdown of " + module.GetType().Name);
    }

    // One that fails must not keep the others from saving what the player has, nor the next game from its start.
    private static void Attempt(Action step, string name)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, name);
        }
    }

    private static void SwitchLog()
    {
        var isRelease = GlobalData.IsReleaseVersion;
        var isOn = !isRelease || SDKToolManager.Instance.IsSupportLogStatic();
        CLog.SetIsShowLog(isOn);
        if (!isRelease || !isOn)
            return;
        SDKToolManager.Instance.ShowToast("警告：正式包开启了日志");
        ReportManager.Instance.ReportGMLogOpen();
    }

    private static void Leave(string appName, bool toMenu)
    {
        IsGoGameMenu = toMenu;
        GlobalData.MineAppName = appName;
        NeededContent.OpenScene(LoadScene);
    }
}
