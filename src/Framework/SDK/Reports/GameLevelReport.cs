/*
 * Follows one stage through its states, so that its records go out with the time played and in a
 * valid order. ReportManager passes on the game's own calls as well as frame, focus and pause
 * events. The state and the timer change together: a halt stops the count and a resume continues
 * it. ReportStart opens a stage; progress and halts need LvRunning, a revive needs LvCanRevive,
 * and a continue needs LvPause or LvQuit. One of these out of order sends an error record instead.
 */
using VexaSDK.NewReport.JsonProperties;

namespace VexaSDK;

/// <summary>Reports the events of a stage, with the time that was played so far. An event in a wrong order is reported as an error.</summary>
internal sealed class GameLevelReport
{
    private readonly ReportManager reports;
    private readonly Timer timer;
    private LeveLReportState state;
    private int levelId;
    /// <summary>
    /// Set when the game itself pauses a running stage. While it is true, OnGamePause neither
    /// pauses nor continues the stage.
    /// </summary>
    private bool isPausedByGame;

    public GameLevelReport(ReportManager reports)
    {
        this.reports = reports;
        // levelId is read only when the timer calls back, so it must still name the stage whose
        // seconds are reported.
        timer = new Timer((seconds, _) => Send(CreateLevelRecord<level_gaming>(), seconds));
    }

    public int PlayedSeconds => timer.TotalTime;

    private bool IsActive => state is LeveLReportState.LvRunning or LeveLReportState.LvPause;

    /// <summary>To be called once in each frame.</summary>
    public void Update()
    {
        if (state == LeveLReportState.LvRunning)
            timer.Update();
    }

    /// <summary>
    /// Checks no state, so a new stage can replace one that is running, paused or lost. A missing
    /// mode_level counts as stage 0.
    /// </summary>
    public void ReportStart(game_start record)
    {
        CLog.ReportLog("上报关卡开始");
        isPausedByGame = false;
        // Reports the rest of the previous stage's time, while levelId still names that stage.
        if (state == LeveLReportState.LvRunning)
            timer.Pause();
        timer.Start();
        state = LeveLReportState.LvRunning;
        levelId = record.mode_level ?? 0;
        record.mode_name = AppSetting.mineGameModelName;
        reports.OnNewEvent(record);
    }

    /// <summary>Reports an event while the stage is being played.</summary>
    public void ReportIfRunning<T>(string logLine, T record) where T : NewReportJsonPropertiesBase, ILevelRecord
    {
        if (CheckRunningOrReportMisuse(logLine))
            Send(record, PlayedSeconds);
    }

    /// <summary>Reports that the stage has ended or was paused.</summary>
    public void ReportHalt<T>(string logLine, T record, LeveLReportState next) where T : NewReportJsonPropertiesBase, ILevelRecord
    {
        if (!CheckRunningOrReportMisuse(logLine))
            return;
        // Pausing first lets the timer report its remaining seconds as level_gaming before the
        // halt event itself.
        timer.Pause();
        state = next;
        Send(record, PlayedSeconds);
    }

    public void ReportRevive(game_revive record)
    {
        CLog.ReportLog("上报关卡复活");
        if (state != LeveLReportState.LvCanRevive)
        {
            ReportMisuse("上报不合规：复活必须在失败上报后面");
            return;
        }

        isPausedByGame = false;
        ResumeAndSend(record);
    }

    public void ReportPause(game_pause record, bool isByGame)
    {
        // Worked out before ReportHalt changes the state. If the stage is not running, the pause
        // is refused there, so the flag stays false.
        isPausedByGame = isByGame && state == LeveLReportState.LvRunning;
        ReportHalt("上报关卡暂停", record, LeveLReportState.LvPause);
    }

    public void ReportContinue(game_continue record, bool isByGame)
    {
        // Only a continue by the game lifts the game's pause; any other continue leaves the flag
        // as it was.
        isPausedByGame &= !isByGame;
        CLog.ReportLog("上报关卡继续");
        // LvQuit is accepted too, because ReportQuit keeps the stage's number.
        if (state is LeveLReportState.LvPause or LeveLReportState.LvQuit)
            ResumeAndSend(record);
        else
            ReportMisuse($"上报不合规：继续上报 状态不对[{state}]");
    }

    public void ReportSkip(game_skip record)
    {
        // Stays 0 unless the stage is running. The skip is sent in any state, but only a running
        // stage is ended by it.
        var seconds = 0;
        if (state == LeveLReportState.LvRunning)
        {
            timer.Pause();
            isPausedByGame = false;
            state = LeveLReportState.LvNoStart;
            record.mode_name = AppSetting.mineGameModelName;
            seconds = PlayedSeconds;
        }

        record._duration = seconds;
        reports.OnNewEvent(record);
    }

    /// <summary>
    /// A running stage is paused first, which sends a game_pause; a paused one only changes its
    /// state.
    /// </summary>
    public void ReportQuit()
    {
        if (!IsActive)
            return;
        CLog.ReportLog("上报关卡离开");
        if (state == LeveLReportState.LvRunning)
            ReportPause(CreateLevelRecord<game_pause>(), isByGame: false);
        state = LeveLReportState.LvQuit;
    }

    /// <summary>Called when the whole game is paused or continues.</summary>
    public void OnGamePause(bool isPaused)
    {
        // Has to be tested first. If the game has paused the stage and the whole game is then
        // paused and continued, the second event would otherwise resume the stage too early.
        if (isPausedByGame)
            CLog.ReportLog("游戏主动暂停了关卡，暂时屏蔽通用暂停功能");
        else if (IsActive && isPaused)
            ReportPause(CreateLevelRecord<game_pause>(), isByGame: false);
        else if (IsActive)
            ReportContinue(CreateLevelRecord<game_continue>(), isByGame: false);
    }

    public void OnGameFocus(bool hasFocus)
    {
        if (!IsActive)
            return;
        CLog.ReportLog(hasFocus ? "上报关卡前台" : "上报关卡后台");
        if (hasFocus)
            Send(CreateLevelRecord<game_foreground>(), PlayedSeconds);
        else
            Send(CreateLevelRecord<game_background>(), PlayedSeconds);
    }

    /// <summary>Called when the player leaves the game.</summary>
    public void Stop()
    {
        timer.Stop();
        state = LeveLReportState.LvNoStart;
        levelId = 0;
        isPausedByGame = false;
    }

    /// <summary>
    /// Reuses the shared record without clearing it, so other properties keep their last values.
    /// Send overwrites mode_name and _duration.
    /// </summary>
    private T CreateLevelRecord<T>() where T : NewReportJsonPropertiesBase, ILevelRecord, new()
    {
        var record = reports.GetNewReportJsonData<T>(clear: false);
        record.mode_level = levelId;
        return record;
    }

    private bool CheckRunningOrReportMisuse(string logLine)
    {
        CLog.ReportLog(logLine);
        if (state == LeveLReportState.LvRunning)
            return true;
        ReportMisuse("上报不合规：关卡未开始" + state);
        return false;
    }

    private void ResumeAndSend<T>(T record) where T : NewReportJsonPropertiesBase, ILevelRecord
    {
        state = LeveLReportState.LvRunning;
        timer.Continue();
        Send(record, PlayedSeconds);
    }

    private void Send<T>(T record, int seconds) where T : NewReportJsonPropertiesBase, ILevelRecord
    {
        record.mode_name = AppSetting.mineGameModelName;
        record._duration = seconds;
        reports.OnNewEvent(record);
    }

    /// <summary>
    /// The words travel in login_uid of a general error record, cleared first so that no earlier
    /// values go along.
    /// </summary>
    private void ReportMisuse(string words)
    {
        var record = reports.GetNewReportJsonData<login_nethttperror>(clear: true);
        record.login_uid = words;
        reports.NewReport_login_nethttperror(record);
    }
}
