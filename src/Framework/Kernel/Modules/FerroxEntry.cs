namespace Ferrox;

/// <summary>The registry of the framework's modules. It creates them on request, updates them in every frame, and switches from one game to the next.</summary>
public static class FerroxEntry
{
    private const string FrameworkPrefix = "Ferrox.";
    private const string LoadScene = "FerroxLoad";
    private const string NoGameName = "-1";
    private const string UnionGameHomeName = "0";
    private const int ThisEngineType = 1;
    private const float DefaultScreenDpi = 96;
    private const int NeverSleepTimeout = -1;

    // Sorted by priority. Adding or removing a module creates a new array, so that a loop over the old one is not disturbed.
    private static FerroxModule[] modules = [];

    /// <summary>Invoked at the end of every shutdown.</summary>
    public static Action? disposableActions { get; set; }

    /// <summary>Whether the modules have been started. A shutdown does not reset this.</summary>
    public static bool IsStarted { get; private set; }

    public static bool IsPauseGame => FerroxBehaviour.GetInstance().State == PauseState.Pause;

    /// <summary>The scene that the load scene opens when the player goes back to a menu of games.</summary>
    public static string GameMenuSceneName { get; private set; } = "";

    /// <summary>Whether the load scene leads to the menu and not to a game.</summary>
    public static bool IsGoGameMenu { get; private set; }

    /// <summary>How often the player has come to the home screen.</summary>
    public static int EnterHomeCount { get; private set; }

    /// <summary>Returns the module of this class. It is created when it is first requested, but not initialised or started.</summary>
    public static T GetModule<T>() where T : FerroxModule, new() => HaveModule<T>() ?? CreateModule<T>();

    /// <summary>As <see cref="GetModule{T}"/>, but returns null if the module does not exist yet.</summary>
    public static T? HaveModule<T>() where T : FerroxModule
        => typeof(T).FullName!.StartsWith(FrameworkPrefix, StringComparison.Ordinal)
            ? (T?)Array.Find(modules, static module => module.GetType() == typeof(T))
            : throw new ArgumentException($"You must get a Ferrox module, but '{typeof(T).FullName}' is not.");

    /// <summary>Returns all modules, those with the highest priority first.</summary>
    public static Queue<FerroxModule> GetAllModule() => new(modules);

    /// <summary>Initialises a module. The callback is called when the module is ready, which may be much later.</summary>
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

    /// <summary>Updates all modules, with the frame's time in scaled and real seconds. A module that throws is logged and does not stop the others.</summary>
    public static void Update(float elapsed, float realElapsed)
    {
        if (!IsStarted)
            return;
        foreach (var module in modules)
            if (IsRegistered(module))
                UpdateModule(module, elapsed, realElapsed);
    }

    public static void LateUpdate()
    {
        if (!IsStarted)
            return;
        foreach (var module in modules)
            if (IsRegistered(module))
                module.LateUpdate();
    }

    /// <summary>Updates only the module that loads content. This is called in place of Update as long as the game has not started.</summary>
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
        TryRun(static () => disposableActions?.Invoke(), "the clean-up after the game");
        GameLifetime.End();
    }

    /// <param name="setTimeScale">Whether to stop the game's time as well.</param>
    public static void PauseGame(bool pause, bool setTimeScale)
    {
        if (setTimeScale)
            Time.Scale = pause ? 0 : 1;
        if (FerroxBehaviour.GetInstance() is { IsReady: true } behaviour)
            behaviour.SetPause(pause, PauseSource.ActiveTriggerPause);
    }

    /// <summary>Applies the settings for the device and the log that are the same in all games.</summary>
    public static void CommonSettings()
    {
        VexaSDKManager.InitSDK();
        Utility.Converter.ScreenDpi = Screen.Dpi > 0 ? Screen.Dpi : DefaultScreenDpi;
        Screen.TargetFrameRate = AppSetting.GameFrameRate;
        Screen.SleepTimeout = NeverSleepTimeout;
        AdsManager.Instance.GameName = $"{AppSetting.MineGameName},{AppSetting.mineGameModelName}";
        ConfigureLog();
        PackedAssets.Load<ResourceCollection>(nameof(ResourceCollection))?.CheckDomainGroup();
        FerroxBehaviour.GetInstance().SampleNetReport();
    }

    /// <summary>Leaves the running game and starts a game of this engine. It can be the same game.</summary>
    /// <param name="gameMenuScene">The scene with the menu of games; empty to keep the present one.</param>
    public static void StartGame(string appName, string gameMenuScene) => TransitionAnima.I.Hide(() =>
    {
        if (gameMenuScene.Length > 0)
            GameMenuSceneName = gameMenuScene;
        MsgDispatcher.SendMessage(GlobalEventType.ReadyExitGame);
        AdsManager.Instance.HideBanner();
        OpenLoadScene(appName, toMenu: false);
    });

    public static void BackToGameGameMenu() => TransitionAnima.I.Hide(() =>
    {
        AdsManager.Instance.HideBanner();
        MsgDispatcher.SendMessage(GlobalEventType.ReadyExitGame);
        OpenLoadScene(SDKToolManager.Instance.IsGameHomeEngine ? UnionGameHomeName : NoGameName, toMenu: true);
    });

    /// <summary>Leaves the running game and starts a game of another engine.</summary>
    public static void StartOtherEngineGame(int engineType, string gameName)
    {
        if (engineType == ThisEngineType)
        {
            CLog.Error($"'{gameName}' is a game of this engine; start it with StartGame.");
            return;
        }

        MsgDispatcher.SendMessage(GlobalEventType.ReadyExitGame);
        GlobalData.EngineType = engineType;
        GlobalData.GameName = gameName;
        OpenLoadScene(NoGameName, toMenu: false);
    }

    /// <summary>To be called when the player comes to the home screen, where permissions are requested and the platform may tell about updates.</summary>
    public static void EnterHomeUI()
    {
        PermissionMgr.TriggerRequestPermission(++EnterHomeCount, Time.ScaledSeconds);
        AppUserManager.Instance.ShowUpdateDalogStatic();
    }

    // Checked before each update, because a module that was updated earlier in the same frame may have removed this one.
    private static bool IsRegistered(FerroxModule module) => Array.IndexOf(modules, module) >= 0;

    private static void UpdateModule(FerroxModule module, float elapsed, float realElapsed)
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
        // A new module comes after those with the same priority.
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

        TryRun(module.Shutdown, "the shutdown of " + module.GetType().Name);
    }

    // A step that throws must not keep the other modules from saving the player's data, nor the next game from starting.
    private static void TryRun(Action step, string name)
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

    private static void ConfigureLog()
    {
        var isRelease = GlobalData.IsReleaseVersion;
        var isOn = !isRelease || SDKToolManager.Instance.IsSupportLogStatic();
        CLog.SetIsShowLog(isOn);
        if (!isRelease || !isOn)
            return;
        SDKToolManager.Instance.ShowToast("警告：正式包开启了日志");
        ReportManager.Instance.ReportGMLogOpen();
    }

    private static void OpenLoadScene(string appName, bool toMenu)
    {
        IsGoGameMenu = toMenu;
        GlobalData.MineAppName = appName;
        RequiredContent.OpenSceneOrExit(LoadScene);
    }
}
