namespace Proj_pavik;

/// <summary>A row of the table "ShipShowData".</summary>
public sealed class ShipShowData : ConfigRow;
