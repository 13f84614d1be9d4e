using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>What was measured in one battle, on its way from the worker to the supervisor.</summary>
/// <param name="Fire">Bullets on the field, as the mean of all frames.</param>
/// <param name="Standing">How long the pilot lasted who holds his place, or how often he was struck and still won.</param>
/// <param name="Chasing">The same of him who never dodges.</param>
internal sealed record BattleMeasures(
    int Mission, BattleMode Mode, float Fire, int Hits, float NarrowestGap, float Seconds, float? SmallAtFirst, float? SmallAtLast, float? Large, float Boss, float? FirstFire, string Standing, string Chasing, string Faults)
{
    private const string Win = "wins";

    public bool IsWonWithoutDodging => Chasing.StartsWith(Win, StringComparison.Ordinal);

    public static BattleMeasures Of(BattleTrial trial)
    {
        var bot = trial.Bot;
        return new BattleMeasures(
            bot.Mission.id, BattleEntry.ModeOf(bot.Mission), bot.Fire, bot.Hits.Count, bot.NarrowestGap, bot.Seconds, bot.SmallAtFirst, bot.SmallAtLast, bot.Large, bot.BossSeconds, bot.FirstFire,
            EndOf(trial.Standing), EndOf(trial.Chasing), string.Join(", ", trial.Faults));
    }

    private static string EndOf(BattleReport? report) => report is null ? "" : report.IsWon ? $"{Win}, {report.Hits.Count}" : $"{report.Seconds:0} s";
}
