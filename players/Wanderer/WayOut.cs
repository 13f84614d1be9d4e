using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>Leads out of the window that is in front, by what players see there.</summary>
public static class WayOut
{
    // Home itself, what stands over a battle, and what goes by itself.
    private static readonly Type[] Lasting =
    [
        typeof(HomeMenuUI), typeof(UserStateUI), typeof(MessageUI), typeof(LRMaskUI), typeof(BannerADUI), typeof(GuideUI),
        typeof(BattleWarningUI), typeof(BattlePlayerStateUI), typeof(BossHPUI), typeof(BuffShowUI), typeof(PvpMatchInfoUI), typeof(SurPvpMatchInfoUI),
        typeof(NetLoadingUI), typeof(NormalLoadingUI), typeof(PvpMatchingUI), typeof(PvpWaitingSettleUI),
    ];

    // The likeliest first.
    private static readonly string[] Words = ["close", "back", "exit", "return", "cancel", "guanbi", "obtain", "left", "hurry"];

    /// <summary>The window that was opened last; none at home.</summary>
    public static BaseUI? Front => Windows.FirstOrDefault();

    /// <summary>Those over home, the last opened first.</summary>
    public static IEnumerable<BaseUI> Windows => FerroxEntry.GetModule<UIModule>().UIList.Values.Reverse()
        .Where(static window => window is { isInstance: true, gameObject.ActiveInHierarchy: true } and not UniversalRewardUI { IsSmall: true } && (!Lasting.Contains(window.GetType()) || TellsNews(window)));

    /// <summary>What is open, and how far a battle is.</summary>
    public static string Scene => $"{GlobalConstData.BattleStatus}: {string.Join(' ', FerroxEntry.GetModule<UIModule>().UIList.Keys)}";

    // News of more power for stars fill the screen.
    private static bool TellsNews(BaseUI window) => window is MessageUI && window.Get("StarPower").ActiveInHierarchy;

    /// <summary>The open window of that class.</summary>
    public static TWindow? Find<TWindow>() where TWindow : BaseUI => FerroxEntry.GetModule<UIModule>().GetUI<TWindow>() is { isInstance: true } window ? window : null;

    public static string FrontName => Front?.GetType().Name ?? "home";

    public static bool IsNamedSo(string name) => Array.Exists(Words, word => name.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>What may close it.</summary>
    public static IEnumerable<Call> Of(BaseUI window)
    {
        // A page that one of home's tabs leads to is left by another one.
        if (WayOut.Find<HomeMenuUI>()?.Get("HomeMenuMission") is { } missions && Calls.Reach(new Call(CallKind.Step, missions)) is { } tab)
            return [tab];
        var outlets = window.objectList.Where(static outlet => outlet.Value is not null).Select(static outlet => (Name: outlet.Key, Target: outlet.Value!));
        var buttons = window.gameObject.GetComponentsInChildren<Button>().Select(static button => (button.Name, Target: button.SceneObject));
        // Where nothing has the name of a way out, any answer may be one.
        return from way in outlets.Where(static outlet => IsNamedSo(outlet.Name)).Concat(buttons)
               let rank = Array.FindIndex(Words, word => way.Name.Contains(word, StringComparison.OrdinalIgnoreCase))
               orderby rank < 0 ? Words.Length : rank
               let clicked = EventKinds.Click.FindHandler(way.Target)
               where clicked is not null
               let call = Calls.Reach(new Call(CallKind.Step, clicked))
               where call is not null
               select call;
    }
}
