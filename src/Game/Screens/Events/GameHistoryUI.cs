namespace Proj_pavik.UI.MainMenu;

/// <summary>What the player has reached so far, and what it pays.</summary>
[StandIn("events")]
public sealed class GameHistoryUI : UIOrderBase;
