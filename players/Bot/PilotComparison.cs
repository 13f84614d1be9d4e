using System.Globalization;
using Proj_pavik;

namespace Pavik.Players;

/// <summary>The results of one battle for three pilots: the bot, which must win it, and two that don't dodge and must not win.</summary>
/// <param name="StationaryReport">The report of a <see cref="StationaryPilot"/>; null in battles that this pilot may win.</param>
/// <param name="ChasingReport">
/// The report of a <see cref="ChasingPilot"/>; null in missions that this pilot may win. In other modes, it may win one level in three.
/// </param>
public sealed record PilotComparison(BattleReport BotReport, BattleReport? StationaryReport, BattleReport? ChasingReport)
{
    private const int FirstMissionId = 1001;

    // From this mission of each chapter on, even a pilot that follows the enemies must lose if it doesn't dodge.
    private const int FirstMissionNumberRequiringDodging = 4;

    private const int MaxHits = 3;

    // In the first battle, a new player must meet a bullet within this many seconds.
    private const int MaxFirstFireSeconds = 12;

    /// <summary>The rules for fair battles that this battle breaks.</summary>
    public IEnumerable<string> BrokenRules
    {
        get
        {
            var faults = new List<string>();
            Check(BotReport.IsWon || IsUnwinnable, "the bot loses");
            Check(StationaryReport?.IsWon != true, "won by standing still");
            if (BattleStarter.GetMode(BotReport.Mission) != BattleMode.LevelMode)
                return faults;
            Check(ChasingReport?.IsWon != true, "won without dodging");
            var isFirstBattle = BotReport.Mission.id == FirstMissionId;
            CheckRange(0, isFirstBattle ? MaxFirstFireSeconds : float.MaxValue, BotReport.FirstFireSeconds, "seconds until the first bullet");
            var minDangerCount = GetTrackNumber(BotReport.Mission) switch { 1 => 0, 2 => 15, _ => 25 };
            CheckRange(minDangerCount, float.MaxValue, BotReport.AverageDangerCount, "bullets on the field");
            CheckRange(0, MaxHits, BotReport.HitTimeTexts.Count, "hits");
            CheckRange(90, 150, BotReport.DurationSeconds, "seconds of a mission");
            CheckRange(6, 10, BotReport.WaveCount, "waves");
            CheckRange(0, 3, BotReport.MaxSecondsWithoutEnemy, $"seconds without an enemy until {BotReport.MaxWaitWithoutEnemyEndText}");
            CheckRange(0.3f, 1, BotReport.EarlySmallEnemyKillSeconds, "seconds to end a small enemy at first");
            CheckRange(0.3f, 1, BotReport.LateSmallEnemyKillSeconds, "seconds to end a small enemy at last");
            CheckRange(1.5f, 7, BotReport.LargeEnemyKillSeconds, "seconds to end a large enemy");
            CheckRange(45, 75, BotReport.BossFightSeconds > 0 ? BotReport.BossFightSeconds : null, "seconds to end a boss");
            CheckRange(GetTrackNumber(BotReport.Mission) == 3 ? 4.5f : 5, 8, BotReport.HitsToDestroyShip, "hits that the ship survives");
            CheckRange(
                GetTrackNumber(BotReport.Mission) == 3 ? 6 : 8,
                float.MaxValue,
                BotReport.MinWidestGap,
                $"units between bullets at {BotReport.MinWidestGapTimeText}");
            return faults;

            void Check(bool holds, string fault)
            {
                if (!holds)
                    faults.Add(fault);
            }

            void CheckRange(float least, float most, float? measured, string what)
                => Check(measured is null || (measured >= least && measured <= most), string.Create(CultureInfo.InvariantCulture, $"{measured:0.0} {what}"));
        }
    }

    // The battle against the horde never ends, so the bot can't win it.
    private bool IsUnwinnable => BattleStarter.GetMode(BotReport.Mission) == BattleMode.Horde;

    /// <summary>The mission's track, from 1 to 3.</summary>
    public static int GetTrackNumber(Mission mission) => mission.id / 100 % 10 + 1;

    /// <param name="fly">Flies the battle to its end.</param>
    public static PilotComparison Run(Mission mission, Func<Func<DelayedVision, Pilot>, BattleReport> fly)
        => new(
            fly(eyes => Pilot.CreateFor(mission, eyes)),
            mission.id > FirstMissionId ? fly(static eyes => new StationaryPilot(eyes)) : null,
            mission.id % 100 >= FirstMissionNumberRequiringDodging || BattleStarter.GetMode(mission) != BattleMode.LevelMode
                ? fly(static eyes => new ChasingPilot(eyes))
                : null);
}
