using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>Finds everything on the screen that asks the player for a tap, by the marks that all windows of the game share.</summary>
public static class TapTargetFinder
{
    // The picture that marks a card whose reward can be taken.
    private const string ClaimableCardSprite = "CardTake";

    private static GuideUI? GuideWindow => WindowFinder.FindOpenWindow<GuideUI>();

    /// <summary>Whether a guide has begun but doesn't point at anything yet.</summary>
    public static bool IsGuidePending => GuideWindow is { VisibleStep: null };

    /// <summary>Finds the most urgent thing to tap that a finger can reach.</summary>
    /// <param name="isWanted">Whether a thing may be tapped. This is asked first, because it takes long to find a place for the tap.</param>
    /// <param name="rank">The order of things to tap; the lowest comes first.</param>
    public static TapTarget? FindMostUrgent(Func<TapTarget, bool> isWanted, Func<TapTarget, (TapReason Kind, int Taps)> rank)
    {
        if (GuideWindow is { VisibleStep: not null } guide)
            return WithTapPosition(new TapTarget(TapReason.Guide, guide.Get("ClickButton")))
                ?? WithTapPosition(new TapTarget(TapReason.Guide, guide.Get("NextPanel")));
        // Things in the front window come before things on the home screen behind it.
        return FindAll().Where(isWanted)
            .OrderBy(static call => IsOnHomeScreenBehindWindow(call.SceneObject)).ThenBy(rank)
            .Select(WithTapPosition).FirstOrDefault(static call => call is not null);
    }

    /// <summary>Finds something to take that a list doesn't show now, and how to scroll the list to it.</summary>
    public static (string Name, Vector2 From, Vector2 To)? FindScrollDrag(Func<TapTarget, bool> isWanted)
    {
        foreach (var call in FindAll())
            if (call.Reason <= TapReason.Badge && isWanted(call) && ListScrollPlanner.FindDrag(call.SceneObject) is { } drag)
                return (call.Path, drag.From, drag.To);
        return null;
    }

    /// <summary>Returns the call with the place where a finger reaches its object, or null if no finger can reach it.</summary>
    public static TapTarget? WithTapPosition(TapTarget call)
    {
        if (call.SceneObject is not { ActiveInHierarchy: true, Transform: RectTransform })
            return null;
        return TapHitTest.FindTapPosition(call.SceneObject) is { } place ? call with { TapPosition = place } : null;
    }

    private static bool IsOnHomeScreenBehindWindow(SceneObject target)
        => WindowFinder.FrontWindow is not null && (IsInWindow<HomeMenuUI>(target) || IsInWindow<UserStateUI>(target));

    private static bool IsInWindow<T>(SceneObject target) where T : BaseUI
    {
        var window = WindowFinder.FindOpenWindow<T>()?.transform;
        for (Transform? at = target.Transform; at is not null; at = at.Parent)
            if (at == window)
                return true;
        return false;
    }

    private static IEnumerable<TapTarget> FindAll()
    {
        var scenes = Runtime.Current.Scenes;
        foreach (var button in scenes.FindComponents<KitButton>())
            if (GetTapReason(button) is { } kind)
                yield return new TapTarget(kind, button.SceneObject);
        foreach (var picture in scenes.FindComponents<Image>())
            if (picture is { IsRunning: true, Sprite.Name: ClaimableCardSprite } && EventKinds.Click.FindHandler(picture.SceneObject) is { } card)
                yield return new TapTarget(TapReason.ClaimReward, card);
        foreach (var badge in scenes.FindComponents<KitBadge>())
            if (badge.IsRunning && EventKinds.Click.FindHandler(badge.SceneObject) is { } marked)
                yield return new TapTarget(badge.IsArrow ? TapReason.Upgrade : TapReason.Badge, marked);
        foreach (var tab in scenes.FindComponents<HomeMenuItem>())
            if (tab.IsRunning)
                yield return new TapTarget(TapReason.Curiosity, tab.SceneObject);
        foreach (var control in scenes.FindComponents<Selectable>())
            if (control is Button or Toggle && control.IsUsable)
                yield return new TapTarget(TapReason.Curiosity, control.SceneObject);
    }

    private static TapReason? GetTapReason(KitButton button) => button switch
    {
        { IsRunning: false } => null,
        { Look: ButtonLook.Take } => TapReason.ClaimReward,
        { Look: ButtonLook.Go } => TapReason.NextScreen,
        { Look: ButtonLook.Plain } when button.GetComponent<BtnVideo>() is { IsUsable: true } => TapReason.Video,
        _ => null,
    };
}
