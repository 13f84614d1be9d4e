namespace CommonGameModule.Debugger;

/// <summary>
/// The developers' console: a small window that shows the frame rate, and a large one with tabs. It exists as long as the program runs.
/// In a build for players it is off, and can only be switched on if <see cref="SDKToolManager.IsCanShowGM"/> allows this.
/// </summary>
public sealed class DebuggerSystem : Component
{
    public const float DefaultWindowScale = 1;

    private const int TestModeOnValue = 1;
    private const int MaxPendingWindows = 100;
    private const float FpsMeasurementIntervalSeconds = 0.5f;
    private const float FpsReportIntervalSeconds = 120;

    public static readonly Rect DefaultIconRect = new(10, Screen.Height / 4, 100, 100);
    public static readonly Rect DefaultWindowRect = new(0, 0, Screen.Width, Screen.Height);

    private static DebuggerSystem? instance;

    private readonly DebuggerManager manager = new();
    private readonly DebuggerPanels panels;
    private readonly FpsCounter fpsCounter = new(FpsMeasurementIntervalSeconds);
    private readonly List<PendingDebuggerWindow> pendingWindows = [];
    private float nextFpsReportTime;

    [TemplateField] private DebuggerSkin skin = new();
    [TemplateField] private ReporterWindow consoleWindow = new();

    public DebuggerSystem() => panels = new DebuggerPanels(this);

    /// <summary>Null before the console has been created.</summary>
    public static DebuggerSystem? I => instance.IsAlive() ? instance : null;

    /// <summary>Whether the console is on. Once on, it stays on until the program ends.</summary>
    public bool ActiveWindow => manager.ActiveWindow;

    public bool ShowFullWindow { get; set; }

    public Rect IconRect { get; set; } = DefaultIconRect;

    public Rect WindowRect { get; set; } = DefaultWindowRect;

    public float WindowScale { get; set; } = DefaultWindowScale;

    /// <summary>The height of each row of tabs.</summary>
    public int ElementHeight => 50;

    /// <summary>The main row of tabs, with all windows of the console.</summary>
    public IDebuggerWindowGroup DebuggerWindowRoot => manager.DebuggerWindowRoot;

    internal float CurrentFps => fpsCounter.CurrentFps;

    /// <summary>Whether an error was logged since the log was emptied.</summary>
    internal bool HasLoggedErrors => consoleWindow.numOfLogsError > 0;

    /// <summary>Adds a window to the tabs that the path names. While the console is off, the window waits; a second one for the same path is ignored.</summary>
    public void RegisterDebuggerWindow(string path, IDebuggerWindow debuggerWindow, params object[] args)
    {
        if (ActiveWindow)
            manager.RegisterDebuggerWindow(path, debuggerWindow, args);
        else if (!pendingWindows.Exists(window => window.Path == path))
            pendingWindows.Add(new PendingDebuggerWindow(path, debuggerWindow, args));
    }

    /// <summary>Removes a window. Returns false if there is no such window, or if the console is off.</summary>
    public bool UnregisterDebuggerWindow(string path)
    {
        if (ActiveWindow)
        {
            var isGone = manager.UnregisterDebuggerWindow(path);
            // The removal may have selected another window. ShouldReenterWindow makes the next draw call its OnEnter.
            panels.ShouldReenterWindow |= isGone;
            return isGone;
        }

        pendingWindows.RemoveAll(window => window.Path == path);
        // In a build for players, the console may never be switched on. If too many windows wait for this, all are dropped to free their memory.
        if (pendingWindows.Count > MaxPendingWindows)
            pendingWindows.Clear();
        return false;
    }

    /// <summary>Null while the console is off.</summary>
    public IDebuggerWindow? GetDebuggerWindow(string path) => ActiveWindow ? manager.GetDebuggerWindow(path) : null;

    public bool SelectDebuggerWindow(string path) => ActiveWindow && manager.SelectDebuggerWindow(path);

    public void ResetLayout()
    {
        IconRect = DefaultIconRect;
        WindowRect = DefaultWindowRect;
        WindowScale = DefaultWindowScale;
    }

    /// <summary>Listens to the event bus of the new game, because each game has its own.</summary>
    internal void OnGameStarting()
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.AppChangeTestMode, OnAppChangeTestMode);
        MsgDispatcher.AddEventListener(GlobalEventType.AppChangeTestMode, OnAppChangeTestMode);
    }

    protected override void OnCreated()
    {
        if (I is not null)
        {
            Log.Info("场景里面有多个日志系统，删除后创建的一个");
            SceneObject.DestroyNow();
            return;
        }

        instance = this;
        Runtime.Current.Scenes.KeepAlive(SceneObject);
        OnGameStarting();
    }

    protected override void OnStarted()
    {
        panels.Skin = skin.CreateSkin();
        panels.IconSkin = skin.CreateIconSkin();
        if (GlobalData.IsReleaseVersion)
            Enabled = false;
        else
            EnableConsole();
    }

    protected override void OnFrame()
    {
        fpsCounter.Update(Time.UnscaledDelta);
        manager.Update(Time.Delta, Time.UnscaledDelta);
        if (Time.UnscaledSeconds <= nextFpsReportTime)
            return;
        nextFpsReportTime = Time.UnscaledSeconds + FpsReportIntervalSeconds;
        fpsCounter.LogReport("VexaID");
    }

    protected override void OnGui() => panels.Draw();

    private void OnAppChangeTestMode(object?[]? args)
    {
        if (args is not [int mode, ..])
            return;
        Log.Info("收到消息改变APP测试模式:" + mode);
        if (mode != TestModeOnValue || ActiveWindow || !SDKToolManager.Instance.IsCanShowGM())
            return;
        if (GlobalData.IsReleaseVersion)
        {
            SDKToolManager.Instance.ShowToast("警告！，正式包开了非正式模式");
            ReportManager.Instance.ReportGMToolOpen();
        }

        EnableConsole();
    }

    private void EnableConsole()
    {
        Enabled = true;
        manager.ActiveWindow = true;
        // Registered only now, because from then on the log window slows down every line of the log.
        manager.RegisterDebuggerWindow("游戏日志", consoleWindow);
        MsgDispatcher.SendMessage(GlobalEventType.GMWindowShow);
        foreach (var (path, window, args) in pendingWindows)
            manager.RegisterDebuggerWindow(path, window, args);
        pendingWindows.Clear();
        foreach (var (path, window) in BuiltInDebuggerWindows.CreateWindows())
            manager.RegisterDebuggerWindow(path, window);
    }
}
