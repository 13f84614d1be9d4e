namespace Proj_pavik;

/// <summary>A row of the table "CallOfShipAct".</summary>
public sealed class CallOfShipAct : ConfigRow;
