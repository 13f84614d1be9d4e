namespace Proj_pavik.UI.MainMenu;

/// <summary>A window with rewards that the player has yet to take: until then nothing leads away from it.</summary>
public interface IWaitingRewards
{
    /// <summary>False where the rewards are taken by whatever the player does next.</summary>
    bool HoldsPlayer => true;
}
