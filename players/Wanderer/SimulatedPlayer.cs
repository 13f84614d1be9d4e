using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>A simulated player who taps everything on the screen that asks for a tap, until nothing does any more.</summary>
/// <param name="fight">Decides a battle that has begun, and tells whether it was won.</param>
public sealed class SimulatedPlayer(TouchSimulator hand, Func<bool> fight, Action<string> tell)
{
    private const int FramesToSettle = 6;
    private const int ServiceWaitMilliseconds = 4;
    private const int MaxServiceWaits = 500;
    private const int MaxSteps = 800;
    private const int MaxIdleWaits = 100;

    // The number of taps before a battle that lead to its mode alone. The taps before these lead to other modes as well.
    private const int TapsToReachMode = 2;

    // Players who level something up tap several times in a row.
    private const int TapsPerLevelUp = 8;

    // Parts of the names of buttons that lead out of the game or the account. The player never taps them out of curiosity.
    private static readonly string[] AvoidedButtonNames = ["btnLogin", "Account", "Share", "Quit", "Language", "Logout"];

    // The windows whose buttons start battles.
    private static readonly string[] BattleStartWindowNames = [nameof(FightPrepareUI), nameof(SwitchShipUI)];

    private readonly InterestTracker interestTracker = new();

    // The taps since the player was at home, and for each button that closes a window, how often it was tried in this visit.
    private readonly List<string> tapTrail = [];
    private readonly Dictionary<string, int> failedExitCounts = [];

    // In the whole month: how often each thing was tapped, and which taps have led to battles outside the campaign.
    private readonly Dictionary<string, int> tapCounts = [];
    private readonly HashSet<string> battleEntryTaps = [];
    private int idleWaitCount;
    private bool hasWaitedForButtons;
    private bool hasFrontWindowChanged;

    /// <summary>How many missions of the campaign the player still has time for.</summary>
    public int RemainingMissionCount { get; set; }

    /// <summary>How many other battles the player still has time for.</summary>
    public int RemainingBattleCount { get; set; }

    /// <summary>The buttons that lead to a battle outside the campaign, see <see cref="BattleButtonPaths"/>.</summary>
    public string[] BattleButtonPath { get; set; } = [];

    /// <summary>How many things the player still taps only because they are new to the player.</summary>
    public int RemainingCuriosityTapCount { get; set; }

    /// <summary>Called after each tap.</summary>
    public Action<TapTarget>? OnTapped { get; set; }

    /// <summary>Windows that the player could not leave, and other faults that were found.</summary>
    public List<string> Errors { get; } = [];

    // The last taps that have led to the present window. Taps that come before every battle are left out.
    private IEnumerable<string> RecentTaps
        => tapTrail.Where(static step => !StartsBattle(step) && !step.Contains(nameof(AutoBattleTipUI))).TakeLast(TapsToReachMode);

    // Races are flown in the campaign's missions, so only the taps tell whether this is a race.
    private bool IsInRace => tapTrail.Exists(static step => step.Contains(nameof(RaceShipUI)));

    private bool IsPreparingCampaignMission => !IsInRace && WindowFinder.FindOpenWindow<FightPrepareUI>()?.GetArg<BattleMode>() == BattleMode.LevelMode;

    private static bool IsInBattle => GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.GameFinish);

    /// <summary>Taps everything that asks for a tap, until the player is back on the home screen and nothing there asks for a tap.</summary>
    /// <param name="least">The least urgent kind of thing that the player still taps.</param>
    public void TapEverything(TapReason least)
    {
        idleWaitCount = 0;
        hasWaitedForButtons = false;
        hasFrontWindowChanged = false;
        interestTracker.Reset();
        failedExitCounts.Clear();
        for (var step = 0; step < MaxSteps; step++)
            if (!TakeStep(least))
                return;
        ReportError("There is no end of things to do");
    }

    private bool TakeStep(TapReason least)
    {
        if (TapTargetFinder.IsGuidePending)
            return Wait();
        if (TapTargetFinder.FindMostUrgent(call => call.Reason <= least && ShouldTap(call), GetPriority) is { } call)
        {
            TapAndRecord(call);
            return true;
        }

        if (IsInBattle)
        {
            // The battle is paused while this menu is open, so the player closes it.
            if (WindowFinder.FindOpenWindow<BattleBuffMenuUI>() is { } menu && WindowFinder.FindExitButtons(menu).FirstOrDefault() is { } back)
                return TapExitButton(back);
            if (GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) && WindowFinder.FindOpenWindow<GuideUI>() is null)
                PlayBattle();
            return Wait();
        }

        // New windows show their buttons one by one, so the player waits a moment and looks again.
        if (!hasWaitedForButtons)
        {
            hasWaitedForButtons = true;
            hand.RunIdleFrames(FramesToSettle);
            return true;
        }

        hasWaitedForButtons = false;
        if (TapTargetFinder.FindScrollDrag(ShouldTap) is var (name, from, to))
        {
            interestTracker.ReduceInterest(name, InterestTracker.ScrollCost);
            hand.Drag(from, to);
            hand.RunIdleFrames(FramesToSettle);
            return true;
        }

        if (WindowFinder.ClosableWindows.SelectMany(WindowFinder.FindExitButtons).MinBy(exit => failedExitCounts.GetValueOrDefault(exit.Path)) is { } exit)
            return TapExitButton(exit);
        var isAtHome = HomeArrival.IsHomeReady && WindowFinder.FrontWindow is null;
        return !isAtHome && Wait();
    }

    private bool Wait()
    {
        var before = WindowFinder.SceneDescription;
        if (WindowFinder.FindOpenWindow<PvpMatchingUI>() is null)
            hand.RunIdleFrames(FramesToSettle);
        else
            WaitBrieflyForOpponent();
        idleWaitCount = before == WindowFinder.SceneDescription ? idleWaitCount + 1 : 0;
        if (idleWaitCount < MaxIdleWaits)
            return true;
        ReportError($"{WindowFinder.FrontWindowName} holds him");
        return false;
    }

    private bool ShouldTap(TapTarget call) => interestTracker.IsInteresting(call.Path) && call.Reason switch
    {
        TapReason.NextScreen when StartsBattle(call.Path) => (IsPreparingCampaignMission ? RemainingMissionCount : RemainingBattleCount) > 0,
        _ when LeadsToWantedBattle(call) => true,
        TapReason.Curiosity => RemainingCuriosityTapCount > 0 && CountTaps(call) == 0
            && !WindowFinder.IsExitName(call.SceneObject.Name) && !Array.Exists(AvoidedButtonNames, call.Path.Contains),
        _ => !battleEntryTaps.Contains(call.Path),
    };

    private (TapReason Kind, int Taps) GetPriority(TapTarget call) => LeadsToWantedBattle(call) ? (TapReason.Badge, -1) : (call.Reason, CountTaps(call));

    private bool LeadsToWantedBattle(TapTarget call)
        => RemainingBattleCount > 0 && Array.Exists(BattleButtonPath, step => call.Path.EndsWith(step, StringComparison.Ordinal));

    private static bool StartsBattle(string step) => Array.Exists(BattleStartWindowNames, step.Contains);

    private int CountTaps(TapTarget call) => tapCounts.GetValueOrDefault(call.Path);

    private void TapAndRecord(TapTarget call)
    {
        var front = WindowFinder.FrontWindow;
        var had = ItemInventory.CountItems();
        var before = ItemInventory.FormatItemCounts();
        var isFlying = IsInBattle;
        hand.Tap(call.TapPosition, call.SceneObject.GetComponent<LongPressButton>() is null ? 1 : TapsPerLevelUp);
        hand.RunIdleFrames(FramesToSettle);
        for (var i = 0; i < MaxServiceWaits && PendingRequests.HasAny; i++)
            WaitBrieflyForService();
        var isIdle = front == WindowFinder.FrontWindow && before == ItemInventory.FormatItemCounts();
        if (call.Reason == TapReason.ClaimReward && front != WindowFinder.FrontWindow && CountTaps(call) == 0)
            TapAgainToCheckReward(call, had);
        tell($"{front?.GetType().Name ?? "home"}: {call.Reason} {call.Path}{(isIdle ? ", which changes nothing" : "")}");
        idleWaitCount = 0;
        hasWaitedForButtons = false;
        hasFrontWindowChanged = front != WindowFinder.FrontWindow;
        interestTracker.ReduceInterest(call, isIdle);
        // A tap on the home screen begins a new trail, unless the last tap has opened a group of entries and this tap chooses one of them.
        var isOfGroup = tapTrail.LastOrDefault()?.EndsWith(InterestTracker.GroupButtonSuffix, StringComparison.Ordinal) == true;
        if (front is null && GlobalConstData.CompairBattleStatus(BattleEnum.Home) && !isOfGroup)
            tapTrail.Clear();
        if (!isFlying)
            tapTrail.Add(call.Path);
        tapCounts[call.Path] = CountTaps(call) + 1;
        if (call.Reason == TapReason.Curiosity)
            RemainingCuriosityTapCount--;
        OnTapped?.Invoke(call);
    }

    /// <summary>Waits a little in real time, because a frame of the simulation is far shorter than the time that the service needs to answer.</summary>
    private void WaitBrieflyForService()
    {
        Thread.Sleep(ServiceWaitMilliseconds);
        hand.RunIdleFrames(1);
    }

    /// <summary>Waits while the service searches for an opponent, because nothing tells when it has found one.</summary>
    private void WaitBrieflyForOpponent()
    {
        for (var i = 0; i < FramesToSettle; i++)
            WaitBrieflyForService();
    }

    /// <summary>Taps the same place again while the window with the reward is open, which must not bring the same reward; other gains are no fault.</summary>
    private void TapAgainToCheckReward(TapTarget call, Dictionary<int, int> had)
    {
        hand.RunIdleFrames(4 * FramesToSettle);
        // Another button has appeared at this place, and a tap on it may bring something else.
        if (EventKinds.Click.FindHandler(InterfaceHitTest.FindFrontmost(call.TapPosition))?.GetComponent<KitButton>() is not null)
            return;
        var before = ItemInventory.CountItems();
        var brought = ItemInventory.DescribeGains(had).ToList();
        hand.Tap(call.TapPosition);
        hand.RunIdleFrames(FramesToSettle);
        foreach (var gain in ItemInventory.DescribeGains(before).Intersect(brought))
            ReportError($"A second tap on {call.Path} brings {gain}");
    }

    private void PlayBattle()
    {
        var stage = StageConstData.C_Stage?.id;
        var mode = StageConstData.Rules.Mode;
        var isNext = mode == BattleMode.LevelMode && !IsInRace;
        if (!isNext && RecentTaps.LastOrDefault() is { } lastTap)
            battleEntryTaps.Add(lastTap);
        var isWon = fight();
        if (!isNext)
            RemainingBattleCount--;
        else if (isWon)
            RemainingMissionCount--;
        tell($"battle {stage} {mode} {(isWon ? "won" : "LOST")}");
        // The player doesn't try a lost battle again in this visit, because the power may be higher in the next one. Other modes are flown once in a visit.
        if (!isWon || !isNext)
            foreach (var step in RecentTaps)
                interestTracker.LoseInterest(step);
        tapTrail.Clear();
    }

    private bool TapExitButton(TapTarget exit)
    {
        var windows = WindowFinder.ClosableWindows.Count();
        tell($"{WindowFinder.FrontWindowName}: out by {exit.Path}");
        // The player has found nothing to do in this window, so the tap that opened it isn't repeated in this visit.
        if (hasFrontWindowChanged && RecentTaps.LastOrDefault() is { } last)
            interestTracker.LoseInterest(last);
        hasFrontWindowChanged = false;
        hand.Tap(exit.TapPosition);
        if (hand.RunUntil(() => WindowFinder.ClosableWindows.Count() < windows, 2 * FramesToSettle))
            idleWaitCount = failedExitCounts[exit.Path] = 0;
        else
            failedExitCounts[exit.Path] = failedExitCounts.GetValueOrDefault(exit.Path) + 1;
        OnTapped?.Invoke(exit);
        return failedExitCounts[exit.Path] == 0 || Wait();
    }

    private void ReportError(string what)
    {
        // Names the object in the middle of the screen, because it may be what blocks the player.
        var cover = InterfaceHitTest.FindFrontmost(new Vector2(FrameData.Width, FrameData.Height) / 2);
        var inFront = cover is null ? "nothing" : new TapTarget(TapReason.NextScreen, cover).Path;
        Errors.Add($"{what} after {string.Join(", ", tapTrail.TakeLast(4))} ({WindowFinder.SceneDescription}; in front is '{inFront}').");
        tell(Errors[^1]);
    }
}
