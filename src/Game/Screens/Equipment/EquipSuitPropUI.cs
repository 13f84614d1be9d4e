namespace Proj_pavik.UI.MainMenu;

/// <summary>What the worn suits give.</summary>
[StandIn("ship screens")]
public sealed class EquipSuitPropUI : UIOrderBase;
