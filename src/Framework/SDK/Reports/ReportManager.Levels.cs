using VexaSDK.NewReport.JsonProperties;

namespace VexaSDK;

/// <content>Reports about events in a stage. Their field mode_level has the stage's number.</content>
public sealed partial class ReportManager
{
    /// <summary>The stage that was started last.</summary>
    public static int mode_Level { get; private set; }

    /// <summary>Whole seconds since the present stage began, without its pauses.</summary>
    public int lvTimes => levelReport.PlayedSeconds;

    public void NewReportGameStart(game_start record)
    {
        var id = record.mode_level ?? 0;
        StartLevel(id);
        if (!isUseNewReport)
            return;
        mode_Level = id;
        levelReport.ReportStart(record);
    }

    public void NewReportGameProgress(game_progress record) => levelReport.ReportIfRunning("上报关卡进度", record);

    public void NewReportGameFoul(game_foul record) => levelReport.ReportIfRunning("上报关卡Foul", record);

    /// <summary>Reports that the player has lost the ship. The stage can still continue.</summary>
    public void NewReportGameFail(game_fail record)
    {
        OverLevel(record.mode_level ?? 0, isSuccess: false);
        levelReport.ReportHalt("上报关卡失败", record, LeveLReportState.LvCanRevive);
    }

    public void NewReportGameRevive(game_revive record) => levelReport.ReportRevive(record);

    public void NewReportGameComplete(game_complete record)
    {
        OverLevel(record.mode_level ?? 0, isSuccess: true);
        levelReport.ReportHalt("上报关卡完成", record, LeveLReportState.LvNoStart);
    }

    public void NewReportGameDraw(game_draw record) => levelReport.ReportHalt("上报关卡平局", record, LeveLReportState.LvNoStart);

    /// <summary>Reports that the game itself has paused the stage. Until the stage continues, other pauses are not reported.</summary>
    public void NewReportGamePause(game_pause record) => levelReport.ReportPause(record, isByGame: true);

    public void NewReportGameContinue(game_continue record) => levelReport.ReportContinue(record, isByGame: true);

    public void NewReportGameSkip(game_skip record) => levelReport.ReportSkip(record);

    public void NewReportGameQuit() => levelReport.ReportQuit();

    /// <summary>Counts the beginning of a stage.</summary>
    public void StartLevel(int levelId) => ReportLevelCounters("starttimes", "levelstarttimes_", "levelFirststarttimes_", levelId, countsLevel: true);

    /// <summary>Counts the end of a stage.</summary>
    public void OverLevel(int levelId, bool isSuccess)
        => ReportLevelCounters("overtimes", "levelovertimes_", "levelFirstovertimes_", levelId, countsLevel: isSuccess);

    private void ReportLevelCounters(string key, string levelKey, string firstLevelKey, int levelId, bool countsLevel)
    {
        var game = AppSetting.MineGameName;
        var mode = AppSetting.mineGameModelName;
        ReportEvent(key, game);
        if (!HasGameMode)
            return;
        ReportEvent($"{key}_{game}", mode);
        if (!countsLevel || !mode.EndsWith(nameof(MineGameModel.LevelModel), StringComparison.Ordinal))
            return;
        ReportEvent(levelKey + game, $"{levelId}");
        OnEvenToOnlyOnce(firstLevelKey + game, $"{levelId}");
    }
}
