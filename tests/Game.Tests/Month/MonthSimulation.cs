/*
 * Plays a simulated month against a game client and a test service, one sitting per call of Play.
 * Each sitting begins with a restart of the program or a jump in time while it runs in the
 * background; then the simulated player taps until he is done. Frames that the touch simulator
 * asks for go through RunFrame, which also moves the service's clock and checks the saves.
 * Callbacks for battles and taps write into the newest day report, and a tap may end and restart
 * the program in the middle of a sitting. The first sitting played must therefore be the first of
 * its day: it creates that report and starts the game.
 */
using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Simulates a player's month with the game, from the first battle on. The program is killed again and again.</summary>
internal sealed class MonthSimulation : IDisposable
{
    private const int StepsPerSecond = 10;
    private const int ArrivalFrameCount = 15;
    private const int DaysBetweenChecks = 5;

    private readonly StoppedClock clock;
    private readonly PlayerRun player;
    private readonly TouchSimulator touchSimulator;
    private readonly SimulatedPlayer simulatedPlayer;
    private readonly ProgramKillSchedule programKillSchedule;
    private readonly SaveChecker saveChecker;
    private PlaySession? currentSession;
    /// <summary>
    /// The player's state at the first login event of the running program. PrepareStart clears it,
    /// so each start captures its own.
    /// </summary>
    private SavedState? loadedState;
    private int battleCount;

    /// <param name="luck">The seed of the random numbers; another one gives another month.</param>
    public MonthSimulation(TestService service, StoppedClock clock, int luck)
    {
        this.clock = clock;
        (programKillSchedule, saveChecker) = (new ProgramKillSchedule(new Random(luck)), new SaveChecker(fault => CurrentDayReport.Complaints.Add(fault)));
        player = new PlayerRun(server: service, waits: true) { BeforeStart = PrepareStart };
        player.Game.Options = player.Game.Options with { FixedFrameRate = StepsPerSecond, Seed = (ulong)luck };
        touchSimulator = new TouchSimulator(RunFrame);
        simulatedPlayer = new SimulatedPlayer(touchSimulator, DecideBattleOutcome, Diary.Add) { OnTapped = OnTapped };
    }

    /// <summary>Everything that the player did, each as a line.</summary>
    public List<string> Diary { get; } = [];

    public List<DayReport> DayReports { get; } = [];

    public int ForcedExitCount => programKillSchedule.KillCount;

    /// <summary>Faults that belong to no single day.</summary>
    public IEnumerable<string> Errors => player.Game.Errors.Concat(simulatedPlayer.Errors);

    private static int Power => PlayerPropertiesManager.Instance.GetTotalRank();

    /// <summary>
    /// Throws while there is no report yet. Callbacks read it when they run, so a complaint lands
    /// on the day that is being played.
    /// </summary>
    private DayReport CurrentDayReport => DayReports[^1];

    public void Play(PlaySession sitting)
    {
        // Must come before any restart, because PrepareStart reads the sitting from this field.
        currentSession = sitting;
        if (sitting.IsFirstOfDay)
        {
            // Added before the restart, so that faults and reward windows during the start count
            // for the new day.
            DayReports.Add(new DayReport(sitting.Day));
            RestartProgram(sitting.StartTime - Time.UtcNow, isKilled: false);
            CurrentDayReport.Power = (Power, Power);
        }
        else
        {
            WaitInBackgroundUntil(sitting.StartTime);
        }

        Diary.Add($"Day {sitting.Day}, {Time.LocalNow:t}, power {Power}");
        touchSimulator.RunIdleFrames(ArrivalFrameCount);
        RecordMostBadges();
        // Taken once the screen has settled; the names found after play, less these, are what this
        // sitting opened.
        var known = UnlockedScreens.FindNames().ToHashSet();
        battleCount = 0;
        (simulatedPlayer.RemainingMissionCount, simulatedPlayer.RemainingBattleCount) = sitting.IsFirstOfDay ? (2, 1) : (1, 0);
        simulatedPlayer.RemainingCuriosityTapCount = 8;
        simulatedPlayer.BattleButtonPath = BattleButtonPaths.GetForDay(sitting.Day);
        simulatedPlayer.TapEverything(TapReason.Curiosity);
        // Only the second value moves. With 100 at the start of the day, 120 after one sitting and
        // 150 after the next, the day ends as (100, 150).
        CurrentDayReport.Power = (CurrentDayReport.Power.Before, Power);
        var unlocked = UnlockedScreens.FindNames().Except(known).ToList();
        CurrentDayReport.NewlyUnlockedScreens.AddRange(unlocked);
        // The count runs over the whole day: 4 windows in the first sitting and 2 in the second
        // make this line say 6.
        Diary.Add($"Rewards to press away today: {CurrentDayReport.LargeRewardWindowCount}");
        Diary.Add($"Most badges at home: {string.Join(", ", CurrentDayReport.MostHomeBadges)}");
        Diary.Add($"Opened since: {(unlocked.Count == 0 ? "nothing" : string.Join(", ", unlocked))}");
        CurrentDayReport.Complaints.AddRange(BattleOfferCheck.FindComplaints(battleCount));
        if (!sitting.IsFirstOfDay && sitting.Day % DaysBetweenChecks == 0)
            CheckRepeatedLogin();
    }

    public void Dispose() => player.Dispose();

    private void PrepareStart()
    {
        NativeBridge.Current = new DesktopBridge();
        PavikMainControl.NewPlayersBeginAtHome = PavikMainControl.BeginsWithoutGuides = false;
        Runtime.Current.Device.LocalTimeZone = MonthCalendar.LocalTimeZone;
        Runtime.Current.Device.Reachability = currentSession!.IsOnline ? Reachability.LocalNetwork : Reachability.None;
        clock.Now = Time.UtcNow;
        loadedState = null;
        MsgDispatcher.AddEventListener(GlobalEventType.OpenUI, args =>
        {
            if (args is [UniversalRewardUI { IsSmall: false }, ..])
                CurrentDayReport.LargeRewardWindowCount++;
        });
        MsgDispatcher.AddEventListener("InitAfterLogin", _ => loadedState ??= SavedState.CaptureCurrent());
    }

    private void RestartProgram(TimeSpan later, bool isKilled)
    {
        // A start may lead into a battle instead of home, so either one ends the wait.
        player.CloseAndRestart(
            later,
            isKilled: isKilled,
            until: static () => HomeArrival.IsHomeReady || GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // Needs the login event to have come by now. The checker compares this state with the
        // frames before the exit, then begins a new list of frames.
        saveChecker.CheckStart(loadedState!);
    }

    /// <summary>Lets time pass while the game runs behind other windows.</summary>
    private void WaitInBackgroundUntil(DateTime time)
    {
        // The clock jumps between losing and regaining focus, so no frame runs with focus lost at
        // the old time and the game gets its focus back at the new one.
        RunFrame([new InputEvent(InputKind.Focus)]);
        Runtime.Current.Device.UtcNow = time;
        RunFrame([new InputEvent(InputKind.Focus, IsOn: true)]);
    }

    /// <summary>Logs in twice more on the same day, and checks that the second of these logins brings no rewards.</summary>
    private void CheckRepeatedLogin()
    {
        // The first login may still pay for a goal that was just reached, so only the second one is checked.
        RestartProgram(default, isKilled: false);
        touchSimulator.RunIdleFrames(ArrivalFrameCount);
        // Counted after the first extra login has settled, so its gains are left out. An item that
        // stands at 3 here and at 5 after the next login is reported.
        var before = ItemInventory.CountItems();
        RestartProgram(default, isKilled: false);
        touchSimulator.RunIdleFrames(ArrivalFrameCount);
        CurrentDayReport.Complaints.AddRange(ItemInventory.DescribeGains(before).Select(static gain => $"another login brings {gain}"));
    }

    private void RunFrame(InputEvent[] input)
    {
        player.Game.RunFrames(1, input);
        clock.Now = Time.UtcNow;
        // Comes after the game's frame, because a save is compared with the states that frames
        // left behind.
        saveChecker.CheckFrame();
    }

    private void RecordMostBadges()
    {
        // A tie keeps the earlier list: counts of 3, 2, 3 and 4 store the first and the last.
        if (HomeBadges.DescribeAll() is var badges && badges.Count > CurrentDayReport.MostHomeBadges.Count)
            CurrentDayReport.MostHomeBadges = badges;
    }

    private bool DecideBattleOutcome()
    {
        battleCount++;
        // Noted before the battle is decided, so a lost one counts as flown too.
        CurrentDayReport.FlownModes.Add(StageConstData.Rules.Mode);
        return QuickFight.FinishBattleByPower();
    }

    private void OnTapped(TapTarget call)
    {
        if (call.Reason == TapReason.ClaimReward)
            CurrentDayReport.TakenRewardCount++;
        RecordMostBadges();
        // When an end is due, this call first runs 0 to 7 idle frames, so the program stops at
        // varying distances from the tap.
        if (!programKillSchedule.CountTapAndCheckDue(touchSimulator))
            return;
        // Written before the restart, which would change the window in front.
        Diary.Add($"The program ends in {WindowFinder.FrontWindowName}.");
        RestartProgram(default, isKilled: true);
        // Compares the state at login with the state on arrival, so it finds what the start itself
        // takes away; losses before the login are CheckStart's concern.
        CurrentDayReport.Complaints.AddRange(
            loadedState!.FindLostItems(SavedState.CaptureCurrent()).Select(static loss => $"the way home after a sudden end takes {loss}"));
        touchSimulator.RunIdleFrames(ArrivalFrameCount);
    }
}
