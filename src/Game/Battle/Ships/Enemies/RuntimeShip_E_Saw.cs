namespace Proj_pavik;

/// <summary>The state of a saw in battle. Hits do not harm it.</summary>
public sealed class RuntimeShip_E_Saw(EnemyConfig row, ShipView_Enemy view, OnHeroZeroEvent? onDied) : EnemyShipData(row, view, onDied);
