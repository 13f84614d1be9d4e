namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the buffs that were chosen in this battle.</summary>
[StandIn("battle screens")]
public sealed class BattleBuffMenuUI : BaseUI;
