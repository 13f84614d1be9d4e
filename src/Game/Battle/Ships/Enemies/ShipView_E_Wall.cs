namespace Proj_pavik;

/// <summary>A wall: bullets end at it, and the player's ship has to fly around it.</summary>
public sealed class ShipView_E_Wall : ShipView_Obstacle
{
    private protected override EnemyShipData CreateShipData(EnemyConfig row, OnHeroZeroEvent? onDied) => new RuntimeShip_E_Wall(row, this, onDied);
}
