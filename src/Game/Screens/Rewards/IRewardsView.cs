namespace Proj_pavik.UI.MainMenu;

/// <summary>A form in which <see cref="UniversalRewardUI"/> shows rewards: large, or small on a strip.</summary>
internal interface IRewardsView
{
    /// <summary>Shows the rewards that are waiting now.</summary>
    void Show();

    /// <summary>Called just before the player gets the rewards.</summary>
    void OnObtaining();
}
