using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>Tells bots and tests when the game has reached the home screen.</summary>
public static class HomeArrival
{
    /// <summary>Whether the home screen is there and no loading window covers it any more.</summary>
    public static bool IsHomeReady => GameBoot.EnterGame
        && UIModule.GetUI<HomeMenuUI>() is { isInstance: true }
        && UIModule.GetUI<NormalLoadingUI>() is null
        && UIModule.GetUI<EnterGameUI>() is null;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();
}
