namespace Proj_pavik;

/// <summary>A row of the table "PlayerShip".</summary>
public sealed class PlayerShip : ConfigRow;
