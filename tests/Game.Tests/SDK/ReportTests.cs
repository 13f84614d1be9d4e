/*
 * Checks which reports ReportManager sends while stages, modes and videos run, and how their
 * records look as text. The constructor names the game, starts the SDK, runs it and then empties
 * the recorded platform calls, so a test sees only calls made after that. Tests drive the code
 * with ReportManager methods and MsgDispatcher messages, let time pass with game.RunFrames, where
 * 60 frames make one second, and compare game.Platform.Calls in order. One test puts a
 * DesktopBridge in place of the recording platform and reads the report file instead, and the last
 * one checks the saved data behind one-time reports.
 */
using System.Text.Json;
using VexaSDK.NewReport.JsonProperties;

namespace Pavik.Game.Tests;

public sealed class ReportTests : IDisposable
{
    private readonly GameRun game = new();

    public ReportTests()
    {
        // This name appears as game_name in the expected records and as a suffix in the old event
        // names, so it is set before anything is reported.
        AppSetting.MineGameName = "Pavik";
        GamePath.Instance.FindMineGamePath();
        VexaSDKManager.InitSDK();
        game.RunFrames();
        game.Platform.Calls.Clear();
    }

    private static ReportManager ReportManager => ReportManager.Instance;

    private string ReportFilePath => Path.Combine(game.DataFolder, "LocalFile/Log/Reports.jsonl");

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheTimerReportsEveryThirtySecondsAndWhenStopped()
    {
        var told = new List<(int, int)>();
        // The callback gets the whole seconds since the last report, then the total. 30.4 seconds
        // give (30, 30), and the 12 seconds after the pause give (12, 42) on Stop.
        var timer = new VexaSDK.Timer((step, total) => told.Add((step, total)));
        timer.Start();
        RunFrames(30 * 60 + 24);
        timer.Pause();
        // A second pause must change nothing: one Continue is enough to let the time run again.
        timer.Pause();
        RunFrames(60);
        timer.Continue();
        RunFrames(12 * 60);
        timer.Stop();
        // A stopped timer ignores further updates, so these frames add neither a report nor any
        // total time.
        RunFrames(60);
        Assert.Equal([(30, 30), (12, 42)], told);
        Assert.Equal(0, timer.TotalTime);

        void RunFrames(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                // The timer counts only when Update is called, so each frame of the game is
                // followed by one update.
                game.RunFrames();
                timer.Update();
            }
        }
    }

    [Fact]
    public void StageReportsFollowPausesFailuresAndInvalidCalls()
    {
        ReportManager.StartGameModel(MineGameModel.Customize);
        // No stage has started, so this report is replaced by a message that says so, the first
        // expected text.
        ReportManager.NewReportGameProgress(new game_progress());
        ReportManager.NewReportGameStart(new game_start { mode_level = 7 });
        // 150 frames are 2.5 seconds, reported as 2. The 600 frames after the pause message don't
        // count, so the following reports still say 2.
        game.RunFrames(150);
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, true);
        game.RunFrames(600);
        MsgDispatcher.SendMessage(GlobalEventType.GameFocus, false);
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, false);
        // Refused, because a revival must follow a reported failure. The same call is accepted
        // below, after NewReportGameFail.
        ReportManager.NewReportGameRevive(new game_revive());
        // These records carry no mode_level, so their expected texts show only the seconds:
        // "game_pause 2" instead of "game_pause 7 2".
        ReportManager.NewReportGamePause(new game_pause());
        // If the game itself has paused a stage, only the game can let it go on.
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, true);
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, false);
        ReportManager.NewReportGameContinue(new game_continue());
        ReportManager.NewReportGameFail(new game_fail());
        // After a failure the stage waits for a revival, so a continue report is refused with the
        // name of that state.
        ReportManager.NewReportGameContinue(new game_continue());
        ReportManager.NewReportGameRevive(new game_revive());
        game.RunFrames(60);
        // The last seconds of a stage must be reported for that stage, before the next one begins.
        ReportManager.NewReportGameStart(new game_start { mode_level = 8 });
        ReportManager.NewReportGameComplete(new game_complete());
        ReportManager.NewReportGameSkip(new game_skip());
        // Compares the whole sequence, so a report that is missing, doubled or out of order fails
        // the test. The 60 frames after the revival appear as "level_gaming 7 1" ahead of
        // "game_start 8", and the new stage then ends with 0 seconds.
        Assert.Equal(
        [
            "上报不合规：关卡未开始LvNoStart",
            "game_start 7", "level_gaming 7 2", "game_pause 7 2", "game_background 7 2", "game_continue 7 2",
            "上报不合规：复活必须在失败上报后面",
            "game_pause 2", "game_continue 2", "game_fail 2", "上报不合规：继续上报 状态不对[LvCanRevive]", "game_revive 2",
            "level_gaming 7 1", "game_start 8", "game_complete 0", "game_skip 0",
        ], DescribeStageReports());
    }

    [Fact]
    public void OldStyleReportsCountStagesAndVideos()
    {
        ReportManager.useReportType = UseReportType.OldReport;
        ReportManager.StartGameModel(MineGameModel.LevelModel);
        // Drops the calls made by StartGameModel, so the list begins with the stage start.
        game.Platform.Calls.Clear();
        ReportManager.NewReportGameStart(new game_start { mode_level = 7 });
        ReportManager.NewReportGameFail(new game_fail { mode_level = 7 });
        // The three flags yield only two pairs of video events, so a flag without an event of its
        // own is passed over without an error.
        ReportManager.ReportVideo("Flag2");
        ReportManager.ReportVideo("2");
        ReportManager.ReportVideo("9");
        Assert.Equal(
        [
            "onEvent(starttimes, Pavik)", "onEvent(starttimes_Pavik, LevelModel)", "onEvent(levelstarttimes_Pavik, 7)",
            "onEventOnlyOnce(levelFirststarttimes_Pavik, 7, 1)", "onEvent(overtimes, Pavik)", "onEvent(overtimes_Pavik, LevelModel)",
            "onEvent(videoalive, Pavik)", "onEvent(videoalive_Pavik, LevelModel)", "onEvent(videounlock, Pavik)", "onEvent(videounlock_Pavik, LevelModel)",
        ], game.Platform.Calls);
    }

    [Fact]
    public void PlayingTimeIsReportedUntilTheGameIsLeft()
    {
        ReportManager.useReportType = UseReportType.NewReport;
        ReportManager.StartMineGame();
        ReportManager.StartGameModel("Race");
        // 95 seconds and one frame give three full steps of 30 seconds. The remaining 5 seconds
        // are reported when the exit message arrives, once for the game and once for the mode.
        game.RunFrames(95 * 60 + 1);
        MsgDispatcher.SendMessage(GlobalEventType.MineGameExitLogic);
        // A further minute after leaving must add nothing to the expected list.
        game.RunFrames(60 * 60);
        Assert.Equal(
        [
            """onNewEventOnlyOnce(start_first, {"game_total":1,"game_name":"Pavik"})""", """onNewEvent(start, {"game_name":"Pavik"})""",
            """onNewEvent(mode_start, {"mode_name":"Race","game_name":"Pavik"})""",
            .. Enumerable.Repeat((string[])
            [
                """onNewEvent(gaming, {"_duration":30,"game_name":"Pavik"})""",
                """onNewEvent(mode_gaming, {"mode_name":"Race","_duration":30,"game_name":"Pavik"})""",
            ], 3).SelectMany(static step => step),
            """onNewEvent(gaming, {"_duration":5,"game_name":"Pavik"})""",
            """onNewEvent(mode_gaming, {"mode_name":"Race","_duration":5,"game_name":"Pavik"})""",
        ], game.Platform.Calls);
        // "Race" is no fixed mode, so it is reported by name under Customize. The text "2" must
        // also stay a name, although enum parsing would accept it as a number.
        Assert.Equal(MineGameModel.Customize, AppSetting.mineGameModel);
        ReportManager.StartGameModel("2");
        Assert.Equal((MineGameModel.Customize, "2"), (AppSetting.mineGameModel, AppSetting.mineGameModelName));
    }

    [Fact]
    public void ReportRecordsAreReusedUnlessANewRecordIsRequested()
    {
        // One record for each type is kept and handed out again. The argument clear empties it
        // first, and isNew asks for a separate record.
        var first = ReportManager.GetNewReportJsonData<tcp_delay>(clear: true);
        (first.login_uid, first.login_delaytime) = ("a \"b\"", 0);
        // A field counts as set even when its value is 0, so login_delaytime is written. Quotes
        // are escaped, and game_name is added without being assigned here.
        Assert.Equal("""{"login_uid":"a \"b\"","login_delaytime":0,"game_name":"Pavik"}""", first.ToJson());
        Assert.NotSame(first, ReportManager.GetNewReportJsonData<tcp_delay>(clear: false, isNew: true));
        Assert.Same(first, ReportManager.GetNewReportJsonData<tcp_delay>(clear: true));
        // Clearing changes the very object that the first caller still holds, so a shared record
        // must be sent before the next one of its type is requested.
        Assert.Equal("""{"game_name":"Pavik"}""", first.ToJson());
    }

    [Fact]
    public void ADesktopWritesItsReportsIntoAFile()
    {
        NativeBridge.Current = new DesktopBridge();
        ReportManager.StartMineGame();
        ReportManager.ReportEvent("open", "shop", 2);
        ReportManager.ReportGameTimes("play", 500, "");
        CashDataUtility.Save();
        // The second start reports neither playpeople nor start_first again, and its record now
        // names the previous game in game_name_last.
        ReportManager.StartMineGame();
        // Reports are in the file after the next frame, so a frame runs before each reading of it.
        game.RunFrames();
        Assert.Equal(
        [
            """event":"playpeople","label":"Pavik","count":1}""", """event":"start_first","properties":{"game_total":1,"game_name":"Pavik"}}""",
            """event":"start","properties":{"game_name":"Pavik"}}""", """event":"open","label":"shop","count":2}""",
            """event":"play","milliseconds":500}""", """event":"start","properties":{"game_name_last":"Pavik","game_name":"Pavik"}}""",
        ], File.ReadLines(ReportFilePath).Select(static line => line[line.IndexOf("event", StringComparison.Ordinal)..]));
        // The times vary, so the comparison above cuts them off. Here GetDateTime throws if a line
        // has no valid time.
        Assert.All(File.ReadLines(ReportFilePath), static line => JsonDocument.Parse(line).RootElement.GetProperty("time").GetDateTime());

        // When the file is full, a new one is begun. Both are deleted with the account.
        File.AppendAllText(ReportFilePath, new string(' ', 1 << 20));
        // The spaces above add 1,048,576 bytes, which fills the file. This report therefore goes
        // alone into a new file, while the full one is kept beside it.
        ReportManager.ReportEvent("open", "shop");
        game.RunFrames();
        Assert.Equal(2, Directory.GetFiles(Path.GetDirectoryName(ReportFilePath)!).Length);
        Assert.Single(File.ReadLines(ReportFilePath));
        FileCryptoHelper.ClearLocalData();
        // After the deletion a further report must not bring a file back. The folder itself
        // remains, or GetFiles would throw.
        ReportManager.ReportEvent("open", "shop");
        game.RunFrames();
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(ReportFilePath)!));
    }

    [Fact]
    public void OneTimeReportsAreRememberedAndADamagedFileIsKeptAside()
    {
        CashDataUtility.LoadCashData();
        // The first question about a key answers true and records it, so every later question
        // answers false.
        Assert.True(ReportManager.CheckWebGLEventOnce("first"));
        Assert.False(ReportManager.CheckWebGLEventOnce("first"));
        var device = AppInfoManager.Instance.Dev_ID;
        CashDataUtility.Save();
        // Loading replaces the data in memory by the saved file. The recorded key and the device
        // id must both come through.
        CashDataUtility.LoadCashData();
        Assert.False(ReportManager.CheckWebGLEventOnce("first"));
        Assert.Equal(device, AppInfoManager.Instance.Dev_ID);

        var file = GamePath.Instance.UserDataPath + "PavikCashData.txt";
        File.WriteAllText(file, "{damaged");
        CashDataUtility.LoadCashData();
        // Unreadable data is replaced by empty data, so the key counts as new again, while the
        // damaged text is kept under another name.
        Assert.True(ReportManager.CheckWebGLEventOnce("first"));
        Assert.Equal("{damaged", File.ReadAllText(file + ".damaged"));
    }

    // Returns a text for each report: its name, its stage and its seconds, or what was wrong with it.
    private IEnumerable<string> DescribeStageReports()
    {
        // The opening bracket in the filter excludes onNewEventOnlyOnce, and "(mode_" excludes the
        // reports about modes, such as mode_gaming.
        foreach (var call in game.Platform.Calls.Where(static call => call.StartsWith("onNewEvent(") && !call.Contains("(mode_")))
        {
            // In a call such as onNewEvent(game_start, {...}) the record runs from the brace to
            // just before the last bracket, and the name ends two characters before the brace.
            var start = call.IndexOf('{');
            var record = JsonDocument.Parse(call[start..^1]).RootElement;
            // A refused report carries its message in login_uid, so that field decides which text
            // is returned.
            yield return record.TryGetProperty("login_uid", out var mistake)
                ? mistake.GetString()!
                : call["onNewEvent(".Length..(start - 2)] + GetValue(record, "mode_level") + GetValue(record, "_duration");
        }

        static string GetValue(JsonElement record, string name) => record.TryGetProperty(name, out var value) ? " " + value : "";
    }
}
