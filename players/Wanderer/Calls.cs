using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>Finds everything on the screen that asks the player for a tap, by the marks that all windows of the game share.</summary>
public static class Calls
{
    // The picture that marks a card whose reward can be taken.
    private const string Ready = "CardTake";

    private static GuideUI? Guide => WayOut.Find<GuideUI>();

    /// <summary>Whether a guide has begun but doesn't point at anything yet.</summary>
    public static bool AwaitsGuide => Guide is { Shown: null };

    /// <summary>Finds the most urgent thing to tap that a finger can reach.</summary>
    /// <param name="isWanted">Whether a thing may be tapped. This is asked first, because it takes long to find a place for the tap.</param>
    /// <param name="rank">The order of things to tap; the lowest comes first.</param>
    public static Call? Find(Func<Call, bool> isWanted, Func<Call, (CallKind Kind, int Taps)> rank)
    {
        if (Guide is { Shown: not null } guide)
            return Reach(new Call(CallKind.Guide, guide.Get("ClickButton"))) ?? Reach(new Call(CallKind.Guide, guide.Get("NextPanel")));
        // Things in the front window come before things on the home screen behind it.
        return All().Where(isWanted).OrderBy(static call => IsOfHome(call.Target)).ThenBy(rank).Select(Reach).FirstOrDefault(static call => call is not null);
    }

    /// <summary>Finds something to take that a list doesn't show now, and how to scroll the list to it.</summary>
    public static (string Name, Vector2 From, Vector2 To)? FindHidden(Func<Call, bool> isWanted)
    {
        foreach (var call in All())
            if (call.Kind <= CallKind.Badge && isWanted(call) && HiddenCalls.FindPull(call.Target) is { } pull)
                return (call.Name, pull.From, pull.To);
        return null;
    }

    /// <summary>Returns the call with the place where a finger reaches its object, or null if no finger can reach it.</summary>
    public static Call? Reach(Call call)
    {
        if (call.Target is not { ActiveInHierarchy: true, Transform: RectTransform })
            return null;
        return Finger.FindPlace(call.Target) is { } place ? call with { Place = place } : null;
    }

    private static bool IsOfHome(SceneObject target) => WayOut.Front is not null && (IsIn<HomeMenuUI>(target) || IsIn<UserStateUI>(target));

    private static bool IsIn<T>(SceneObject target) where T : BaseUI
    {
        var window = WayOut.Find<T>()?.transform;
        for (Transform? at = target.Transform; at is not null; at = at.Parent)
            if (at == window)
                return true;
        return false;
    }

    private static IEnumerable<Call> All()
    {
        var scenes = Runtime.Current.Scenes;
        foreach (var button in scenes.FindComponents<KitButton>())
            if (KindOf(button) is { } kind)
                yield return new Call(kind, button.SceneObject);
        foreach (var picture in scenes.FindComponents<Image>())
            if (picture is { IsRunning: true, Sprite.Name: Ready } && EventKinds.Click.FindHandler(picture.SceneObject) is { } card)
                yield return new Call(CallKind.Take, card);
        foreach (var badge in scenes.FindComponents<KitBadge>())
            if (badge.IsRunning && EventKinds.Click.FindHandler(badge.SceneObject) is { } marked)
                yield return new Call(badge.IsArrow ? CallKind.Growth : CallKind.Badge, marked);
        foreach (var tab in scenes.FindComponents<HomeMenuItem>())
            if (tab.IsRunning)
                yield return new Call(CallKind.Curiosity, tab.SceneObject);
        foreach (var control in scenes.FindComponents<Selectable>())
            if (control is Button or Toggle && control.IsUsable)
                yield return new Call(CallKind.Curiosity, control.SceneObject);
    }

    private static CallKind? KindOf(KitButton button) => button switch
    {
        { IsRunning: false } => null,
        { Look: ButtonLook.Take } => CallKind.Take,
        { Look: ButtonLook.Go } => CallKind.Step,
        { Look: ButtonLook.Plain } when button.GetComponent<BtnVideo>() is { IsUsable: true } => CallKind.Film,
        _ => null,
    };
}
