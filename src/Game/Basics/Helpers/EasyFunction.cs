using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Shortcuts to show messages to the player and to close windows.</summary>
public static class EasyFunction
{
    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <inheritdoc cref="MessageUI.ShowMoveMessage1"/>
    public static void ShowMessage(string text, float offset = 0, int rate = 1) => UIModule.Show<MessageUI>()?.ShowMoveMessage1(text, offset, rate);

    /// <summary>Tells the player how the power has changed.</summary>
    public static void ShowMessage(int last, int current) => UIModule.Show<MessageUI>()?.ShowMoveMessage2(last, current);

    /// <inheritdoc cref="MessageUI.ShowWaitingPage"/>
    public static void ShowWaitingPage(bool isShown, float seconds = 0, Action? onTimeOut = null)
        => UIModule.Show<MessageUI>()?.ShowWaitingPage(isShown, seconds, onTimeOut);

    /// <summary>Tells the player that a suit of equipment is complete.</summary>
    public static void ShowTaozhuang() => UIModule.Show<MessageUI>()?.ShowTaozhuang();

    public static bool IsOpenView<T>() where T : BaseUI => UIModule.GetUI<T>() is { IsVisible: true };

    /// <summary>Closes the window if it is open; a hidden window stays as it is.</summary>
    /// <returns>Whether there was an open window to close.</returns>
    public static bool TryCloseView<T>() where T : BaseUI
    {
        if (!IsOpenView<T>())
            return false;
        UIModule.Close<T>();
        return true;
    }
}
