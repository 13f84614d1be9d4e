namespace Proj_pavik.UI.MainMenu;

/// <summary>The tab bar at the bottom of the home screen.</summary>
[StandIn("home screen")]
public sealed class HomeMenuUI : UIOrderBase
{
    public HomeMenuUI() => Weight = 0;

    /// <param name="index">From 0, for the leftmost tab.</param>
    public void SwitchTog(int index) { }
}
