using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The shortest way to messages and open windows.</summary>
public static class EasyFunction
{
    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    /// <inheritdoc cref="MessageUI.ShowMoveMessage1"/>
    public static void ShowMessage(string text, float offset = 0, int rate = 1) => Windows.Show<MessageUI>()?.ShowMoveMessage1(text, offset, rate);

    /// <summary>The player's strength before and now.</summary>
    public static void ShowMessage(int last, int current) => Windows.Show<MessageUI>()?.ShowMoveMessage2(last, current);

    /// <inheritdoc cref="MessageUI.ShowWaitingPage"/>
    public static void ShowWaitingPage(bool isShown, float seconds = 0, Action? onTimeOut = null)
        => Windows.Show<MessageUI>()?.ShowWaitingPage(isShown, seconds, onTimeOut);

    /// <summary>The player wears a whole suit.</summary>
    public static void ShowTaozhuang() => Windows.Show<MessageUI>()?.ShowTaozhuang();

    public static bool IsOpenView<T>() where T : BaseUI => Windows.GetUI<T>() is { IsVisible: true };

    /// <summary>A hidden window stays.</summary>
    /// <returns>Whether there was one to close.</returns>
    public static bool TryCloseView<T>() where T : BaseUI
    {
        if (!IsOpenView<T>())
            return false;
        Windows.Close<T>();
        return true;
    }
}
