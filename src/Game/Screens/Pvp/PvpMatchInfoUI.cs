namespace Proj_pavik.UI.MainMenu;

/// <summary>The two players of a ranked battle.</summary>
[StandIn("player versus player")]
public sealed class PvpMatchInfoUI : UIOrderBase;
