namespace Proj_pavik.UI.MainMenu;

/// <summary>The map to explore.</summary>
[StandIn("explore mode")]
public sealed class ExploreUI : UIOrderBase
{
    /// <summary>Opens the store aboard.</summary>
    public void ShowCarryStore() { }
}
