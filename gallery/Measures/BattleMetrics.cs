using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>The values that were measured in one battle. The worker process sends them to the supervisor.</summary>
/// <param name="AverageDangerCount">How many bullets are on the field, on average.</param>
/// <param name="StationaryResult">The result of the pilot that stays in one place: how long it survived or, if it won, how often it was hit.</param>
/// <param name="ChasingResult">The same result for the pilot that follows enemies and never dodges.</param>
internal sealed record BattleMetrics(
    int MissionId, BattleMode Mode, float AverageDangerCount, int HitCount, float MinGapWidth, float Seconds,
    float? EarlySmallKillSeconds, float? LateSmallKillSeconds, float? LargeKillSeconds, float BossSeconds, float? FirstFireSeconds,
    string StationaryResult, string ChasingResult, string BrokenRules)
{
    private const string WinPrefix = "wins";

    public bool IsWonWithoutDodging => ChasingResult.StartsWith(WinPrefix, StringComparison.Ordinal);

    public static BattleMetrics Create(PilotComparison comparison)
    {
        var bot = comparison.BotReport;
        return new BattleMetrics(
            bot.Mission.id, BattleEntry.GetMode(bot.Mission), bot.AverageDangerCount, bot.HitTimes.Count, bot.MinGapWidth, bot.Seconds,
            bot.EarlySmallKillSeconds, bot.LateSmallKillSeconds, bot.LargeKillSeconds, bot.BossSeconds, bot.FirstFireSeconds,
            DescribeResult(comparison.StationaryReport), DescribeResult(comparison.ChasingReport), string.Join(", ", comparison.BrokenRules));
    }

    private static string DescribeResult(BattleReport? report)
    {
        if (report is null)
            return "";
        return report.IsWon ? $"{WinPrefix}, {report.HitTimes.Count}" : $"{report.Seconds:0} s";
    }
}
