namespace Proj_pavik.UI.MainMenu;

/// <summary>What all equipment gives together.</summary>
[StandIn("ship screens")]
public sealed class EquipAtkDetalUI : UIOrderBase;
