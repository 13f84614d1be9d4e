/*
 * Passes the calls of features on to CountdownManager, which holds the countdowns and the clock;
 * the only state here is the timing of clock refreshes. After login it starts the manager, which
 * then counts the seconds itself. Updata sets that count back to the device's clock about once a
 * minute, and a regained focus does so at once. Countdowns can be registered before the login, but
 * none ends until the manager has started.
 */
namespace Proj_pavik;

/// <summary>Gives features access to the countdowns of <see cref="CountdownManager"/>, and keeps the game's clock in step with that of the device.</summary>
public sealed class CountdownControl : RichControlBase<CountdownControl>
{
    private const int SecondsPerMinute = 60;

    private float secondsSinceRefresh;
    /// <summary>
    /// Zero at first, so the first active update refreshes the clock at once; afterwards the wait
    /// is at most 60 seconds.
    /// </summary>
    private float refreshIntervalSeconds;

    private static CountdownManager CountdownManager => CountdownManager.Instance;

    /// <summary>
    /// The manager can correct countdowns only when the server's time is known, so it tries again
    /// when that arrives. Before Start this does nothing, but Start makes the same correction
    /// itself.
    /// </summary>
    public override void DefaultListener() => RegListener(GlobalEventType.ReceiveServerTime, static _ => CountdownManager.CorrectFutureCountdowns());

    public override void InitAfterLogin()
    {
        ExploreSystemControl.Instance.InitModel();
        // Ends overdue countdowns at once and calls their listeners. The explore model is set up
        // before, because the reset at four in the morning also refuels through
        // ExploreSystemControl.
        CountdownManager.Start();
        EngineAgencyManager.Instance.AddEvent(UME.OnFocus, OnFocusChanged);
        SwitchListener(true);
    }

    public override void Updata(float elapsed, float realElapsed)
    {
        if (!ActiveUpdate)
            return;
        secondsSinceRefresh += realElapsed;
        if (secondsSinceRefresh < refreshIntervalSeconds)
            return;
        RefreshTimeScale();
        secondsSinceRefresh = 0;
        refreshIntervalSeconds = SecondsPerMinute;
    }

    public override void OnDispose()
    {
        EngineAgencyManager.Instance.RemoveEvent(UME.OnFocus, OnFocusChanged);
        base.OnDispose();
    }

    public void RegisterCDData(string key, long endTime, string msgKey, string[]? msgValues) => RegisterCDData(new CDData(key, endTime, msgKey, msgValues));

    /// <summary>Adds a countdown that starts again after each interval, in seconds.</summary>
    public void RegisterCDData(string key, long endTime, string msgKey, string[]? msgValues, int interval)
        => RegisterCDData(new CDData(key, endTime, msgKey, msgValues, interval));

    /// <inheritdoc cref="CountdownManager.RegisterCDData"/>
    public void RegisterCDData(CDData countdown) => CountdownManager.RegisterCDData(countdown);

    /// <inheritdoc cref="CountdownManager.RemoveCDData"/>
    public void RemoveCDData(string key) => CountdownManager.RemoveCDData(key);

    public bool CheckCDExist(string key) => CountdownManager.CheckCDExist(key);

    /// <inheritdoc cref="CountdownManager.GetCountdownTime"/>
    public long GetCountdownTime(string key) => CountdownManager.GetCountdownTime(key);

    /// <inheritdoc cref="CountdownManager.PeekCountdownTime"/>
    public long PeekCountdownTime(string key) => CountdownManager.PeekCountdownTime(key);

    public long GetCountdownEndTime(string key) => CountdownManager.GetCountdownEndTime(key);

    /// <inheritdoc cref="CountdownManager.AdvanceCDData"/>
    public bool AdvanceCDData(string key, int seconds, bool checkOnly) => CountdownManager.AdvanceCDData(key, seconds, checkOnly);

    public void SortCDDataList() => CountdownManager.SortCDDataList();

    /// <inheritdoc cref="CountdownManager.RefreshTimeScale"/>
    public void RefreshTimeScale() => CountdownManager.RefreshTimeScale();

    /// <summary>Sets the game's clock to that of the device at once, and again at each full minute.</summary>
    public void SetTimeCountDown()
    {
        RefreshTimeScale();
        secondsSinceRefresh = 0;
        // At 45 seconds past the minute this waits 15 seconds, at 0 seconds a whole minute.
        refreshIntervalSeconds = SecondsPerMinute - DateTools.GetUTCNow().Second;
    }

    /// <inheritdoc cref="CountdownManager.GetNextRefreshIntegralDate"/>
    public long GetNextRefreshIntegralDate(TimerBase point) => CountdownManager.GetNextRefreshIntegralDate(point);

    private void OnFocusChanged(bool isGained)
    {
        if (isGained)
            SetTimeCountDown();
    }
}
