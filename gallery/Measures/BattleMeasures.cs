using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>The values that were measured in one battle. The worker process sends them to the supervisor.</summary>
/// <param name="Fire">How many bullets are on the field, on average.</param>
/// <param name="Standing">The result of the pilot that stays in one place: how long it survived or, if it won, how often it was hit.</param>
/// <param name="Chasing">The same result for the pilot that follows enemies and never dodges.</param>
internal sealed record BattleMeasures(
    int Mission, BattleMode Mode, float Fire, int Hits, float NarrowestGap, float Seconds,
    float? SmallAtFirst, float? SmallAtLast, float? Large, float Boss, float? FirstFire,
    string Standing, string Chasing, string Faults)
{
    private const string WinPrefix = "wins";

    public bool IsWonWithoutDodging => Chasing.StartsWith(WinPrefix, StringComparison.Ordinal);

    public static BattleMeasures Of(PilotComparison comparison)
    {
        var bot = comparison.Bot;
        return new BattleMeasures(
            bot.Mission.id, BattleEntry.GetMode(bot.Mission), bot.Fire, bot.HitTimes.Count, bot.MinGapWidth, bot.Seconds,
            bot.EarlySmallKillSeconds, bot.LateSmallKillSeconds, bot.Large, bot.BossSeconds, bot.FirstFireSeconds,
            DescribeResult(comparison.Standing), DescribeResult(comparison.Chasing), string.Join(", ", comparison.Faults));
    }

    private static string DescribeResult(BattleReport? report)
    {
        if (report is null)
            return "";
        return report.IsWon ? $"{WinPrefix}, {report.HitTimes.Count}" : $"{report.Seconds:0} s";
    }
}
