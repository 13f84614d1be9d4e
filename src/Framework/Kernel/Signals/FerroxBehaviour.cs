namespace Ferrox;

/// <summary>The framework's one persistent component: it turns the application's signals into one pause with a priority.</summary>
public sealed class FerroxBehaviour : Component
{
    private const string NetReportThreshold = "net_status_game_statistic_filter";
    private const int UsualNetReportThreshold = 20;
    private const int NotDrawn = -1;

    public static int MainThreadId { get; private set; }

    public PauseState State { get; private set; }

    /// <summary>What holds the pause, or held the last one.</summary>
    public PauseSource CurrentPauseSource { get; private set; }

    /// <summary>Until then the application's signals are not heard.</summary>
    public bool IsReady { get; private set; }

    /// <summary>While true, no reports about the network are sent.</summary>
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

    /// <summary>A source can take over a pause from a lower one and end only what it could take over.</summary>
    public void SetPause(bool pause, PauseSource source)
    {
        if (pause)
            Pause(source);
        else if (State == PauseState.Pause && source >= CurrentPauseSource)
            Continue(source);
    }

    /// <summary>Draws once for each player whether reports about the network are sent.</summary>
    public void SampleNetReport()
    {
        var ratio = GlobalData.NetReportUserRatio;
        if (ratio == NotDrawn)
        {
            GlobalData.NetReportUserRatio = ratio = RandomHelper.Random(1, 100);
            UserDataPrefs.OnSave();
        }

        CLog.FrameworkLog("网络随机上报1:" + ratio);
        var threshold = UsualNetReportThreshold;
        if (AppInfoManager.Instance.GetOnlineConfigParams(NetReportThreshold) is { Length: > 0 } parameter)
            _ = int.TryParse(parameter, out threshold);
        CLog.FrameworkLog("网络随机上报2:" + threshold);
        NetReportOff &= ratio < threshold;
    }

    /// <summary>The domain of a business of a game; empty when the table has none.</summary>
    public string GetDomainValue(string gameName, int domainType, string businessName) => Domains.GetValue(gameName, domainType, businessName);

    /// <summary>Reads the table of test domains anew; a release build has none.</summary>
    public void LoadDomainConfig()
    {
        if (!GlobalData.IsReleaseVersion)
            StartRoutine(DomainTable.Read(table => Domains = table));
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

    private void Continue(PauseSource source)
    {
        State = PauseState.Normal;
        CLog.FrameworkLog(source == CurrentPauseSource
            ? $"GamePause：游戏继续  来源[{source}]"
            : $"GamePause：被更高优先级来源解除暂停  来源[{source}]  当前状态来源[{CurrentPauseSource}]");
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, false, CurrentPauseSource);
    }
}
