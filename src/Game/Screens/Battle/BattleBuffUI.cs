namespace Proj_pavik.UI.MainMenu;

/// <summary>Offers buffs to choose from.</summary>
[StandIn("battle screens")]
public sealed class BattleBuffUI : UIOrderBase;
