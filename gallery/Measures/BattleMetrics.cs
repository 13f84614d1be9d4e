using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>The values that were measured in one battle. The worker process sends them to the supervisor.</summary>
/// <param name="AverageDangerCount">How many bullets are on the field, on average.</param>
/// <param name="StationaryPilotResult">The result of the pilot that stays in one place: how long it survived or, if it won, how often it was hit.</param>
/// <param name="ChasingPilotResult">The same result for the pilot that follows enemies and never dodges.</param>
internal sealed record BattleMetrics(
    int MissionId, BattleMode Mode, float AverageDangerCount, int HitCount, float MinWidestGap, float DurationSeconds,
    float? EarlySmallEnemyKillSeconds, float? LateSmallEnemyKillSeconds, float? LargeEnemyKillSeconds, float BossFightSeconds, float? FirstFireSeconds,
    string StationaryPilotResult, string ChasingPilotResult, string BrokenRulesText)
{
    private const string WinPrefix = "wins";

    public bool IsWonWithoutDodging => ChasingPilotResult.StartsWith(WinPrefix, StringComparison.Ordinal);

    public static BattleMetrics Create(PilotComparison comparison)
    {
        var bot = comparison.BotReport;
        return new BattleMetrics(
            bot.Mission.id, BattleStarter.GetMode(bot.Mission), bot.AverageDangerCount, bot.HitTimeTexts.Count, bot.MinWidestGap, bot.DurationSeconds,
            bot.EarlySmallEnemyKillSeconds, bot.LateSmallEnemyKillSeconds, bot.LargeEnemyKillSeconds, bot.BossFightSeconds, bot.FirstFireSeconds,
            DescribeResult(comparison.StationaryReport), DescribeResult(comparison.ChasingReport), string.Join(", ", comparison.BrokenRules));
    }

    private static string DescribeResult(BattleReport? report)
    {
        if (report is null)
            return "";
        return report.IsWon ? $"{WinPrefix}, {report.HitTimeTexts.Count}" : $"{report.DurationSeconds:0} s";
    }
}
