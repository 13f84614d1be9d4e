using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>A simulated player who taps everything on the screen that asks for a tap, until nothing does any more.</summary>
/// <param name="fight">Decides a battle that has begun, and tells whether it was won.</param>
public sealed class Wanderer(Hand hand, Func<bool> fight, Action<string> tell)
{
    private const int Settled = 6;
    private const int AnswerMilliseconds = 4;
    private const int MostWaits = 500;
    private const int MostSteps = 800;
    private const int MostPatience = 100;

    // The number of taps before a battle that lead to its mode alone. The taps before these lead to other modes as well.
    private const int StepsOfMode = 2;

    // Players who level something up tap several times in a row.
    private const int LevelsAtOnce = 8;

    // Parts of the names of buttons that lead out of the game or the account. The player never taps them out of curiosity.
    private static readonly string[] Shunned = ["btnLogin", "Account", "Share", "Quit", "Language", "Logout"];

    // The windows whose buttons start battles.
    private static readonly string[] TakeOffs = [nameof(FightPrepareUI), nameof(SwitchShipUI)];

    private readonly Interest interest = new();

    // The taps since the player was at home, and for each button that closes a window, how often it was tried in this visit.
    private readonly List<string> trail = [];
    private readonly Dictionary<string, int> waysOut = [];

    // In the whole month: how often each thing was tapped, and which taps have led to battles outside the campaign.
    private readonly Dictionary<string, int> taps = [];
    private readonly HashSet<string> fights = [];
    private int patience;
    private bool hasLooked;
    private bool hasJustCome;

    /// <summary>How many missions of the campaign the player still has time for.</summary>
    public int Missions { get; set; }

    /// <summary>How many other battles the player still has time for.</summary>
    public int Battles { get; set; }

    /// <summary>The buttons that lead to a battle outside the campaign, see <see cref="BattleWays"/>.</summary>
    public string[] Way { get; set; } = [];

    /// <summary>How many things the player still taps only because they are new to the player.</summary>
    public int Curiosity { get; set; }

    /// <summary>Called after each tap.</summary>
    public Action<Call>? Tapped { get; set; }

    /// <summary>Windows that the player could not leave, and other faults that were found.</summary>
    public List<string> Complaints { get; } = [];

    // The last taps that have led to the present window. Taps that come before every battle are left out.
    private IEnumerable<string> Road => trail.Where(static step => !IsTakeOff(step) && !step.Contains(nameof(AutoBattleTipUI))).TakeLast(StepsOfMode);

    // Races are flown in the campaign's missions, so only the taps tell whether this is a race.
    private bool IsRace => trail.Exists(static step => step.Contains(nameof(RaceShipUI)));

    private bool IsInCampaign => !IsRace && WayOut.Find<FightPrepareUI>()?.GetArg<BattleMode>() == BattleMode.LevelMode;

    private static bool IsInBattle => GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.GameFinish);

    /// <summary>Taps everything that asks for a tap, until the player is back on the home screen and nothing there asks for a tap.</summary>
    /// <param name="least">The least urgent kind of thing that the player still taps.</param>
    public void Follow(CallKind least)
    {
        patience = 0;
        hasLooked = false;
        hasJustCome = false;
        interest.Renew();
        waysOut.Clear();
        for (var step = 0; step < MostSteps; step++)
            if (!TakeStep(least))
                return;
        Complain("There is no end of things to do");
    }

    private bool TakeStep(CallKind least)
    {
        if (Calls.AwaitsGuide)
            return Wait();
        if (Calls.Find(call => call.Kind <= least && IsWanted(call), Rank) is { } call)
        {
            Answer(call);
            return true;
        }

        if (IsInBattle)
        {
            // The battle is paused while this menu is open, so the player closes it.
            if (WayOut.Find<BattleBuffMenuUI>() is { } menu && WayOut.Of(menu).FirstOrDefault() is { } back)
                return Leave(back);
            if (GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) && WayOut.Find<GuideUI>() is null)
                Fight();
            return Wait();
        }

        // New windows show their buttons one by one, so the player waits a moment and looks again.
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
        var isAtHome = Arrival.IsOver && WayOut.Front is null;
        return !isAtHome && Wait();
    }

    private bool Wait()
    {
        var before = WayOut.Scene;
        if (WayOut.Find<PvpMatchingUI>() is null)
            hand.Rest(Settled);
        else
            AwaitRival();
        patience = before == WayOut.Scene ? patience + 1 : 0;
        if (patience < MostPatience)
            return true;
        Complain($"{WayOut.FrontName} holds him");
        return false;
    }

    private bool IsWanted(Call call) => interest.IsAlive(call.Name) && call.Kind switch
    {
        CallKind.Step when IsTakeOff(call.Name) => (IsInCampaign ? Missions : Battles) > 0,
        _ when IsOnWay(call) => true,
        CallKind.Curiosity => Curiosity > 0 && CountTaps(call) == 0 && !WayOut.IsNamedSo(call.Target.Name) && !Array.Exists(Shunned, call.Name.Contains),
        _ => !fights.Contains(call.Name),
    };

    private (CallKind Kind, int Taps) Rank(Call call) => IsOnWay(call) ? (CallKind.Badge, -1) : (call.Kind, CountTaps(call));

    private bool IsOnWay(Call call) => Battles > 0 && Array.Exists(Way, step => call.Name.EndsWith(step, StringComparison.Ordinal));

    private static bool IsTakeOff(string step) => Array.Exists(TakeOffs, step.Contains);

    private int CountTaps(Call call) => taps.GetValueOrDefault(call.Name);

    private void Answer(Call call)
    {
        var front = WayOut.Front;
        var had = Purse.Count();
        var before = Purse.Write();
        var isFlying = IsInBattle;
        hand.Tap(call.Place, call.Target.GetComponent<LongPressButton>() is null ? 1 : LevelsAtOnce);
        hand.Rest(Settled);
        for (var i = 0; i < MostWaits && Questions.AreOpen; i++)
            AwaitService();
        var isIdle = front == WayOut.Front && before == Purse.Write();
        if (call.Kind == CallKind.Take && front != WayOut.Front && CountTaps(call) == 0)
            TapAgain(call, had);
        tell($"{front?.GetType().Name ?? "home"}: {call.Kind} {call.Name}{(isIdle ? ", which changes nothing" : "")}");
        patience = 0;
        hasLooked = false;
        hasJustCome = front != WayOut.Front;
        interest.Wear(call, isIdle);
        // A tap on the home screen begins a new trail, unless the last tap has opened a group of entries and this tap chooses one of them.
        var isOfGroup = trail.LastOrDefault()?.EndsWith(Interest.Group, StringComparison.Ordinal) == true;
        if (front is null && GlobalConstData.CompairBattleStatus(BattleEnum.Home) && !isOfGroup)
            trail.Clear();
        if (!isFlying)
            trail.Add(call.Name);
        taps[call.Name] = CountTaps(call) + 1;
        if (call.Kind == CallKind.Curiosity)
            Curiosity--;
        Tapped?.Invoke(call);
    }

    /// <summary>Waits a little in real time, because a frame of the simulation is far shorter than the time that the service needs to answer.</summary>
    private void AwaitService()
    {
        Thread.Sleep(AnswerMilliseconds);
        hand.Rest(1);
    }

    /// <summary>Waits while the service searches for an opponent, because nothing tells when it has found one.</summary>
    private void AwaitRival()
    {
        for (var i = 0; i < Settled; i++)
            AwaitService();
    }

    /// <summary>Taps the same place a second time, while the window with the reward is open. That must not bring the same reward again; other gains are no fault.</summary>
    private void TapAgain(Call call, Dictionary<int, int> had)
    {
        hand.Rest(4 * Settled);
        // Another button has appeared at this place, and a tap on it may bring something else.
        if (EventKinds.Click.FindHandler(InterfaceHits.FindFront(call.Place))?.GetComponent<KitButton>() is not null)
            return;
        var before = Purse.Count();
        var brought = Purse.FindGains(had).ToList();
        hand.Tap(call.Place);
        hand.Rest(Settled);
        foreach (var gain in Purse.FindGains(before).Intersect(brought))
            Complain($"A second tap on {call.Name} brings {gain}");
    }

    private void Fight()
    {
        var stage = StageConstData.C_Stage?.id;
        var mode = StageConstData.Rules.Mode;
        var isNext = mode == BattleMode.LevelMode && !IsRace;
        if (!isNext && Road.LastOrDefault() is { } road)
            fights.Add(road);
        var isWon = fight();
        if (!isNext)
            Battles--;
        else if (isWon)
            Missions--;
        tell($"battle {stage} {mode} {(isWon ? "won" : "LOST")}");
        // The player doesn't try a lost battle again in this visit, because the power may be higher in the next one. Other modes are flown once in a visit.
        if (!isWon || !isNext)
            foreach (var step in Road)
                interest.Lose(step);
        trail.Clear();
    }

    private bool Leave(Call way)
    {
        var windows = WayOut.Windows.Count();
        tell($"{WayOut.FrontName}: out by {way.Name}");
        // The player has found nothing to do in this window, so the tap that opened it isn't repeated in this visit.
        if (hasJustCome && Road.LastOrDefault() is { } last)
            interest.Lose(last);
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
        // Names the object in the middle of the screen, because it may be what blocks the player.
        var cover = InterfaceHits.FindFront(new Vector2(FrameData.Width, FrameData.Height) / 2);
        var inFront = cover is null ? "nothing" : new Call(CallKind.Step, cover).Name;
        Complaints.Add($"{what} after {string.Join(", ", trail.TakeLast(4))} ({WayOut.Scene}; in front is '{inFront}').");
        tell(Complaints[^1]);
    }
}
