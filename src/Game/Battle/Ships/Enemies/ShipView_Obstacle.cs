namespace Proj_pavik;

/// <summary>The base of obstacles, such as walls, which do not fight. They have no row, no weapons and no health bar, and do not return to a pool.</summary>
public abstract class ShipView_Obstacle : ShipView_Enemy
{
    public override void InitShipView(EnemyConfig row, MoveEnemy place, OnHeroZeroEvent? onDied) => BindSlotAndShip(place, CreateShipData(row, onDied));

    public override void ShipDestroy(bool killed)
    {
        if (runTimeShip is null)
            return;
        Stage_EnemyControl.RemoveEnemyAtAlive(this);
        Clear();
        SceneObject.Destroy();
        DestroyFormationSlot();
    }

    private protected abstract EnemyShipData CreateShipData(EnemyConfig row, OnHeroZeroEvent? onDied);
}
