namespace Proj_pavik.UI.MainMenu;

/// <summary>Where survival battles begin.</summary>
[StandIn("player versus player")]
public sealed class SurPvpMainUI : UIOrderBase;
