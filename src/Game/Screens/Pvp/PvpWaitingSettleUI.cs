namespace Proj_pavik.UI.MainMenu;

/// <summary>The player has fallen, and waits for the opponent.</summary>
[StandIn("player versus player")]
public sealed class PvpWaitingSettleUI : UIOrderBase;
