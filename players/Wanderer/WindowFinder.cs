using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>Finds the window that is in front and the buttons that close it, as players would.</summary>
public static class WindowFinder
{
    // Windows that need no way out: home itself, displays over a battle, and those that close by themselves.
    private static readonly Type[] WindowsWithoutExit =
    [
        typeof(HomeMenuUI), typeof(UserStateUI), typeof(MessageUI), typeof(LRMaskUI), typeof(BannerADUI), typeof(GuideUI),
        typeof(BattleWarningUI), typeof(BattlePlayerStateUI), typeof(BossHPUI), typeof(BuffShowUI), typeof(PvpMatchInfoUI), typeof(SurPvpMatchInfoUI),
        typeof(NetLoadingUI), typeof(NormalLoadingUI), typeof(PvpMatchingUI), typeof(PvpWaitingSettleUI),
    ];

    // Words in the names of buttons that close a window, the likeliest first.
    private static readonly string[] ExitWords = ["close", "back", "exit", "return", "cancel", "guanbi", "obtain", "left", "hurry"];

    /// <summary>The window that was opened last; null if only the home screen is open.</summary>
    public static BaseUI? FrontWindow => ClosableWindows.FirstOrDefault();

    /// <summary>The open windows over home, the last opened first.</summary>
    public static IEnumerable<BaseUI> ClosableWindows => FerroxEntry.GetModule<UIModule>().UIList.Values.Reverse()
        .Where(static window => window is { isInstance: true, gameObject.ActiveInHierarchy: true } and not UniversalRewardUI { IsSmall: true }
            && (!WindowsWithoutExit.Contains(window.GetType()) || IsStarPowerMessage(window)));

    /// <summary>The open windows, and the state of the battle.</summary>
    public static string SceneDescription => $"{GlobalConstData.BattleStatus}: {string.Join(' ', FerroxEntry.GetModule<UIModule>().UIList.Keys)}";

    // The message that more stars have brought more power fills the screen and has to be closed.
    private static bool IsStarPowerMessage(BaseUI window) => window is MessageUI && window.Get("StarPower").ActiveInHierarchy;

    /// <summary>Returns the open window of this class, or null if it isn't open.</summary>
    public static TWindow? FindOpenWindow<TWindow>() where TWindow : BaseUI
        => FerroxEntry.GetModule<UIModule>().GetUI<TWindow>() is { isInstance: true } window ? window : null;

    public static string FrontWindowName => FrontWindow?.GetType().Name ?? "home";

    public static bool IsExitName(string name) => Array.Exists(ExitWords, word => name.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Finds the buttons that may close the window, the likeliest first.</summary>
    public static IEnumerable<TapTarget> FindExitButtons(BaseUI window)
    {
        // If the page was opened by one of home's tabs, another tab closes it.
        if (FindOpenWindow<HomeMenuUI>()?.Get("HomeMenuMission") is { } missions
            && TapTargetFinder.WithTapPosition(new TapTarget(TapReason.NextScreen, missions)) is { } tab)
            return [tab];
        var outlets = window.objectList.Where(static outlet => outlet.Value is not null).Select(static outlet => (Name: outlet.Key, Target: outlet.Value!));
        var buttons = window.gameObject.GetComponentsInChildren<Button>().Select(static button => (button.Name, Target: button.SceneObject));
        // Buttons without the name of a way out come last; any of them may close the window, too.
        return from way in outlets.Where(static outlet => IsExitName(outlet.Name)).Concat(buttons)
               let rank = Array.FindIndex(ExitWords, word => way.Name.Contains(word, StringComparison.OrdinalIgnoreCase))
               orderby rank < 0 ? ExitWords.Length : rank
               let clicked = EventKinds.Click.FindHandler(way.Target)
               where clicked is not null
               let call = TapTargetFinder.WithTapPosition(new TapTarget(TapReason.NextScreen, clicked))
               where call is not null
               select call;
    }
}
