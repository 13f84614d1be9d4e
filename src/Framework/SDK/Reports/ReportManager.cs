using VexaSDK.NewReport.JsonProperties;

namespace VexaSDK;

/// <summary>Reports what happens in the game to the platform's statistics, as simple counters and as records with more data.</summary>
public sealed partial class ReportManager : SDKFacade<ReportManager>
{
    private readonly Dictionary<Type, NewReportJsonPropertiesBase> records = [];
    private readonly GameLevelReport levelReport;

    public ReportManager() => levelReport = new GameLevelReport(this);

    public static UseReportType useReportType { get; set; } = UseReportType.ALL;

    public static bool isUseOldReport => useReportType is UseReportType.OldReport or UseReportType.ALL;

    public static bool isUseNewReport => useReportType is UseReportType.NewReport or UseReportType.ALL;

    /// <summary>To be called at the start of each game, because each game has its own event bus and reports.</summary>
    public void InitReportManager()
    {
        StopListening();
        records.Clear();
        mode_Level = 0;
        MsgDispatcher.AddEventListener(GlobalEventType.MineGameExitLogic, OnGameExit);
        MsgDispatcher.AddEventListener(GlobalEventType.GameFocus, OnGameFocus);
        MsgDispatcher.AddEventListener(GlobalEventType.NewGamePause, OnGamePause);
    }

    /// <summary>Returns the record of this class, with the game's name. It is used for all reports, and still has the values of the last one.</summary>
    /// <param name="clear">Whether to clear all values except for the game's name.</param>
    /// <param name="isNew">Whether to create another record, even if there already is one.</param>
    public T GetNewReportJsonData<T>(bool clear, bool isNew = false) where T : NewReportJsonPropertiesBase, new()
    {
        if (!records.TryGetValue(typeof(T), out var record))
        {
            record = new T();
            records.Add(typeof(T), record);
        }
        else if (isNew)
        {
            record = new T();
        }

        if (clear)
            record.ClearProperties();
        record.game_name = GameName;
        return (T)record;
    }

    public void OnNewEvent(NewReportJsonPropertiesBase record)
    {
        if (isUseNewReport)
            OnNewEvent(record.GetEventKey(), GetPropertiesJson(record, nameof(OnNewEvent)));
    }

    /// <summary>Reports an event of which the platform only counts the first one.</summary>
    public void OnNewEventOnlyOnce(NewReportJsonPropertiesBase record)
    {
        if (isUseNewReport)
            OnNewEventOnlyOnce(record.GetEventKey(), GetPropertiesJson(record, nameof(OnNewEventOnlyOnce)));
    }

    /// <param name="count">How much to add to the counter. 0 means 1, which is the platform's default.</param>
    public void ReportEvent(string key, string label, int count = 0)
    {
        if (!isUseOldReport)
            return;
        if (count != 0)
            OnEvent(key, label, count);
        else
            OnEvent(key, label);
    }

    /// <summary>Reports an event of which the platform only counts the first one with this key and label.</summary>
    public void OnEvenToOnlyOnce(string key, string label, int count = 1)
    {
        if (!isUseOldReport)
            return;
        CLog.ReportLog($"上报：OnEvenToOnlyOnce:key[<b>{key}</b>]--label[{label}]--count[{count}]");
        OnEventOnlyOnce(key, label, count);
    }

    public void ReportGameTimes(string key, int milliseconds, string label)
    {
        if (!isUseOldReport)
            return;
        if (label.Length > 0)
            OnEventDuration(key, label, milliseconds);
        else
            OnEventDuration(key, milliseconds);
    }

    /// <summary>Returns true only at the first call for an event. For platforms that cannot recognise the first report of an event.</summary>
    public bool CheckWebGLEventOnce(string eventId)
    {
        var known = CashDataUtility.SDKCashData.OnceReportKeys;
        if (known.Contains(eventId))
        {
            CLog.SDKLog($"WX：单次上报事件[{eventId}]已经上报过");
            return false;
        }

        known.Add(eventId);
        CashDataUtility.SaveCashData();
        return true;
    }

    /// <summary>Reports a step on the way to a rewarded video: 1 the button is there, 2 a video is ready, 3 the button was pressed.</summary>
    public void TrackVideo(int type) => TrackVideoStatic(type);

    protected override void OnFrame()
    {
        gameTimer.Update();
        modeTimer.Update();
        levelReport.Update();
    }

    protected override void OnQuitting() => EndTimers();

    private static string GameName => AppSetting.GameCode.Length > 0 ? AppSetting.GameCode : AppSetting.MineGameName;

    // The properties may identify the player, so only their length is logged.
    private static string GetPropertiesJson(NewReportJsonPropertiesBase record, string way)
    {
        record.game_name ??= GameName;
        var properties = record.ToJson();
        CLog.ReportLog($"上报：{way}:key[<b>{record.GetEventKey()}</b>]--JsonProperties[{properties.Length} characters]");
        return properties;
    }

    private void StopListening()
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.MineGameExitLogic, OnGameExit);
        MsgDispatcher.RemoveEventListener(GlobalEventType.GameFocus, OnGameFocus);
        MsgDispatcher.RemoveEventListener(GlobalEventType.NewGamePause, OnGamePause);
    }

    private void OnGameExit(object?[]? args)
    {
        EndTimers();
        StopListening();
    }

    private void OnGameFocus(object?[]? args)
    {
        if (args is [bool hasFocus, ..])
            levelReport.OnGameFocus(hasFocus);
    }

    private void OnGamePause(object?[]? args)
    {
        if (args is not [bool isPaused, ..])
            return;
        foreach (var timer in (ReadOnlySpan<Timer>)[gameTimer, modeTimer])
            if (isPaused)
                timer.Pause();
            else
                timer.Continue();
        levelReport.OnGamePause(isPaused);
    }

    private void EndTimers()
    {
        gameTimer.Stop();
        modeTimer.Stop();
        levelReport.Stop();
    }
}
