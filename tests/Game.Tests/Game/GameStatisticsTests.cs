/*
 * Compares the analytics events that GameStatistics sends to the platform with their exact text,
 * including the order of the properties. The test platform records each call as a string, and
 * GetSentEvents picks the events out of that record. The record is never emptied within a test, so
 * a later check sees the earlier events too. A mode has to be started before stage reports count.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class GameStatisticsTests : IDisposable
{
    private readonly GameRun game = new();

    /// <summary>
    /// This name comes back as game_name at the end of every expected event.
    /// </summary>
    public GameStatisticsTests() => AppSetting.MineGameName = "Pavik";

    public void Dispose() => game.Dispose();

    [Fact]
    public void AStageReportsItsStartPauseAndEnd()
    {
        // No mode has been started yet, so this report is dropped.
        GameStatistics.ReportGameStates(ReportCheckPointState.GameStart, 1001, 0);
        Assert.Empty(GetSentEvents());

        GameStatistics.ReportStartMode(ReportGameMode.LevelMode, MineGameModel.LevelModel);
        PlayDataControl.I.SetData("P_M11001", 3);
        PlayDataControl.I.SetData("P_Mission_Pass_1001", 1);
        GameStatistics.ReportGameStates(ReportCheckPointState.GameStart, 1001, 0);
        // 150 frames are 2.5 seconds, which the events below give as a _duration of 2.
        game.RunFrames(150);
        GameStatistics.ReportGameStates(ReportCheckPointState.GamePause, 1001, 0);
        GameStatistics.ReportGameStates(ReportCheckPointState.GameFail, 1001, 4);
        // The start, pause and failure become game_start, level_gaming and game_fail. The last
        // argument of the failure report, 4, is sent as the text "4" in activity_param1. The long
        // activity_param is computed, not written out, because it depends on what PropertiesDic
        // collects.
        Assert.Equal(
        [
            """onNewEvent(game_start, {"mode_level":1001,"mode_name":"LevelModel","activity_mode":"0","activity_param":"""
                + $"\"{new PropertiesDic().AppendAll()}\""
                + ""","mode_level_skin":"0","activity_step_old2":0,"activity_step_old3":0,"mode_currentnum":0"""
                + ""","mode_level_name":"LevelMode","game_name":"Pavik"})""",
            """onNewEvent(level_gaming, {"mode_level":1001,"mode_name":"LevelModel","_duration":2,"game_name":"Pavik"})""",
            """onNewEvent(game_fail, {"mode_level":1001,"mode_name":"LevelModel","activity_step_old":2,"activity_param1":"4","_duration":2"""
                + ""","mode_level_name":"LevelMode","game_name":"Pavik"})""",
        ], GetSentEvents());

        GameStatistics.ReportEndMode();
        // The statistics don't follow this mode, so nothing more is reported.
        GameStatistics.ReportStartMode(ReportGameMode.NewInfinity, timedAs: null);
        GameStatistics.ReportGameStates(ReportCheckPointState.GameStart, 1001, 0);
        // Still the three events from before: neither the end of the mode nor the new one added
        // any that GetSentEvents returns.
        Assert.Equal(3, GetSentEvents().Length);
    }

    [Fact]
    public void ItemAndActivityEventsAreReported()
    {
        // An advertisement is reported as an item that the player got, with its number negated: 7
        // becomes item_id -7.
        GameStatistics.ReportADEvent(7, isTicket: true, "a", "b");
        // Without the remaining amount, item_count is 0 although three items were spent; the three
        // go into item_number.
        GameStatistics.ReportItemEvents(ReportItemEvent.ItemCost, 12, new ItemWayInfo(ItemWay.消耗_飞机升级, 25), 3, withRemaining: false);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityReward, ActivityType.DailyTask, "1", "x");
        // Five reports are made but four events expected, because starting a daily task sends
        // nothing.
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.DailyTask, "a", "b", "c", 1, 2);
        GameStatistics.ReportOpenUI(UIOpenName._7D);
        Assert.Equal(
        [
            """onNewEvent(item_get, {"mode_name":"None","item_number":1,"item_count":1,"item_id":-7"""
                + ""","activity_param1":"True","activity_param2":"a","activity_param3":"b","game_name":"Pavik"})""",
            """onNewEvent(item_cost, {"mode_name":"None","item_number":3,"item_count":0,"item_id":12"""
                + ""","item_type1":102,"activity_param1":"25","game_name":"Pavik"})""",
            """onNewEvent(activity_reward, {"mode_name":"None","activity_name":"DailyTask","activity_mode":"1","activity_param":"x","game_name":"Pavik"})""",
            """onNewEvent(ui_open, {"ui_name":"_7D","game_name":"Pavik"})""",
        ], GetSentEvents());
    }

    /// <summary>
    /// Events whose name begins with "mode_" are left out, so starting and ending a mode doesn't
    /// disturb the expected lists.
    /// </summary>
    private string[] GetSentEvents() => [.. game.Platform.Calls.Where(static call => call.StartsWith("onNewEvent(") && !call.Contains("(mode_"))];
}
