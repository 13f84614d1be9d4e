namespace Proj_pavik.UI.MainMenu;

/// <summary>Leads to the matches against others.</summary>
[StandIn("player versus player")]
public sealed class BetaModeUI : UIOrderBase;
