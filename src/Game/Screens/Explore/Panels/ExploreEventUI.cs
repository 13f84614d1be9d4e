namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows an event in its panel; opened with the event's row.</summary>
[StandIn("explore mode")]
public sealed class ExploreEventUI : UIOrderBase
{
    public void ShowEvent(ExEvent row) { }
}
