namespace Proj_pavik;

/// <summary>A row of the table "ShipUpLevelConfig".</summary>
public sealed class ShipUpLevelConfig : ConfigRow;
