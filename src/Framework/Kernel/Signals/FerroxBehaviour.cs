namespace Ferrox;

/// <summary>Turns signals of the application, such as a loss of focus, into one pause of the game. Each source of a pause has a priority.</summary>
public sealed class FerroxBehaviour : Component
{
    private const string NetReportThresholdKey = "net_status_game_statistic_filter";
    private const int DefaultNetReportThreshold = 20;
    private const int UnsetNetReportRatio = -1;

    public static int MainThreadId { get; private set; }

    public PauseState State { get; private set; }

    /// <summary>The source of the present pause, or of the last one.</summary>
    public PauseSource CurrentPauseSource { get; private set; }

    /// <summary>Whether the framework is initialised. Before that, the application's signals are ignored.</summary>
    public bool IsReady { get; private set; }

    /// <summary>Whether reports about the network are switched off.</summary>
    public bool NetReportOff { get; private set; } = true;

    public DomainData Domains { get; private set; } = new();

    public bool HasFocus { get; private set; } = true;

    public static FerroxBehaviour GetInstance() => PersistentComponent<FerroxBehaviour>.Instance;

    public static void Init()
    {
        CLog.ReleaseLog("初始化FerroxBehaviour");
        GetInstance().IsReady = true;
        MainThreadId = Environment.CurrentManagedThreadId;
    }

    /// <summary>Starts or ends a pause. Only the highest source that has paused the game, or one above it, can end the pause.</summary>
    public void SetPause(bool pause, PauseSource source)
    {
        if (pause)
            Pause(source);
        else if (State == PauseState.Pause && source >= CurrentPauseSource)
            Resume(source);
    }

    /// <summary>Decides at random, once for each player, whether reports about the network are sent.</summary>
    public void SampleNetReport()
    {
        var ratio = GlobalData.NetReportUserRatio;
        if (ratio == UnsetNetReportRatio)
        {
            ratio = RandomHelper.Random(1, 100);
            GlobalData.NetReportUserRatio = ratio;
            UserDataPrefs.OnSave();
        }

        CLog.FrameworkLog("网络随机上报1:" + ratio);
        var threshold = DefaultNetReportThreshold;
        if (AppInfoManager.Instance.GetOnlineConfigParams(NetReportThresholdKey) is { Length: > 0 } parameter)
            _ = int.TryParse(parameter, out threshold);
        CLog.FrameworkLog("网络随机上报2:" + threshold);
        NetReportOff &= ratio < threshold;
    }

    /// <summary>Returns the domain that a game uses for a service, from the table of test domains; empty if the table has none.</summary>
    public string GetDomainValue(string gameName, int domainType, string businessName) => Domains.GetValue(gameName, domainType, businessName);

    /// <summary>Loads the table of test domains again. A release build has no such table, so this does nothing there.</summary>
    public void LoadDomainConfig()
    {
        if (!GlobalData.IsReleaseVersion)
            StartRoutine(TestDomainTable.Download(table => Domains = table));
    }

    protected override void OnFocusChanged(bool hasFocus)
    {
        if (!IsReady)
            return;
        if (HasFocus != hasFocus)
        {
            HasFocus = hasFocus;
            MsgDispatcher.SendMessage(GlobalEventType.GameFocus, hasFocus);
        }

        SetPause(!hasFocus, PauseSource.AppFocus);
    }

    protected override void OnPauseChanged(bool isPaused)
    {
        if (IsReady)
            SetPause(isPaused, PauseSource.AppPause);
    }

    private void Pause(PauseSource source)
    {
        if (State == PauseState.Pause)
        {
            CurrentPauseSource = (PauseSource)Math.Max((int)source, (int)CurrentPauseSource);
            return;
        }

        State = PauseState.Pause;
        CurrentPauseSource = source;
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, true, source);
    }

    private void Resume(PauseSource source)
    {
        State = PauseState.Normal;
        CLog.FrameworkLog(source == CurrentPauseSource
            ? $"GamePause：游戏继续  来源[{source}]"
            : $"GamePause：被更高优先级来源解除暂停  来源[{source}]  当前状态来源[{CurrentPauseSource}]");
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, false, CurrentPauseSource);
    }
}
