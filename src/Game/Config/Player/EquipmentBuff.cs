namespace Proj_pavik;

/// <summary>A row of the table "EquipmentBuff".</summary>
public sealed class EquipmentBuff : ConfigRow;
