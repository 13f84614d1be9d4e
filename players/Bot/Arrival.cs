using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>Tells those who play without hands when they have come home.</summary>
public static class Arrival
{
    /// <summary>Home stands, and no loading window covers it any more.</summary>
    public static bool IsOver => GameBoot.EnterGame && Windows.GetUI<HomeMenuUI>() is { isInstance: true } && Windows.GetUI<NormalLoadingUI>() is null && Windows.GetUI<EnterGameUI>() is null;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();
}
