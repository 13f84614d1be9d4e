namespace Proj_pavik.UI.MainMenu;

/// <summary>How <see cref="UniversalRewardUI"/> shows rewards: alone in the light, or on a strip.</summary>
internal interface IRewardForm
{
    /// <summary>Shows what waits now.</summary>
    void Show();

    /// <summary>The rewards are about to be the player's.</summary>
    void Leave();
}
