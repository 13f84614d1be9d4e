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
    private const string Win = "wins";

    public bool IsWonWithoutDodging => Chasing.StartsWith(Win, StringComparison.Ordinal);

    public static BattleMeasures Of(BattleTrial trial)
    {
        var bot = trial.Bot;
        return new BattleMeasures(
            bot.Mission.id, BattleEntry.ModeOf(bot.Mission), bot.Fire, bot.Hits.Count, bot.NarrowestGap, bot.Seconds,
            bot.SmallAtFirst, bot.SmallAtLast, bot.Large, bot.BossSeconds, bot.FirstFire,
            EndOf(trial.Standing), EndOf(trial.Chasing), string.Join(", ", trial.Faults));
    }

    private static string EndOf(BattleReport? report)
    {
        if (report is null)
            return "";
        return report.IsWon ? $"{Win}, {report.Hits.Count}" : $"{report.Seconds:0} s";
    }
}
