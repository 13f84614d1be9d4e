using VexaSDK.NewReport.JsonProperties;

namespace Proj_pavik;

/// <summary>Takes what happens in the game, in the game's own words, and hands it to the statistics.</summary>
public static class GameStatistics
{
    private static ReportGameMode currentMode = ReportGameMode.LevelMode;

    /// <summary>Real seconds of the program at the last start of a stage; long before the program when there was none.</summary>
    public static int StartTimePoint { get; private set; } = -9999;

    private static int SecondsPlayed => (int)Time.RealNow - StartTimePoint;

    public static void ReportStartMode(ReportGameMode mode)
    {
        currentMode = mode;
        switch (mode)
        {
            case ReportGameMode.BossChallenge or ReportGameMode.InfinityMode or ReportGameMode.Pvp
                or ReportGameMode.RS_Gold or ReportGameMode.RS_Equip or ReportGameMode.RS_Maze:
                ReportManager.Instance.StartGameModel(MineGameModel.Customize);
                break;
            case ReportGameMode.LevelMode or ReportGameMode.Interminable or ReportGameMode.TrialMode or ReportGameMode.EventBattle:
                ReportManager.Instance.StartGameModel(MineGameModel.LevelModel);
                break;
        }
    }

    public static void ReportEndMode() => ReportManager.Instance.StartGameModel(MineGameModel.None);

    /// <summary>Nothing is told between the end of a mode and the start of the next that the statistics follow.</summary>
    /// <param name="param">For a lost stage the wave that was reached, counted from 1.</param>
    public static void ReportGameStates(ReportCheckPointState state, int levelId, int param) { }

    /// <param name="values">Their meaning depends on the event; those that are missing are not told.</param>
    public static void ReportActivityEvents(ReportActivityEvent activityEvent, ActivityType type, string[] values) { }

    /// <summary>Tells of rewards only.</summary>
    public static void ReportActivityEvents(ReportActivityEvent activityEvent, ActivityType type, string mode, string param1, string param2, int step1, int step2) { }

    /// <param name="extra">Told of growth only, like the level.</param>
    public static void ReportDevelopEvents(ReportDevelopEvent developEvent, DevelopTarget target, DevelopObject kind, int id, int level, int extra) { }

    /// <param name="withRemaining">Tells also how many of the item the player has now.</param>
    public static void ReportItemEvents(ReportItemEvent itemEvent, int itemId, ItemWayInfo way, int change, bool withRemaining) { }

    public static void ReportOpenUI(UIOpenName name) { }

    /// <summary>A rewarded advertisement was watched to its end, or skipped with a ticket.</summary>
    public static void ReportADEvent(int advertId, bool isTicket, string param1, string param2) { }
}
