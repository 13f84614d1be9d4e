/*
 * Plays one sitting after another and writes down what happened. Play starts the program for the
 * first sitting of a day or wakes it for a later one, then lets the wanderer tap its way through
 * the game. Each tap and rest goes through the hand to RunFrame, which also keeps the service's
 * clock and the save watch in step. The wanderer calls back into Fight and OnTapped, and the
 * latter may kill the program in the middle of a sitting. The first sitting passed to Play must be
 * the first of its day, since Today is the last entry of Days.
 */
using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Simulates a player's month with the game, from the first battle on. The program is killed again and again.</summary>
internal sealed class MonthLife : IDisposable
{
    private const int StepsPerSecond = 10;
    /// <summary>
    /// At 10 steps a second these are one and a half seconds of game time.
    /// </summary>
    private const int FramesOfArrival = 15;
    private const int DaysBetweenChecks = 5;

    private readonly StoppedClock clock;
    private readonly PlayerRun player;
    private readonly Hand hand;
    private readonly SimulatedPlayer wanderer;
    private readonly SuddenEnds ends;
    private readonly SaveWatch saves;
    /// <summary>
    /// Must be set before the program starts, because BecomePlayer reads from it whether the device
    /// is online.
    /// </summary>
    private Sitting? now;
    /// <summary>
    /// The state at the first login since the last start; null until that login has happened.
    /// </summary>
    private SavedState? found;
    private int flown;

    /// <param name="luck">The seed of the random numbers; another one gives another month.</param>
    public MonthLife(TestService service, StoppedClock clock, int luck)
    {
        // No day exists yet, so the callback for faults looks up Today only when a fault turns up.
        this.clock = clock;
        (ends, saves) = (new SuddenEnds(new Random(luck)), new SaveWatch(fault => Today.Wants.Add(fault)));
        player = new PlayerRun(server: service, waits: true) { BeforeStart = BecomePlayer };
        player.Game.Options = player.Game.Options with { FixedFrameRate = StepsPerSecond, Seed = (ulong)luck };
        hand = new Hand(RunFrame);
        wanderer = new SimulatedPlayer(hand, Fight, Diary.Add) { Tapped = OnTapped };
    }

    /// <summary>Everything that the player did, each as a line.</summary>
    public List<string> Diary { get; } = [];

    public List<DayReport> Days { get; } = [];

    public int Ends => ends.Count;

    /// <summary>Faults that belong to no single day.</summary>
    public IEnumerable<string> Faults => player.Game.Errors.Concat(wanderer.Faults);

    private static int Power => PlayerPropertiesManager.Instance.GetTotalRank();

    private DayReport Today => Days[^1];

    public void Play(Sitting sitting)
    {
        now = sitting;
        if (sitting.IsFirst)
        {
            // The day must be added before the start, since listeners and the save watch already
            // write to Today during it.
            Days.Add(new DayReport(sitting.Day));
            StartProgram(sitting.Begin - Time.UtcNow, isKilled: false);
            Today.Power = (Power, Power);
        }
        else
        {
            SleepUntil(sitting.Begin);
        }

        Diary.Add($"Day {sitting.Day}, {Time.LocalNow:t}, power {Power}");
        hand.Rest(FramesOfArrival);
        CountBadges();
        // Taken before the wanderer sets out, so that the comparison afterwards leaves only what
        // this sitting unlocked.
        var known = UnlockedScreens.Find().ToHashSet();
        // Reset before Follow, because Fight counts up during it and FindWants needs the battles
        // of this sitting alone.
        flown = 0;
        (wanderer.Missions, wanderer.RemainingBattles, wanderer.RemainingCuriosityTaps) = sitting.IsFirst ? (2, 1, 8) : (1, 0, 8);
        wanderer.Way = BattleButtonPaths.Of(sitting.Day);
        wanderer.Follow(TapReason.Curiosity);
        Today.Power = (Today.Power.Before, Power);
        var unlocked = UnlockedScreens.Find().Except(known).ToList();
        Today.Opened.AddRange(unlocked);
        Diary.Add($"Rewards to press away today: {Today.LargeRewards}");
        Diary.Add($"Most badges at home: {string.Join(", ", Today.Badges)}");
        Diary.Add($"Opened since: {(unlocked.Count == 0 ? "nothing" : string.Join(", ", unlocked))}");
        Today.Wants.AddRange(Offers.FindWants(flown));
        // In the later sittings of days 5, 10, 15 and so on. It comes last because it restarts the
        // program twice.
        if (!sitting.IsFirst && sitting.Day % DaysBetweenChecks == 0)
            LogInAgain();
    }

    public void Dispose() => player.Dispose();

    private void BecomePlayer()
    {
        NativeBridge.Current = new DesktopBridge();
        PavikMainControl.NewPlayersBeginAtHome = PavikMainControl.BeginsWithoutGuides = false;
        Runtime.Current.Device.LocalTimeZone = MonthCalendar.Zone;
        Runtime.Current.Device.Reachability = now!.IsOnline ? Reachability.LocalNetwork : Reachability.None;
        clock.Now = Time.UtcNow;
        found = null;
        // Adds 1 only if the first argument is a reward window that is not small; other windows
        // and empty arguments add 0.
        MsgDispatcher.AddEventListener(GlobalEventType.OpenUI, args => Today.LargeRewards += args is [UniversalRewardUI { IsSmall: false }, ..] ? 1 : 0);
        // Keeps the first state of this run: a later login in the same run must not replace it, or
        // losses in between would go unseen.
        MsgDispatcher.AddEventListener("InitAfterLogin", _ => found ??= SavedState.Read());
    }

    /// <summary>
    /// A start can end at home or in the middle of a battle, so either one ends the wait. By then a
    /// login must have filled the found state.
    /// </summary>
    private void StartProgram(TimeSpan later, bool isKilled)
    {
        player.Return(later, isKilled: isKilled, until: static () => Arrival.IsHomeReady || GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        saves.Begin(found!);
    }

    /// <summary>Lets time pass while the game runs behind other windows.</summary>
    private void SleepUntil(DateTime time)
    {
        // The game sees the focus go in one frame and return in the next, with all the hours in
        // between. It is not restarted.
        RunFrame([new InputEvent(InputKind.Focus)]);
        Runtime.Current.Device.UtcNow = time;
        RunFrame([new InputEvent(InputKind.Focus, IsOn: true)]);
    }

    /// <summary>Logs in twice more on the same day, and checks that the second of these logins brings no rewards.</summary>
    private void LogInAgain()
    {
        // The first login may still pay for a goal that was just reached, so only the second one is checked.
        StartProgram(default, isKilled: false);
        hand.Rest(FramesOfArrival);
        // Counted only once the first login has settled, so that its own rewards are not blamed on
        // the second.
        var before = ItemInventory.Count();
        StartProgram(default, isKilled: false);
        hand.Rest(FramesOfArrival);
        Today.Wants.AddRange(ItemInventory.DescribeGains(before).Select(static gain => $"another login brings {gain}"));
    }

    private void RunFrame(InputEvent[] input)
    {
        player.Game.Frame(1, input);
        // Copied after the frame, so that the service has the time which the game has just
        // reached.
        clock.Now = Time.UtcNow;
        saves.Follow();
    }

    private void CountBadges()
    {
        // Only a longer list replaces the old one; of two equally long ones the earlier stays.
        if (HomeBadges.Find() is var badges && badges.Count > Today.Badges.Count)
            Today.Badges = badges;
    }

    private bool Fight()
    {
        flown++;
        Today.Modes.Add(StageConstData.Rules.Mode);
        return QuickFight.DecideBattle();
    }

    private void OnTapped(Call call)
    {
        if (call.Kind == TapReason.Take)
            Today.Taken++;
        CountBadges();
        if (!ends.ComeAfterTap(hand))
            return;
        // The window's name is read before the restart, which would replace it.
        Diary.Add($"The program ends in {WindowExits.FrontWindowName}.");
        StartProgram(default, isKilled: true);
        // Compares the state at login with the one on arrival at home, so it shows what was lost
        // on the way between them.
        Today.Wants.AddRange(found!.FindLosses(SavedState.Read()).Select(static loss => $"the way home after a sudden end takes {loss}"));
        hand.Rest(FramesOfArrival);
    }
}
