namespace Proj_pavik.UI.MainMenu;

/// <summary>The activity that calls for a ship.</summary>
[StandIn("events")]
public sealed class CallOfShipUI : UIOrderBase
{
    /// <param name="page">From 0.</param>
    public void RefreshTab(int page) { }
}
