namespace Proj_pavik.UI.MainMenu;

/// <summary>The map to explore.</summary>
[StandIn("explore mode")]
public sealed class ExploreUI : UIOrderBase
{
    /// <summary>Opens the store aboard.</summary>
    public void ShowCarryStore() { }

    /// <summary>Shows how far the voyage is, and the fuel.</summary>
    public void RefreshUI() { }

    /// <summary>Shows the rewards that have to wait.</summary>
    public void ShowOnGoingReward() { }
}
