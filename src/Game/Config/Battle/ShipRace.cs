namespace Proj_pavik;

/// <summary>A row of the table "ShipRace".</summary>
public sealed class ShipRace : ConfigRow;
