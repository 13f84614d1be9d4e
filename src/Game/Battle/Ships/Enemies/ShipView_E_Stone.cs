/*
 * Bullet hits go to the stone's own state, while contact damages just the player's ship and costs
 * the stone no health.
 */
namespace Proj_pavik;

/// <summary>A stone: it stops bullets, and hurts the player's ship on contact.</summary>
public sealed class ShipView_E_Stone : ShipView_Obstacle
{
    protected override void OnSolidEnter(Collider2D other)
    {
        // A null state or a value of zero or less fails the pattern, so no damage is sent.
        if (other.Tag == GlobalConst.PlayerTag && runTimeShip?.GetImpactAttackValue() is > 0 and var damage)
            other.GetComponent<BulletTriggerAgency>()?.TriggerDamage((int)damage);
    }

    private protected override EnemyShipData CreateShipData(EnemyConfig row, OnHeroZeroEvent? onDied)
    {
        var ship = new RuntimeShip_E_Stone(row, this, onDied);
        // Routes hits on the child triggers to the new state's BeAttack; without this, they would
        // not lower its health.
        BindBulletTriggers(ship);
        return ship;
    }
}
