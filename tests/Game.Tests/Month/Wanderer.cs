using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>A player who does whatever calls him on the screen, until nothing does any more.</summary>
internal sealed class Wanderer(Hand hand, Action<string> tell)
{
    private const int Settled = 6;
    private const int MostSteps = 600;
    private const int MostTries = 10;
    private const int MostPatience = 60;
    private const int Worn = 10;

    // A good pilot wins with a little less than a battle asks for.
    private const double LeastPower = 0.9;

    // Leads out of the game or of the account.
    private static readonly string[] Shunned = ["btnLogin", "Account", "Share", "Quit", "Language", "Logout"];

    private readonly Dictionary<string, int> wear = [];
    private readonly HashSet<string> known = [];
    private readonly HashSet<string> fights = [];
    private string last = "";
    private int tries;
    private int patience;
    private bool hasLooked;

    /// <summary>How many battles he still has time for.</summary>
    public int Battles { get; set; }

    /// <summary>How many things he still tries only because they are new.</summary>
    public int Curiosity { get; set; }

    /// <summary>Comes after each tap.</summary>
    public Action? Tapped { get; set; }

    /// <summary>Is told of each battle that begins.</summary>
    public Action? Fought { get; set; }

    /// <summary>Windows that he could not leave.</summary>
    public List<string> Held { get; } = [];

    private static bool IsInBattle => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle);

    /// <summary>Ends at home.</summary>
    /// <param name="least">What he has no time for any more.</param>
    public void Follow(CallKind least)
    {
        (tries, patience, hasLooked) = (0, 0, false);
        wear.Clear();
        for (var step = 0; step < MostSteps; step++)
            if (!TakeStep(least))
                return;
        Held.Add($"too much to do, at last in {WayOut.FrontName}");
    }

    private bool TakeStep(CallKind least)
    {
        if (!Calls.AwaitsGuide && Calls.Find(call => call.Kind <= least && IsWanted(call)) is { } call)
        {
            Answer(call);
            return true;
        }

        if (IsInBattle && WindowHands.Find<GuideUI>() is null)
        {
            Win();
            return true;
        }

        // Windows that open show their buttons one by one.
        if (!hasLooked)
        {
            hasLooked = true;
            hand.Rest(Settled);
            return true;
        }

        hasLooked = false;
        if (!Calls.AwaitsGuide && WayOut.Front is { } front && FindWayOut(front) is { } way)
        {
            Leave(front, way);
            return true;
        }

        if (Arrival.IsOver && WayOut.Front is null && !Calls.AwaitsGuide)
            return false;
        hand.Rest(Settled);
        if (++patience < MostPatience)
            return true;
        GiveUp();
        return false;
    }

    private bool IsWanted(Call call) => call.Kind switch
    {
        CallKind.Curiosity => Curiosity > 0 && !known.Contains(call.Name) && !WayOut.IsNamedSo(call.Target.Name) && !Array.Exists(Shunned, call.Name.Contains),
        _ => wear.GetValueOrDefault(call.Name) < Worn && (Battles > 0 || !fights.Contains(call.Name)),
    };

    private void Answer(Call call)
    {
        var (front, before) = (WayOut.FrontName, Look());
        hand.Tap(call.Place);
        hand.Rest(Settled);
        var isIdle = before == Look();
        tell($"{front}: {call.Kind} {call.Name}{(isIdle ? ", which changes nothing" : "")}");
        (tries, patience, hasLooked, last) = (0, 0, false, call.Name);
        wear[call.Name] = wear.GetValueOrDefault(call.Name) + (call.Kind, isIdle) switch
        {
            (CallKind.Guide, _) => 0,
            (CallKind.Take, false) => 1,
            (CallKind.Take or CallKind.Step, true) => 4,
            (_, false) => 3,
            (_, true) => Worn,
        };
        if (known.Add(call.Name) && call.Kind == CallKind.Curiosity)
            Curiosity--;
        Tapped?.Invoke();
    }

    private void Win()
    {
        fights.Add(last);
        Battles--;
        Fought?.Invoke();
        var asked = MissionDictionary.GetParam(StageConstData.C_Stage?.id ?? 0)?.Recpower ?? 0;
        var isWon = PlayerPropertiesManager.Instance.GetTotalRank() >= asked * LeastPower;
        tell($"battle {StageConstData.C_Stage?.id} {StageConstData.Rules.Mode} asks for {asked} {(isWon ? "won" : "LOST")}");
        if (isWon)
            GlobalConstData.SetBattleStatus(BattleEnum.GameClear);
        MsgDispatcher.SendMessage(isWon ? MyGlobalEventType.OnModel_Pass : MyGlobalEventType.OnModel_Fail);
    }

    // Where nothing has the name of a way out, any answer may be one.
    private Call? FindWayOut(BaseUI window)
        => WayOut.Of(window).ElementAtOrDefault(tries / 2) ?? window.gameObject.GetComponentsInChildren<Button>().Where(static button => button.IsUsable)
            .Select(static button => Calls.Reach(new Call(CallKind.Step, button.SceneObject))).OfType<Call>().ElementAtOrDefault(tries / 2);

    private void Leave(BaseUI window, Call way)
    {
        tell($"{WayOut.FrontName}: out by {way.Name}");
        hand.Tap(way.Place);
        patience = 0;
        tries = hand.RestUntil(() => WayOut.Front != window, Settled) ? 0 : tries + 1;
        if (tries == MostTries)
            GiveUp();
        Tapped?.Invoke();
    }

    private void GiveUp()
    {
        Held.Add($"{WayOut.FrontName} holds the player, who came by {last} ({GlobalConstData.BattleStatus}, {string.Join(' ', FerroxEntry.GetModule<UIModule>().UIList.Keys)})");
        tell(Held[^1]);
        if (WayOut.Front is { } front)
            FerroxEntry.GetModule<UIModule>().CloseForName(front.GetType().Name);
        hand.Rest(Settled);
        tries = 0;
    }

    private static string Look() => $"{WayOut.FrontName} {Purse.Write(Purse.Count())}";
}
