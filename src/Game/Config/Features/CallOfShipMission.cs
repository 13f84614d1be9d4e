namespace Proj_pavik;

/// <summary>A row of the table "CallOfShipMission".</summary>
public sealed class CallOfShipMission : ConfigRow;
