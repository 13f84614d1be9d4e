namespace Proj_pavik.UI.MainMenu;

/// <summary>Packs of every day, and those for a video.</summary>
[StandIn("shop")]
public sealed class DailyPackUI : UIOrderBase
{
    /// <param name="page">From 1.</param>
    public void Show(int page) { }
}
