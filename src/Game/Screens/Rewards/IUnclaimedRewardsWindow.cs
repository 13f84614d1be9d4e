namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// A window with rewards that the player hasn't taken yet.
/// While it is open, <see cref="LackingItemUI"/> leads to no other page, because the player would leave the rewards behind.
/// </summary>
public interface IUnclaimedRewardsWindow
{
    /// <summary>Whether the player has to stay until the rewards are taken. False if the player gets them with the next tap, wherever that goes.</summary>
    bool BlocksNavigation => true;
}
