using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>A simulated player who taps everything on the screen that asks for a tap, until nothing does any more.</summary>
/// <param name="fight">Decides a battle that has begun, and tells whether it was won.</param>
public sealed class SimulatedPlayer(Hand hand, Func<bool> fight, Action<string> tell)
{
    private const int SettleFrames = 6;
    private const int ServiceWaitMilliseconds = 4;
    private const int MaxServiceWaits = 500;
    private const int MaxSteps = 800;
    private const int MaxIdleWaits = 100;

    // The number of taps before a battle that lead to its mode alone. The taps before these lead to other modes as well.
    private const int TapsPerMode = 2;

    // Players who level something up tap several times in a row.
    private const int TapsPerLevelUp = 8;

    // Parts of the names of buttons that lead out of the game or the account. The player never taps them out of curiosity.
    private static readonly string[] AvoidedButtons = ["btnLogin", "Account", "Share", "Quit", "Language", "Logout"];

    // The windows whose buttons start battles.
    private static readonly string[] BattleStartWindows = [nameof(FightPrepareUI), nameof(SwitchShipUI)];

    private readonly InterestTracker interestTracker = new();

    // The taps since the player was at home, and for each button that closes a window, how often it was tried in this visit.
    private readonly List<string> trail = [];
    private readonly Dictionary<string, int> failedExitCounts = [];

    // In the whole month: how often each thing was tapped, and which taps have led to battles outside the campaign.
    private readonly Dictionary<string, int> tapCounts = [];
    private readonly HashSet<string> fights = [];
    private int idleWaitCount;
    private bool hasWaitedForButtons;
    private bool hasFrontWindowChanged;

    /// <summary>How many missions of the campaign the player still has time for.</summary>
    public int Missions { get; set; }

    /// <summary>How many other battles the player still has time for.</summary>
    public int RemainingBattles { get; set; }

    /// <summary>The buttons that lead to a battle outside the campaign, see <see cref="BattleButtonPaths"/>.</summary>
    public string[] Way { get; set; } = [];

    /// <summary>How many things the player still taps only because they are new to the player.</summary>
    public int RemainingCuriosityTaps { get; set; }

    /// <summary>Called after each tap.</summary>
    public Action<Call>? Tapped { get; set; }

    /// <summary>Windows that the player could not leave, and other faults that were found.</summary>
    public List<string> Faults { get; } = [];

    // The last taps that have led to the present window. Taps that come before every battle are left out.
    private IEnumerable<string> RecentTaps => trail.Where(static step => !StartsBattle(step) && !step.Contains(nameof(AutoBattleTipUI))).TakeLast(TapsPerMode);

    // Races are flown in the campaign's missions, so only the taps tell whether this is a race.
    private bool IsRace => trail.Exists(static step => step.Contains(nameof(RaceShipUI)));

    private bool IsInCampaign => !IsRace && WindowExits.Find<FightPrepareUI>()?.GetArg<BattleMode>() == BattleMode.LevelMode;

    private static bool IsInBattle => GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.GameFinish);

    /// <summary>Taps everything that asks for a tap, until the player is back on the home screen and nothing there asks for a tap.</summary>
    /// <param name="least">The least urgent kind of thing that the player still taps.</param>
    public void Follow(TapReason least)
    {
        idleWaitCount = 0;
        hasWaitedForButtons = false;
        hasFrontWindowChanged = false;
        interestTracker.Reset();
        failedExitCounts.Clear();
        for (var step = 0; step < MaxSteps; step++)
            if (!TakeStep(least))
                return;
        ReportFault("There is no end of things to do");
    }

    private bool TakeStep(TapReason least)
    {
        if (Calls.IsGuidePending)
            return Wait();
        if (Calls.Find(call => call.Kind <= least && ShouldTap(call), Rank) is { } call)
        {
            Answer(call);
            return true;
        }

        if (IsInBattle)
        {
            // The battle is paused while this menu is open, so the player closes it.
            if (WindowExits.Find<BattleBuffMenuUI>() is { } menu && WindowExits.Of(menu).FirstOrDefault() is { } back)
                return Leave(back);
            if (GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) && WindowExits.Find<GuideUI>() is null)
                Fight();
            return Wait();
        }

        // New windows show their buttons one by one, so the player waits a moment and looks again.
        if (!hasWaitedForButtons)
        {
            hasWaitedForButtons = true;
            hand.Rest(SettleFrames);
            return true;
        }

        hasWaitedForButtons = false;
        if (Calls.FindScrollTarget(ShouldTap) is var (name, from, to))
        {
            interestTracker.Wear(name, InterestTracker.Pull);
            hand.Pull(from, to);
            hand.Rest(SettleFrames);
            return true;
        }

        if (WindowExits.Windows.SelectMany(WindowExits.Of).MinBy(exit => failedExitCounts.GetValueOrDefault(exit.Name)) is { } exit)
            return Leave(exit);
        var isAtHome = Arrival.IsHomeReady && WindowExits.FrontWindow is null;
        return !isAtHome && Wait();
    }

    private bool Wait()
    {
        var before = WindowExits.Scene;
        if (WindowExits.Find<PvpMatchingUI>() is null)
            hand.Rest(SettleFrames);
        else
            AwaitOpponent();
        idleWaitCount = before == WindowExits.Scene ? idleWaitCount + 1 : 0;
        if (idleWaitCount < MaxIdleWaits)
            return true;
        ReportFault($"{WindowExits.FrontWindowName} holds him");
        return false;
    }

    private bool ShouldTap(Call call) => interestTracker.IsInteresting(call.Name) && call.Kind switch
    {
        TapReason.Step when StartsBattle(call.Name) => (IsInCampaign ? Missions : RemainingBattles) > 0,
        _ when LeadsToBattle(call) => true,
        TapReason.Curiosity => RemainingCuriosityTaps > 0 && CountTaps(call) == 0
            && !WindowExits.HasExitName(call.Target.Name) && !Array.Exists(AvoidedButtons, call.Name.Contains),
        _ => !fights.Contains(call.Name),
    };

    private (TapReason Kind, int Taps) Rank(Call call) => LeadsToBattle(call) ? (TapReason.Badge, -1) : (call.Kind, CountTaps(call));

    private bool LeadsToBattle(Call call) => RemainingBattles > 0 && Array.Exists(Way, step => call.Name.EndsWith(step, StringComparison.Ordinal));

    private static bool StartsBattle(string step) => Array.Exists(BattleStartWindows, step.Contains);

    private int CountTaps(Call call) => tapCounts.GetValueOrDefault(call.Name);

    private void Answer(Call call)
    {
        var front = WindowExits.FrontWindow;
        var had = ItemInventory.Count();
        var before = ItemInventory.Write();
        var isFlying = IsInBattle;
        hand.Tap(call.Place, call.Target.GetComponent<LongPressButton>() is null ? 1 : TapsPerLevelUp);
        hand.Rest(SettleFrames);
        for (var i = 0; i < MaxServiceWaits && PendingRequests.HasAny; i++)
            AwaitService();
        var isIdle = front == WindowExits.FrontWindow && before == ItemInventory.Write();
        if (call.Kind == TapReason.Take && front != WindowExits.FrontWindow && CountTaps(call) == 0)
            TapAgain(call, had);
        tell($"{front?.GetType().Name ?? "home"}: {call.Kind} {call.Name}{(isIdle ? ", which changes nothing" : "")}");
        idleWaitCount = 0;
        hasWaitedForButtons = false;
        hasFrontWindowChanged = front != WindowExits.FrontWindow;
        interestTracker.Wear(call, isIdle);
        // A tap on the home screen begins a new trail, unless the last tap has opened a group of entries and this tap chooses one of them.
        var isOfGroup = trail.LastOrDefault()?.EndsWith(InterestTracker.Group, StringComparison.Ordinal) == true;
        if (front is null && GlobalConstData.CompairBattleStatus(BattleEnum.Home) && !isOfGroup)
            trail.Clear();
        if (!isFlying)
            trail.Add(call.Name);
        tapCounts[call.Name] = CountTaps(call) + 1;
        if (call.Kind == TapReason.Curiosity)
            RemainingCuriosityTaps--;
        Tapped?.Invoke(call);
    }

    /// <summary>Waits a little in real time, because a frame of the simulation is far shorter than the time that the service needs to answer.</summary>
    private void AwaitService()
    {
        Thread.Sleep(ServiceWaitMilliseconds);
        hand.Rest(1);
    }

    /// <summary>Waits while the service searches for an opponent, because nothing tells when it has found one.</summary>
    private void AwaitOpponent()
    {
        for (var i = 0; i < SettleFrames; i++)
            AwaitService();
    }

    /// <summary>Taps the same place again while the window with the reward is open, which must not bring the same reward; other gains are no fault.</summary>
    private void TapAgain(Call call, Dictionary<int, int> had)
    {
        hand.Rest(4 * SettleFrames);
        // Another button has appeared at this place, and a tap on it may bring something else.
        if (EventKinds.Click.FindHandler(InterfaceHitTest.FindFrontmost(call.Place))?.GetComponent<KitButton>() is not null)
            return;
        var before = ItemInventory.Count();
        var brought = ItemInventory.DescribeGains(had).ToList();
        hand.Tap(call.Place);
        hand.Rest(SettleFrames);
        foreach (var gain in ItemInventory.DescribeGains(before).Intersect(brought))
            ReportFault($"A second tap on {call.Name} brings {gain}");
    }

    private void Fight()
    {
        var stage = StageConstData.C_Stage?.id;
        var mode = StageConstData.Rules.Mode;
        var isNext = mode == BattleMode.LevelMode && !IsRace;
        if (!isNext && RecentTaps.LastOrDefault() is { } lastTap)
            fights.Add(lastTap);
        var isWon = fight();
        if (!isNext)
            RemainingBattles--;
        else if (isWon)
            Missions--;
        tell($"battle {stage} {mode} {(isWon ? "won" : "LOST")}");
        // The player doesn't try a lost battle again in this visit, because the power may be higher in the next one. Other modes are flown once in a visit.
        if (!isWon || !isNext)
            foreach (var step in RecentTaps)
                interestTracker.LoseInterest(step);
        trail.Clear();
    }

    private bool Leave(Call exit)
    {
        var windows = WindowExits.Windows.Count();
        tell($"{WindowExits.FrontWindowName}: out by {exit.Name}");
        // The player has found nothing to do in this window, so the tap that opened it isn't repeated in this visit.
        if (hasFrontWindowChanged && RecentTaps.LastOrDefault() is { } last)
            interestTracker.LoseInterest(last);
        hasFrontWindowChanged = false;
        hand.Tap(exit.Place);
        if (hand.RunUntil(() => WindowExits.Windows.Count() < windows, 2 * SettleFrames))
            idleWaitCount = failedExitCounts[exit.Name] = 0;
        else
            failedExitCounts[exit.Name] = failedExitCounts.GetValueOrDefault(exit.Name) + 1;
        Tapped?.Invoke(exit);
        return failedExitCounts[exit.Name] == 0 || Wait();
    }

    private void ReportFault(string what)
    {
        // Names the object in the middle of the screen, because it may be what blocks the player.
        var cover = InterfaceHitTest.FindFrontmost(new Vector2(FrameData.Width, FrameData.Height) / 2);
        var inFront = cover is null ? "nothing" : new Call(TapReason.Step, cover).Name;
        Faults.Add($"{what} after {string.Join(", ", trail.TakeLast(4))} ({WindowExits.Scene}; in front is '{inFront}').");
        tell(Faults[^1]);
    }
}
