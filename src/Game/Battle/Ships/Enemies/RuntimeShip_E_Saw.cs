namespace Proj_pavik;

/// <summary>A saw in battle, which no hit harms.</summary>
public sealed class RuntimeShip_E_Saw(EnemyConfig row, ShipView_Enemy view, OnHeroZeroEvent? onDied) : EnemyShipData(row, view, onDied);
