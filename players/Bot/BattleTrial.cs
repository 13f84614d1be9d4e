using System.Globalization;
using Proj_pavik;

namespace Pavik.Players;

/// <summary>The results of one battle for three pilots: the bot, which must win it, and two that don't dodge and must not win.</summary>
/// <param name="Standing">The report of a <see cref="StandingPilot"/>; null in battles that this pilot may win.</param>
/// <param name="Chasing">The report of a <see cref="ChasingPilot"/>; null in missions that this pilot may win. In other modes, it may win one level in three.</param>
public sealed record BattleTrial(BattleReport Bot, BattleReport? Standing, BattleReport? Chasing)
{
    private const int FirstBattle = 1001;

    // From this mission of each chapter on, even a pilot that follows the enemies must lose if it doesn't dodge.
    private const int FirstWithDodging = 4;

    private const int MostHits = 3;

    // In the first battle, a new player must meet a bullet within this many seconds.
    private const int LatestFirstFire = 12;

    /// <summary>The rules for fair battles that this battle breaks.</summary>
    public IEnumerable<string> Faults
    {
        get
        {
            var faults = new List<string>();
            Check(Bot.IsWon || IsBeyondBot, "the bot loses");
            Check(Standing?.IsWon != true, "won by standing still");
            if (BattleEntry.ModeOf(Bot.Mission) != BattleMode.LevelMode)
                return faults;
            Check(Chasing?.IsWon != true, "won without dodging");
            Within(0, Bot.Mission.id == FirstBattle ? LatestFirstFire : float.MaxValue, Bot.FirstFire, "seconds until the first bullet");
            Within(TrackOf(Bot.Mission) switch { 1 => 0, 2 => 15, _ => 25 }, float.MaxValue, Bot.Fire, "bullets on the field");
            Within(0, MostHits, Bot.Hits.Count, "hits");
            Within(90, 150, Bot.Seconds, "seconds of a mission");
            Within(6, 10, Bot.Waves, "waves");
            Within(0, 3, Bot.LongestWait, $"seconds without an enemy until {Bot.LongestWaitEnd}");
            Within(0.3f, 1, Bot.SmallAtFirst, "seconds to end a small enemy at first");
            Within(0.3f, 1, Bot.SmallAtLast, "seconds to end a small enemy at last");
            Within(1.5f, 7, Bot.Large, "seconds to end a large enemy");
            Within(45, 75, Bot.BossSeconds > 0 ? Bot.BossSeconds : null, "seconds to end a boss");
            Within(TrackOf(Bot.Mission) == 3 ? 4.5f : 5, 8, Bot.HitsToFall, "hits that the ship survives");
            Within(TrackOf(Bot.Mission) == 3 ? 6 : 8, float.MaxValue, Bot.NarrowestGap, $"units between bullets at {Bot.NarrowestGapAt}");
            return faults;

            void Check(bool holds, string fault)
            {
                if (!holds)
                    faults.Add(fault);
            }

            void Within(float least, float most, float? measured, string what)
                => Check(measured is null || (measured >= least && measured <= most), string.Create(CultureInfo.InvariantCulture, $"{measured:0.0} {what}"));
        }
    }

    // The battle against the horde never ends, so the bot can't win it.
    private bool IsBeyondBot => BattleEntry.ModeOf(Bot.Mission) == BattleMode.Horde;

    /// <summary>The mission's track, from 1 to 3.</summary>
    public static int TrackOf(Mission mission) => mission.id / 100 % 10 + 1;

    /// <param name="fly">Flies the battle to its end.</param>
    public static BattleTrial Of(Mission mission, Func<Func<Eyes, Pilot>, BattleReport> fly)
        => new(
            fly(eyes => Pilot.For(mission, eyes)),
            mission.id > FirstBattle ? fly(static eyes => new StandingPilot(eyes)) : null,
            mission.id % 100 >= FirstWithDodging || BattleEntry.ModeOf(mission) != BattleMode.LevelMode ? fly(static eyes => new ChasingPilot(eyes)) : null);
}
