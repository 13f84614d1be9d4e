using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>
/// A simulated player who begins at a tab of the home screen and presses every button, window after window, until all windows were seen and the
/// home screen is open again.
/// </summary>
internal sealed class Explorer(GameRun run)
{
    private const int Settled = 8;
    private const int MostSteps = 2000;
    private const int MostTries = 40;

    // Parts of the names of buttons that lead out of the game or the account. They are never pressed.
    private static readonly string[] Shunned = ["btnLogin", "Account", "Share", "Quit", "Language", "Logout"];

    private readonly Hand hand = new(input => run.Frame(1, input));

    // Buttons that open nothing, or that lead into a battle. They are not tried again from the other tabs.
    private readonly HashSet<string> idle = [];

    // How many buttons of each name were pressed, because all cells of a list have the same name.
    private readonly Dictionary<string, int> pressed = [];
    private string tab = "";
    private string page = "";
    private int tries;

    /// <summary>What the explorer has pressed since it was at the tab.</summary>
    public List<string> Trail { get; } = [];

    /// <summary>The kinds that a badge in a window counts, although the badge that leads to the window doesn't.</summary>
    public HashSet<string> Uncounted { get; } = [];

    /// <summary>The windows that were opened from this tab.</summary>
    public HashSet<string> Seen { get; } = [];

    private static IEnumerable<string> Windows => WindowExits.Windows.Select(static window => window.GetType().Name);

    private static bool IsInBattle => GlobalConstData.PassBattleStatus(BattleEnum.ReadyBattle);

    private HomeMenuItem? Tab => WindowExits.Find<HomeMenuUI>()?.Get<HomeMenuItem>(tab);

    private bool IsTabLit => Tab?.toggle.IsOn == true;

    private bool IsBack => IsTabLit && FindTab() is not null && Windows.SequenceEqual(page.Length > 0 ? [page] : []);

    /// <param name="outlet">The name of the tab, in the bar at the bottom.</param>
    /// <param name="page">The window that the tab opens; empty for the tab of the missions.</param>
    /// <returns>Whether the way has led back to home.</returns>
    public bool Explore(string outlet, string page)
    {
        tab = outlet;
        this.page = page;
        tries = 0;
        pressed.Clear();
        Seen.Clear();
        Trail.Clear();
        while (!IsBack && tries < MostTries)
            GoBack();
        for (var step = 0; step < MostSteps && tries < MostTries; step++)
        {
            if (IsInBattle)
                LeaveBattle();
            else if (IsTabLit && FindNext() is { } next)
                Press(next);
            else if (IsBack)
                return true;
            else
                GoBack();
        }

        return false;
    }

    private Vector2? FindTab() => Tab is { } shown ? Finger.FindTapPosition(shown.SceneObject) : null;

    /// <summary>Finds the next button to press. Buttons in the front window come first.</summary>
    private Call? FindNext()
    {
        var front = $"/{WindowExits.FrontWindowName}/";
        return Runtime.Current.Scenes.FindComponents<Selectable>()
            .Where(static control => control is Button or Toggle && control.IsUsable)
            .Select(static control => new Call(TapReason.Curiosity, control.SceneObject))
            .Where(static call => !WindowExits.HasExitName(call.Target.Name)
                && !call.Name.Contains(nameof(HomeMenuUI)) && !Array.Exists(Shunned, call.Name.Contains))
            .GroupBy(static call => call.Name)
            .Where(group => !idle.Contains(group.Key))
            .OrderByDescending(group => group.Key.Contains(front))
            .Select(group => group.Skip(pressed.GetValueOrDefault(group.Key)).Select(Calls.Reach).FirstOrDefault())
            .FirstOrDefault(static call => call is not null);
    }

    private void Press(Call call)
    {
        var before = Windows.ToArray();
        var badge = call.Target.GetComponentInChildren<RedDotItemBase>()?.redDotTypes;
        hand.Tap(call.Place);
        hand.Rest(Settled);
        tries = 0;
        var opened = Windows.Except(before).ToArray();
        if (badge is not null)
        {
            var openedWindows = WindowExits.Windows.Where(window => opened.Contains(window.GetType().Name));
            Uncounted.UnionWith(BadgeKinds.FindUncounted(openedWindows, badge).Select(kind => $"{call.Name}: {kind}"));
        }

        if (IsInBattle || Windows.SequenceEqual(before))
            idle.Add(call.Name);
        // Another button of the same name is only pressed if this one has opened a window that was not seen before.
        pressed[call.Name] = opened.Count(Seen.Add) > 0 ? pressed.GetValueOrDefault(call.Name) + 1 : int.MaxValue;
        Trail.Add($"{call.Name} -> {string.Join(' ', Windows)}");
    }

    private void GoBack()
    {
        tries++;
        if (!IsTabLit && FindTab() is { } place)
        {
            Trail.Add(tab);
            hand.Tap(place);
        }
        else if (WindowExits.Windows.SelectMany(WindowExits.Of).ElementAtOrDefault(tries / 4) is { } exit)
        {
            Trail.Add($"out by {exit.Name}");
            hand.Tap(exit.Place);
        }

        hand.Rest(Settled);
    }

    private void LeaveBattle()
    {
        Trail.Add("out of the battle");
        run.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        run.ComeHome();
    }
}
