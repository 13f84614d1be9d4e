using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>
/// A simulated player who begins at a tab of the home screen and presses every button, window after window, until all windows were seen and the
/// home screen is open again.
/// </summary>
internal sealed class UiExplorer(GameRun run)
{
    private const int SettleFrameCount = 8;
    private const int MaxSteps = 2000;
    private const int MaxGoBackTries = 40;

    // Parts of the names of buttons that lead out of the game or the account. They are never pressed.
    private static readonly string[] SkippedButtonNameParts = ["btnLogin", "Account", "Share", "Quit", "Language", "Logout"];

    private readonly TouchSimulator touchSimulator = new(input => run.RunFrames(1, input));

    // Buttons that open nothing, or that lead into a battle. They are not tried again from the other tabs.
    private readonly HashSet<string> fruitlessButtonPaths = [];

    // How many buttons of each name were pressed, because all cells of a list have the same name.
    private readonly Dictionary<string, int> pressCounts = [];
    private string tabName = "";
    private string pageName = "";
    private int goBackTries;

    /// <summary>What the explorer has pressed since it was at the tab.</summary>
    public List<string> StepsSinceTab { get; } = [];

    /// <summary>The kinds that a badge in a window counts, although the badge that leads to the window doesn't.</summary>
    public HashSet<string> UncountedBadgeKinds { get; } = [];

    /// <summary>The windows that were opened from this tab.</summary>
    public HashSet<string> SeenWindowNames { get; } = [];

    private static IEnumerable<string> OpenWindowNames => WindowFinder.ClosableWindows.Select(static window => window.GetType().Name);

    private static bool IsInBattle => GlobalConstData.PassBattleStatus(BattleEnum.ReadyBattle);

    private HomeMenuItem? TabItem => WindowFinder.FindOpenWindow<HomeMenuUI>()?.Get<HomeMenuItem>(tabName);

    private bool IsTabSelected => TabItem?.toggle.IsOn == true;

    private bool IsBackAtTab => IsTabSelected && FindTabPosition() is not null && OpenWindowNames.SequenceEqual(pageName.Length > 0 ? [pageName] : []);

    /// <param name="outlet">The name of the tab, in the bar at the bottom.</param>
    /// <param name="page">The window that the tab opens; empty for the tab of the missions.</param>
    /// <returns>Whether the way has led back to home.</returns>
    public bool ExploreTab(string outlet, string page)
    {
        tabName = outlet;
        pageName = page;
        goBackTries = 0;
        pressCounts.Clear();
        SeenWindowNames.Clear();
        StepsSinceTab.Clear();
        while (!IsBackAtTab && goBackTries < MaxGoBackTries)
            GoBack();
        for (var step = 0; step < MaxSteps && goBackTries < MaxGoBackTries; step++)
        {
            if (IsInBattle)
                LeaveBattle();
            else if (IsTabSelected && FindNextButton() is { } next)
                PressButton(next);
            else if (IsBackAtTab)
                return true;
            else
                GoBack();
        }

        return false;
    }

    private Vector2? FindTabPosition() => TabItem is { } shown ? TapHitTest.FindTapPosition(shown.SceneObject) : null;

    /// <summary>Finds the next button to press. Buttons in the front window come first.</summary>
    private TapTarget? FindNextButton()
    {
        var front = $"/{WindowFinder.FrontWindowName}/";
        return Runtime.Current.Scenes.FindComponents<Selectable>()
            .Where(static control => control is Button or Toggle && control.IsUsable)
            .Select(static control => new TapTarget(TapReason.Curiosity, control.SceneObject))
            .Where(static call => !WindowFinder.IsExitName(call.SceneObject.Name)
                && !call.Path.Contains(nameof(HomeMenuUI)) && !Array.Exists(SkippedButtonNameParts, call.Path.Contains))
            .GroupBy(static call => call.Path)
            .Where(group => !fruitlessButtonPaths.Contains(group.Key))
            .OrderByDescending(group => group.Key.Contains(front))
            .Select(group => group.Skip(pressCounts.GetValueOrDefault(group.Key)).Select(TapTargetFinder.WithTapPosition).FirstOrDefault())
            .FirstOrDefault(static call => call is not null);
    }

    private void PressButton(TapTarget call)
    {
        var before = OpenWindowNames.ToArray();
        var badge = call.SceneObject.GetComponentInChildren<RedDotItemBase>()?.redDotTypes;
        touchSimulator.Tap(call.TapPosition);
        touchSimulator.RunIdleFrames(SettleFrameCount);
        goBackTries = 0;
        var opened = OpenWindowNames.Except(before).ToArray();
        if (badge is not null)
        {
            var openedWindows = WindowFinder.ClosableWindows.Where(window => opened.Contains(window.GetType().Name));
            UncountedBadgeKinds.UnionWith(BadgeKinds.FindUncountedKinds(openedWindows, badge).Select(kind => $"{call.Path}: {kind}"));
        }

        if (IsInBattle || OpenWindowNames.SequenceEqual(before))
            fruitlessButtonPaths.Add(call.Path);
        // Another button of the same name is only pressed if this one has opened a window that was not seen before.
        pressCounts[call.Path] = opened.Count(SeenWindowNames.Add) > 0 ? pressCounts.GetValueOrDefault(call.Path) + 1 : int.MaxValue;
        StepsSinceTab.Add($"{call.Path} -> {string.Join(' ', OpenWindowNames)}");
    }

    private void GoBack()
    {
        goBackTries++;
        if (!IsTabSelected && FindTabPosition() is { } place)
        {
            StepsSinceTab.Add(tabName);
            touchSimulator.Tap(place);
        }
        else if (WindowFinder.ClosableWindows.SelectMany(WindowFinder.FindExitButtons).ElementAtOrDefault(goBackTries / 4) is { } exit)
        {
            StepsSinceTab.Add($"out by {exit.Path}");
            touchSimulator.Tap(exit.TapPosition);
        }

        touchSimulator.RunIdleFrames(SettleFrameCount);
    }

    private void LeaveBattle()
    {
        StepsSinceTab.Add("out of the battle");
        run.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        run.RunUntilHome();
    }
}
