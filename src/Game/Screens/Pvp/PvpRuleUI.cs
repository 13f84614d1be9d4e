namespace Proj_pavik.UI.MainMenu;

/// <summary>The ranks of the ranked battles.</summary>
[StandIn("player versus player")]
public sealed class PvpRuleUI : UIOrderBase;
