namespace Proj_pavik;

/// <summary>A row of the table "EquipmentUpInfo".</summary>
public sealed class EquipmentUpInfo : ConfigRow;
