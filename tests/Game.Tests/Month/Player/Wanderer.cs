using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>A player who does whatever calls him on the screen, until nothing does any more.</summary>
/// <param name="fight">Decides a battle that has begun, and tells whether it was won.</param>
internal sealed class Wanderer(Hand hand, Func<bool> fight, Action<string> tell)
{
    private const int Settled = 6;
    private const int AnswerMilliseconds = 24;
    private const int MostSteps = 800;
    private const int MostPatience = 60;

    // They lead to one mode alone, all before them to several.
    private const int StepsOfMode = 2;

    // Whoever raises something does it several times.
    private const int LevelsAtOnce = 8;

    // Leads out of the game or of the account.
    private static readonly string[] Shunned = ["btnLogin", "Account", "Share", "Quit", "Language", "Logout"];

    private readonly Interest interest = new();

    // What he has tapped since he was at home, and how often each way out was tried in this visit.
    private readonly List<string> trail = [];
    private readonly Dictionary<string, int> waysOut = [];

    // In the whole month
    private readonly Dictionary<string, int> taps = [];
    private readonly HashSet<string> fights = [];

    // To which modes beside the campaign each step has led, and how often he has flown those.
    private readonly Dictionary<string, HashSet<BattleMode>> roads = [];
    private readonly Dictionary<BattleMode, int> flown = [];
    private int patience;
    private bool hasLooked;
    private bool hasJustCome;

    /// <summary>How many missions of the campaign he still has time for.</summary>
    public int Missions { get; set; }

    /// <summary>How many other battles he still has time for.</summary>
    public int Battles { get; set; }

    /// <summary>How many things he still tries only because they are new.</summary>
    public int Curiosity { get; set; }

    /// <summary>Comes after each tap.</summary>
    public Action<Call>? Tapped { get; set; }

    /// <summary>Windows that he could not leave, and marks that called him for nothing.</summary>
    public List<string> Complaints { get; } = [];

    private static bool IsInCampaign => WayOut.Find<FightPrepareUI>()?.GetArg<BattleMode>() == BattleMode.LevelMode;

    private static bool IsInBattle => GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.GameFinish);

    /// <summary>Ends at home.</summary>
    /// <param name="least">What he has no time for any more.</param>
    public void Follow(CallKind least)
    {
        (patience, hasLooked, hasJustCome) = (0, false, false);
        interest.Renew();
        waysOut.Clear();
        for (var step = 0; step < MostSteps; step++)
            if (!TakeStep(least))
                return;
        Complain("There is no end of things to do");
    }

    private bool TakeStep(CallKind least)
    {
        if (WayOut.Front is null && GlobalConstData.CompairBattleStatus(BattleEnum.Home))
            trail.Clear();
        if (Calls.AwaitsGuide)
            return Wait();
        if (Calls.Find(call => call.Kind <= least && IsWanted(call), Rank) is { } call)
        {
            Answer(Campaign.FindEasierTrack(call) ?? call);
            return true;
        }

        if (IsInBattle)
        {
            if (GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) && WayOut.Find<GuideUI>() is null)
                Fight();
            return Wait();
        }

        // Windows that open show their buttons one by one.
        if (!hasLooked)
        {
            hasLooked = true;
            hand.Rest(Settled);
            return true;
        }

        hasLooked = false;
        if (Calls.FindHidden(IsWanted) is var (name, from, to))
        {
            interest.Wear(name, Interest.Pull);
            hand.Pull(from, to);
            hand.Rest(Settled);
            return true;
        }

        if (WayOut.Windows.SelectMany(WayOut.Of).MinBy(way => waysOut.GetValueOrDefault(way.Name)) is { } way)
            return Leave(way);
        return !(Arrival.IsOver && WayOut.Front is null) && Wait();
    }

    private bool Wait()
    {
        var before = WayOut.Scene;
        hand.Rest(Settled);
        patience = before == WayOut.Scene ? patience + 1 : 0;
        if (patience < MostPatience)
            return true;
        Complain($"{WayOut.FrontName} holds him");
        return false;
    }

    private bool IsWanted(Call call) => call.Kind switch
    {
        CallKind.Curiosity when roads.ContainsKey(call.Name) => Battles > 0 && interest.IsAlive(call.Name),
        CallKind.Curiosity => Curiosity > 0 && CountTaps(call) == 0 && !WayOut.IsNamedSo(call.Target.Name) && !Array.Exists(Shunned, call.Name.Contains),
        _ => interest.IsAlive(call.Name) && ((IsInCampaign ? Missions : Battles) > 0 || !fights.Contains(call.Name)),
    };

    // Of all battles that he knows he flies those most that he has flown least.
    private (CallKind Kind, int Taps) Rank(Call call) => roads.TryGetValue(call.Name, out var modes) ? (CallKind.Step, modes.Select(mode => flown[mode]).DefaultIfEmpty().Min()) : (call.Kind, CountTaps(call));

    private int CountTaps(Call call) => taps.GetValueOrDefault(call.Name);

    private void Answer(Call call)
    {
        var (front, before) = (WayOut.Front, Purse.Write());
        hand.Tap(call.Place, call.Target.GetComponent<LongPressButton>() is null ? 1 : LevelsAtOnce);
        hand.Rest(Settled);
        if (front == WayOut.Front && before == Purse.Write())
            AwaitService();
        var isIdle = front == WayOut.Front && before == Purse.Write();
        if (call.Kind == CallKind.Take && front != WayOut.Front && CountTaps(call) == 0)
            TapAgain(call);
        tell($"{front?.GetType().Name ?? "home"}: {call.Kind} {call.Name}{(isIdle ? ", which changes nothing" : "")}");
        (patience, hasLooked) = (0, false);
        hasJustCome = front != WayOut.Front;
        interest.Wear(call, isIdle);
        trail.Add(call.Name);
        taps[call.Name] = CountTaps(call) + 1;
        if (call.Kind == CallKind.Curiosity)
            Curiosity--;
        Tapped?.Invoke(call);
    }

    /// <summary>Frames here are far shorter than the way to the service and back.</summary>
    private void AwaitService()
    {
        for (var i = 0; i < Settled; i++)
        {
            Thread.Sleep(AnswerMilliseconds / Settled);
            hand.Rest(1);
        }
    }

    /// <summary>Now the reward is shown there, which takes the tap.</summary>
    private void TapAgain(Call call)
    {
        // Another button has come to stand there, and does what it says.
        if (EventKinds.Click.FindHandler(InterfaceHits.FindFront(call.Place))?.GetComponent<KitButton>() is not null)
            return;
        hand.Rest(2 * Settled);
        var before = Purse.Count();
        hand.Tap(call.Place);
        hand.Rest(Settled);
        foreach (var gain in Purse.FindGains(before))
            Complain($"A second tap on {call.Name} brings {gain}");
    }

    private void Fight()
    {
        if (trail.Count > 0)
            fights.Add(trail[^1]);
        if (StageConstData.Rules.Mode == BattleMode.LevelMode)
            Missions--;
        else
            Battles--;
        var (stage, mode) = (StageConstData.C_Stage?.id, StageConstData.Rules.Mode);
        var isWon = fight();
        tell($"battle {stage} {mode} {(isWon ? "won" : "LOST")}");
        // What was too hard waits until he has grown, and of other modes he flies one battle in a sitting.
        if (!isWon || mode != BattleMode.LevelMode)
            trail.FindAll(static step => !step.Contains(nameof(FightPrepareUI)) && !step.Contains(nameof(SwitchShipUI))).TakeLast(StepsOfMode).ToList().ForEach(interest.Lose);
        if (mode == BattleMode.LevelMode)
            return;
        flown[mode] = flown.GetValueOrDefault(mode) + 1;
        foreach (var step in trail)
        {
            roads.TryAdd(step, []);
            roads[step].Add(mode);
        }
    }

    private bool Leave(Call way)
    {
        var windows = WayOut.Windows.Count();
        tell($"{WayOut.FrontName}: out by {way.Name}");
        // Whatever has led here has nothing to offer for now.
        if (hasJustCome && trail.Count > 0)
        {
            interest.Lose(trail[^1]);
            // Another time he will fly there.
            if (WayOut.Front is FightPrepareUI or SwitchShipUI && !IsInCampaign)
                foreach (var step in trail.TakeLast(StepsOfMode))
                    roads.TryAdd(step, []);
        }

        hasJustCome = false;
        hand.Tap(way.Place);
        if (hand.RestUntil(() => WayOut.Windows.Count() < windows, 2 * Settled))
            patience = waysOut[way.Name] = 0;
        else
            waysOut[way.Name] = waysOut.GetValueOrDefault(way.Name) + 1;
        Tapped?.Invoke(way);
        return waysOut[way.Name] == 0 || Wait();
    }

    private void Complain(string what)
    {
        // Whatever a tap on the middle of the screen comes to may be in the way.
        var cover = InterfaceHits.FindFront(new Vector2(FrameData.Width, FrameData.Height) / 2);
        Complaints.Add($"{what} after {string.Join(", ", trail.TakeLast(4))} ({WayOut.Scene}; in front is '{(cover is null ? "nothing" : new Call(CallKind.Step, cover).Name)}').");
        tell(Complaints[^1]);
    }
}
