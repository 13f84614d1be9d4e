namespace Proj_pavik;

/// <summary>A row of the table "CallOfShipActShop".</summary>
public sealed class CallOfShipActShop : ConfigRow;
