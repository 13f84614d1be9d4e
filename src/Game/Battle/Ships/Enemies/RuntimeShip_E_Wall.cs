namespace Proj_pavik;

/// <summary>The state of a wall in battle. Hits do not harm it.</summary>
public sealed class RuntimeShip_E_Wall(EnemyConfig row, ShipView_Enemy view, OnHeroZeroEvent? onDied) : EnemyShipData(row, view, onDied);
