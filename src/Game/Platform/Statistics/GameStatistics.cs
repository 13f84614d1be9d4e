/*
 * Turns events of the game into typed records and hands them to ReportManager. Nearly all reports
 * build a log line and a record and pass both to LogAndSend, which fills in the game's name;
 * ReportOpenUI sends plain strings itself. Stage events depend on order: ReportStartMode stores
 * the mode that ReportGameStates later writes into its records, and ReportGameStates stays silent
 * while AppSetting.mineGameModel is None.
 */
using VexaSDK.NewReport.JsonProperties;

namespace Proj_pavik;

/// <summary>Reports events of the game to the statistics.</summary>
public static class GameStatistics
{
    /// <summary>
    /// Indexed by the numeric value of ReportCheckPointState, so the order here must match that
    /// enum. The nine names cover the values 0 to 8; a state beyond them would throw in
    /// ReportGameStates before anything is logged or sent.
    /// </summary>
    private static readonly string[] StateLogNames = ["开始", "时长", "进入前台", "进入后台", "暂停", "继续", "复活", "失败", "完成"];

    private static ReportManager ReportManager => ReportManager.Instance;

    /// <summary>
    /// Asked from PerGame on each access and not kept in a field, so the mode belongs to whichever
    /// Play is current at that moment.
    /// </summary>
    private static Play CurrentPlay => PerGame<Play>.Instance;

    /// <param name="timedAs">The mode under which the stages are timed; if it is null, the stages aren't reported.</param>
    public static void ReportStartMode(ReportGameMode mode, MineGameModel? timedAs)
    {
        // The mode is stored even when timedAs is null. Such a call leaves the timing as it was,
        // so the stages stay unreported only if ReportEndMode has run since the last timed mode.
        CurrentPlay.Mode = mode;
        if (timedAs is { } model)
            ReportManager.StartGameModel(model);
    }

    /// <summary>
    /// Only the timing ends here; the mode in CurrentPlay keeps its value until the next
    /// ReportStartMode.
    /// </summary>
    public static void ReportEndMode() => ReportManager.StartGameModel(MineGameModel.None);

    /// <summary>Reports an event of a stage. Between <see cref="ReportEndMode"/> and the start of the next mode that is timed, nothing is reported.</summary>
    /// <param name="param">The wave that the player has reached, from 1 on; only used if the stage is lost.</param>
    public static void ReportGameStates(ReportCheckPointState state, int levelId, int param)
    {
        if (AppSetting.mineGameModel == MineGameModel.None)
            return;
        var line = $"关卡{StateLogNames[(int)state]}上报:{AppSetting.MineGameName},{AppSetting.mineGameModelName},关卡ID:{levelId}";
        // The name of the enum member itself goes into the records, so renaming a member of
        // ReportGameMode changes the reported data.
        var mode = CurrentPlay.Mode.ToString();
        switch (state)
        {
            case ReportCheckPointState.GameStart:
                LogAndSend(ReportManager.NewReportGameStart, line, CreateStartEvent(levelId, mode));
                break;
            case ReportCheckPointState.GameIng:
                LogAndSend(ReportManager.NewReportGameProgress, line, new game_progress { mode_level = levelId, mode_level_name = mode });
                break;
            case ReportCheckPointState.GameRevive:
                LogAndSend(ReportManager.NewReportGameRevive, line, new game_revive { mode_level = levelId, mode_level_name = mode });
                break;
            case ReportCheckPointState.GameFail:
                // The step is how far the P_M1 counter of this level has moved beyond the one
                // under old_P_M1: 7 against 4 reports 3.
                LogAndSend(ReportManager.NewReportGameFail, line, new game_fail
                {
                    mode_level = levelId,
                    mode_level_name = mode,
                    activity_param1 = param.ToString(),
                    activity_step_old = GetLevelCounter(StrConst.P_M1, levelId) - GetLevelCounter(StrConst.old_P_M1, levelId),
                });
                break;
            case ReportCheckPointState.GameComplete:
                // Here activity_step_old takes the whole P_M1 counter, not the difference that a
                // lost stage reports, so the field can't be compared between the two events.
                LogAndSend(ReportManager.NewReportGameComplete, line, new game_complete
                {
                    mode_level = levelId,
                    mode_level_name = mode,
                    activity_step_old = GetLevelCounter(StrConst.P_M1, levelId),
                    activity_param1 = GetLevelCounter(StrConst.P_MS1, levelId).ToString(),
                    activity_param2 = GetLevelCounter(StrConst.P_MS2, levelId).ToString(),
                    activity_param3 = GetLevelCounter(StrConst.P_MS3, levelId).ToString(),
                });
                break;
            // StateLogNames has nine entries, but only five states have a case above. The others
            // leave a line in the log and send nothing.
            default:
                WriteLog(line);
                break;
        }
    }

    /// <param name="values">Further values, whose meaning depends on the event. Values that are missing aren't reported.</param>
    public static void ReportActivityEvents(ReportActivityEvent activityEvent, ActivityType type, params string[] values)
    {
        var name = type.ToString();
        var about = $"上报:{AppSetting.MineGameName},{name}";
        switch (activityEvent)
        {
            case ReportActivityEvent.ActivtyUnlock:
                LogAndSend(ReportManager.NewReport_activity_unlock, "活动解锁" + about, new activity_unlock
                {
                    activity_name = name,
                    activity_param = Value(0),
                    activity_param1 = Value(1),
                });
                break;
            case ReportActivityEvent.ActivitySuccess:
                // The log shows at most five values because the record has room for five; further
                // ones are dropped from both.
                LogAndSend(ReportManager.NewReport_activity_success, $"活动过程{about},values:{string.Join(' ', values.Take(5))}", new activity_success
                {
                    activity_name = name,
                    activity_mode1 = Value(0),
                    activity_mode2 = Value(1),
                    activity_mode3 = Value(2),
                    activity_param1 = Value(3),
                    activity_param2 = Value(4),
                });
                break;
            case ReportActivityEvent.ActivityStart:
                LogAndSend(ReportManager.NewReport_activity_start, "活动开启" + about, new activity_start
                {
                    activity_name = name,
                    activity_mode = Value(0),
                    activity_param = Value(1),
                });
                break;
            case ReportActivityEvent.ActivityReward:
                // A missing third value leaves the step null, so that it differs from a reported
                // 0. With the values "a", "b" and "12", the text "12" is converted to a number.
                LogAndSend(ReportManager.NewReport_activity_reward, "活动领奖" + about, new activity_reward
                {
                    activity_name = name,
                    activity_mode = Value(0),
                    activity_param = Value(1),
                    activity_step_old = Value(2) is { } step ? Utils_Mathf.StrToInt(step) : null,
                });
                break;
            case ReportActivityEvent.ActivityComplete:
                LogAndSend(
                    ReportManager.NewReport_activity_complete,
                    "活动完成" + about,
                    new activity_complete { activity_name = name, activity_param = Value(0) });
                break;
        }

        // Gives null past the end: with two values, Value(2) is null. The same position lands in
        // different fields, for example Value(1) in activity_param1 for an unlock but in
        // activity_mode2 for a success, so callers must order the values by event.
        string? Value(int index) => values.ElementAtOrDefault(index);
    }

    /// <summary>Reports rewards only; other events are ignored.</summary>
    public static void ReportActivityEvents(ReportActivityEvent activityEvent, ActivityType type,
        string mode, string param1, string param2, int step1, int step2)
    {
        // This form fills activity_mode1 and activity_param1, whereas a reward reported through
        // the other overload uses activity_mode and activity_param. Moving a call from one to the
        // other therefore moves its data to other fields.
        if (activityEvent == ReportActivityEvent.ActivityReward)
            LogAndSend(ReportManager.NewReport_activity_reward, $"活动领奖上报:{AppSetting.MineGameName},{type}", new activity_reward
            {
                activity_name = type.ToString(),
                activity_mode1 = mode,
                activity_param1 = param1,
                activity_param2 = param2,
                activity_step_old = step1,
                activity_step_old2 = step2,
            });
    }

    /// <param name="extra">A further value. Like the level, it is reported only for improvements.</param>
    public static void ReportDevelopEvents(ReportDevelopEvent developEvent, DevelopTarget target, DevelopObject kind, int id, int level, int extra)
    {
        var about = $"上报:{AppSetting.MineGameName},目标:{target},对象:{kind}";
        // An event other than these two ends without a log line, since the text above is only
        // written through LogAndSend.
        if (developEvent == ReportDevelopEvent.DevelopLvUp)
            LogAndSend(ReportManager.NewReport_develop_levelup, "养成点升级" + about, new develop_levelup
            {
                develop_type = target.ToString(),
                develop_type2 = kind.ToString(),
                develop_type3 = id.ToString(),
                develop_lv = level,
                economy_type = extra.ToString(),
            });
        else if (developEvent == ReportDevelopEvent.DevelopUnlock)
            LogAndSend(ReportManager.NewReport_develop_unlock, "养成点解锁" + about, new develop_unlock
            {
                develop_type = target.ToString(),
                develop_type2 = kind.ToString(),
                develop_type3 = id.ToString(),
            });
    }

    /// <param name="withRemaining">Whether the report also contains how many of the item the player has now.</param>
    public static void ReportItemEvents(ReportItemEvent itemEvent, int itemId, ItemWayInfo way, int change, bool withRemaining)
    {
        // Without withRemaining the count is 0, which in the record looks the same as having none
        // left. Otherwise it is read at this moment, so it includes the change only if the caller
        // has already booked it.
        var remaining = withRemaining ? UserItemControl.I.GetItemNum(itemId) : 0;
        var about = $"上报:{AppSetting.MineGameName},物品ID:{itemId},物品数量变化:{change},剩余数量:{remaining}";
        // The change is sent exactly as given. The type of the record, not a sign added here,
        // tells a cost from a gain.
        if (itemEvent == ReportItemEvent.ItemCost)
            LogAndSend(ReportManager.NewReport_item_cost, "物品使用" + about, new item_cost
            {
                item_id = itemId,
                item_number = change,
                item_count = remaining,
                item_type1 = (int)way.ItemWay,
                activity_param1 = way.msg,
            });
        else if (itemEvent == ReportItemEvent.ItemGet)
            LogAndSend(ReportManager.NewReport_item_get, "物品获得" + about, new item_get
            {
                item_id = itemId,
                item_number = change,
                item_count = remaining,
                item_type1 = (int)way.ItemWay,
                activity_param1 = way.msg,
            });
    }

    public static void ReportOpenUI(UIOpenName name)
    {
        // NewReportOpenUI takes strings instead of a record, so this bypasses LogAndSend and the
        // game's name appears only in the log line.
        WriteLog($"界面开启上报：{AppSetting.MineGameName},界面名称：{name}");
        ReportManager.NewReportOpenUI(name.ToString(), "");
    }

    /// <summary>Reports that the player has watched a video to its end, or used a ticket instead. It is reported as an item with a negative id.</summary>
    public static void ReportADEvent(int advertId, bool isTicket, string param1, string param2)
    {
        var message = $"广告播放成功信息:{AppSetting.MineGameName},广告ID:{advertId},是否用券:{isTicket},参数1:{param1},参数2:{param2}";
        // Video 12 is sent as item -12, which keeps it apart from items with positive ids. The
        // ticket flag takes the first parameter field as "True" or "False", so param1 and param2
        // each move up by one, to activity_param2 and activity_param3.
        LogAndSend(ReportManager.NewReport_item_get, message, new item_get
        {
            item_id = -advertId,
            item_number = 1,
            item_count = 1,
            activity_param1 = isTicket.ToString(),
            activity_param2 = param1,
            activity_param3 = param2,
        });
    }

    private static game_start CreateStartEvent(int levelId, string mode)
    {
        // Fetched once, so that attack, HP and the combined text in the record all come from the
        // same set of properties.
        var properties = PlayerPropertiesManager.Instance.GetAll(force: false);
        return new game_start
        {
            mode_level = levelId,
            mode_level_name = mode,
            mode_currentnum = PlayerPropertiesManager.Instance.GetTotalRank(),
            mode_level_skin = SetDataManager.Instance.GetData(GlobalConst.SetShip1).ToString(),
            activity_mode = WingmanControl.I.GetCurrentUseWingman(0).ToString(),
            activity_step_old2 = properties.Attack,
            activity_step_old3 = properties.HP,
            activity_param = properties.AppendAll(),
        };
    }

    /// <summary>
    /// The key is the prefix followed directly by the level's id, so a counter is found only if it
    /// was stored under exactly that form.
    /// </summary>
    private static int GetLevelCounter(string prefix, int levelId) => PlayDataControl.I.GetData(prefix + levelId);

    /// <summary>
    /// T ties the send method to its record, so a pair that doesn't fit won't compile. The record
    /// is built before this method runs; if reading its values throws, not even the log line
    /// appears. The line is written before sending, so it remains if the sending fails.
    /// </summary>
    private static void LogAndSend<T>(Action<T> send, string line, T record) where T : NewReportJsonPropertiesBase
    {
        WriteLog(line);
        record.game_name = AppSetting.MineGameName;
        send(record);
    }

    private static void WriteLog(string line) => CLog.LogByColor(Utils_Log.Yellow, line);

    private sealed class Play
    {
        /// <summary>
        /// Reported as the mode until ReportStartMode sets another one for this Play.
        /// </summary>
        public ReportGameMode Mode = ReportGameMode.LevelMode;
    }
}
