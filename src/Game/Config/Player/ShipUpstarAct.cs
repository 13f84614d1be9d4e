namespace Proj_pavik;

/// <summary>A row of the table "ShipUpstarAct".</summary>
public sealed class ShipUpstarAct : ConfigRow;
