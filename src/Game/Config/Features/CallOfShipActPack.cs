namespace Proj_pavik;

/// <summary>A row of the table "CallOfShipActPack".</summary>
public sealed class CallOfShipActPack : ConfigRow;
