namespace Proj_pavik;

/// <summary>A row of the table "PlayerShipWeapon".</summary>
public sealed class PlayerShipWeapon : ConfigRow;
