using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Helps tests to use windows as a player does.</summary>
internal static class WindowActions
{
    /// <summary>Waits for the window, and taps its button as soon as a finger can reach it, but not as the second half of a double tap.</summary>
    public static void Press<TWindow>(this GameRun run, string button) where TWindow : BaseUI => run.Press(() => FindWindow<TWindow>()?.Get(button));

    /// <inheritdoc cref="Press{TWindow}(GameRun, string)"/>
    public static void Press(this GameRun run, Func<SceneObject?> button)
    {
        run.RunUntil(() => button() is { ActiveInHierarchy: true } shown && CanTap(shown));
        run.Tap(button()!);
    }

    /// <summary>Whether a tap on that object would count now.</summary>
    public static bool CanTap(SceneObject target)
        => TapHitTest.FindTapPosition(target) is { } place
            && target.GetComponent<KitButton>() is not { AcceptsTaps: false }
            && !Runtime.Current.PointerSystem.DoubleTapFilter.IsAccidentalSecondTap(target, place);

    /// <summary>Takes the rewards in the window that shows them, and waits until it has closed. A strip with small rewards closes by itself.</summary>
    public static void TakeRewards(this GameRun run)
    {
        run.RunUntil(static () => FindWindow<UniversalRewardUI>() is not null);
        if (!FindWindow<UniversalRewardUI>()!.IsSmall)
            run.Press<UniversalRewardUI>("Btn_Obtain");
        run.RunUntil(static () => FindWindow<UniversalRewardUI>() is null);
    }

    /// <summary>Opens a group of entries at home, and taps one of them. If it is the only entry, there is no group to open.</summary>
    public static void PressEntryInGroup(this GameRun run, string group, string entry)
    {
        if (run.WaitForEntryGroup(group) is { OpensPanel: false } alone)
        {
            run.Tap(alone.btn_activeEnter.SceneObject);
            return;
        }

        run.OpenEntryGroup(group);
        run.Press<UserStateUI>(entry);
    }

    /// <summary>Opens a group of entries at home.</summary>
    public static void OpenEntryGroup(this GameRun run, string group)
    {
        var item = run.WaitForEntryGroup(group);
        run.Tap(item.btn_activeEnter.SceneObject);
        run.RunUntil(() => item.img_panal.Transform.LocalScale.X == 1);
    }

    private static CommenEnterItem WaitForEntryGroup(this GameRun run, string group)
    {
        run.RunUntil(() => FindWindow<UserStateUI>()?.Get<CommenEnterItem>(group) is { } shown
            && TapHitTest.FindTapPosition(shown.btn_activeEnter.SceneObject) is not null);
        return FindWindow<UserStateUI>()!.Get<CommenEnterItem>(group);
    }

    /// <summary>Taps the object where a player sees it.</summary>
    /// <param name="times">How many taps follow each other quickly. All hit the same place, even if something else is there after the first tap.</param>
    /// <param name="framesBetween">How many frames pass between two taps.</param>
    public static void Tap(this GameRun run, SceneObject target, int times = 1, int framesBetween = 0)
    {
        var place = TapHitTest.FindTapPosition(target) ?? throw new InvalidOperationException($"No finger reaches '{target.Name}'.");
        for (var taps = 0; taps < times; taps++)
        {
            run.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(place.X, FrameData.Height - place.Y), 1));
            run.RunFrames(1, new InputEvent(InputKind.PointerUp, FingerId: 1));
            if (taps + 1 < times)
                run.RunFrames(framesBetween);
        }
    }

    /// <summary>Whether a short message with these words is shown now.</summary>
    public static bool IsMessageShown(string words)
        => FindWindow<MessageUI>()?.gameObject.GetComponentsInChildren<Text>().Any(text => text.Content == words) == true;

    public static TWindow? FindWindow<TWindow>() where TWindow : BaseUI
        => FerroxEntry.GetModule<UIModule>().GetUI<TWindow>() is { isInstance: true } window ? window : null;
}
