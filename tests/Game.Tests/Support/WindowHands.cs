namespace Pavik.Game.Tests;

/// <summary>Uses windows as a player does.</summary>
internal static class WindowHands
{
    /// <summary>Waits for the window and taps its button as soon as that can be reached.</summary>
    public static void Press<TWindow>(this GameRun run, string button) where TWindow : BaseUI
    {
        run.FrameUntil(() => Find<TWindow>()?.Get(button) is { ActiveInHierarchy: true } shown && Finger.FindPlace(shown) is not null);
        run.Tap(Find<TWindow>()!.Get(button));
    }

    public static TWindow? Find<TWindow>() where TWindow : BaseUI
        => FerroxEntry.GetModule<UIModule>().GetUI<TWindow>() is { isInstance: true } window ? window : null;
}
