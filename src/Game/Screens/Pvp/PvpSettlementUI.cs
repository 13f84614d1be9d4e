namespace Proj_pavik.UI.MainMenu;

/// <summary>The result of a ranked match.</summary>
[StandIn("player versus player")]
public sealed class PvpSettlementUI : UIOrderBase;
