namespace Proj_pavik.UI.MainMenu;

/// <summary>What the ships wear, and the bag beside it.</summary>
[StandIn("ship screens")]
public sealed class EquipmentUI : UIOrderBase;
