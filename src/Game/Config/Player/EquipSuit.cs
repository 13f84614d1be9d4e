namespace Proj_pavik;

/// <summary>A row of the table "EquipSuit".</summary>
public sealed class EquipSuit : ConfigRow;
