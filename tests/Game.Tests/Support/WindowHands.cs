namespace Pavik.Game.Tests;

/// <summary>Uses windows as a player does.</summary>
internal static class WindowHands
{
    /// <summary>Waits for the window and presses its button as soon as it can be pressed.</summary>
    public static void Press<TWindow>(this GameRun run, string button) where TWindow : BaseUI
    {
        run.FrameUntil(() => Find<TWindow>()?.Get(button).ActiveInHierarchy == true);
        Find<TWindow>()!.Get<Button>(button).OnSubmit();
    }

    public static TWindow? Find<TWindow>() where TWindow : BaseUI
        => FerroxEntry.GetModule<UIModule>().GetUI<TWindow>() is { isInstance: true } window ? window : null;
}
