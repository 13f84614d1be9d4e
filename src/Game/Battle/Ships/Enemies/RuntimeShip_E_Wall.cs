namespace Proj_pavik;

/// <summary>A wall in battle, which no hit harms.</summary>
public sealed class RuntimeShip_E_Wall(EnemyConfig row, ShipView_Enemy view, OnHeroZeroEvent? onDied) : EnemyShipData(row, view, onDied);
