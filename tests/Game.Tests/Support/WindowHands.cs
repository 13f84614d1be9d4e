using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Uses windows as a player does.</summary>
internal static class WindowHands
{
    /// <summary>Waits for the window and taps its button as soon as that can be reached, and not so soon after another tap that it would be the second half of a double one.</summary>
    public static void Press<TWindow>(this GameRun run, string button) where TWindow : BaseUI => run.Press(() => Find<TWindow>()?.Get(button));

    /// <inheritdoc cref="Press{TWindow}(GameRun, string)"/>
    public static void Press(this GameRun run, Func<SceneObject?> button)
    {
        run.FrameUntil(() => button() is { ActiveInHierarchy: true } shown && Hears(shown));
        run.Tap(button()!);
    }

    /// <summary>Whether a tap on it would count now.</summary>
    public static bool Hears(SceneObject target)
        => Finger.FindPlace(target) is { } place && target.GetComponent<KitButton>() is not { IsListening: false } && !Runtime.Current.Pointers.DoubleTaps.IsSecondHalf(target, place);

    /// <summary>Takes what the window of rewards shows, and waits until it has gone. A strip goes by itself.</summary>
    public static void TakeRewards(this GameRun run)
    {
        run.FrameUntil(static () => Find<UniversalRewardUI>() is not null);
        if (!Find<UniversalRewardUI>()!.IsSmall)
            run.Press<UniversalRewardUI>("Btn_Obtain");
        run.FrameUntil(static () => Find<UniversalRewardUI>() is null);
    }

    /// <summary>Opens a group of entries at home, and taps one of them. One that is alone has no menu.</summary>
    public static void PressInGroup(this GameRun run, string group, string entry)
    {
        if (run.FindGroup(group) is { HasMenu: false } alone)
        {
            run.Tap(alone.btn_activeEnter.SceneObject);
            return;
        }

        run.OpenGroup(group);
        run.Press<UserStateUI>(entry);
    }

    /// <summary>Opens a group of entries at home.</summary>
    public static void OpenGroup(this GameRun run, string group)
    {
        var item = run.FindGroup(group);
        run.Tap(item.btn_activeEnter.SceneObject);
        run.FrameUntil(() => item.img_panal.Transform.LocalScale.X == 1);
    }

    private static CommenEnterItem FindGroup(this GameRun run, string group)
    {
        run.FrameUntil(() => Find<UserStateUI>()?.Get<CommenEnterItem>(group) is { } shown && Finger.FindPlace(shown.btn_activeEnter.SceneObject) is not null);
        return Find<UserStateUI>()!.Get<CommenEnterItem>(group);
    }

    /// <summary>Where a player sees it.</summary>
    /// <param name="times">In quick succession, whatever the first tap does to the place.</param>
    /// <param name="framesBetween">Until the finger comes down again.</param>
    public static void Tap(this GameRun run, SceneObject target, int times = 1, int framesBetween = 0)
    {
        var place = Finger.FindPlace(target) ?? throw new InvalidOperationException($"No finger reaches '{target.Name}'.");
        for (var taps = 0; taps < times; taps++)
        {
            run.Frame(1, new InputEvent(InputKind.Down, new Vector2(place.X, FrameData.Height - place.Y), 1));
            run.Frame(1, new InputEvent(InputKind.Up, Finger: 1));
            if (taps + 1 < times)
                run.Frame(framesBetween);
        }
    }

    /// <summary>Whether a short message says so now.</summary>
    public static bool IsSaid(string words) => Find<MessageUI>()?.gameObject.GetComponentsInChildren<Text>().Any(text => text.Content == words) == true;

    public static TWindow? Find<TWindow>() where TWindow : BaseUI
        => FerroxEntry.GetModule<UIModule>().GetUI<TWindow>() is { isInstance: true } window ? window : null;
}
