namespace Proj_pavik.UI.MainMenu;

/// <summary>A piece of equipment in detail. Opened with the piece (EquipmentRunTimeData) or its kind (Equipment).</summary>
[StandIn("ship screens")]
public sealed class EquipDetalUI : BaseUI;
