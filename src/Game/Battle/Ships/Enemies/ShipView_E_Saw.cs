namespace Proj_pavik;

/// <summary>A saw: it harms everything of the player's side that comes within the reach of its teeth.</summary>
public sealed class ShipView_E_Saw : ShipView_Obstacle
{
    /// <summary>How far the teeth reach, if the saw has a scale of 1.</summary>
    public float boxRange = 5;

    /// <summary>Seconds between two cuts.</summary>
    public float boxInterval = 0.1f;

    /// <summary>The factor by which the attack of the saw is multiplied.</summary>
    public float AttackRate = 10;

    /// <summary>The high action that a ship gets with each cut; 0 for none.</summary>
    public int EffectID;

    private Damager_Continuity? damager;

    /// <summary>How far the teeth reach at the present scale.</summary>
    public float Reach => boxRange * Transform.LocalScale.X;

    public override void InitShipView(EnemyConfig row, MoveEnemy place, OnHeroZeroEvent? onDied)
    {
        base.InitShipView(row, place, onDied);
        damager = new Damager_Continuity();
        damager.InitDamager(Transform, new BulletInfo(runTimeShip, AttackRate, 1, EffectID, null), GlobalConst.PlayerLayerMask, Reach, boxInterval);
    }

    /// <summary>Stops the saw from harming ships. It goes on turning.</summary>
    public override void DestroyAllWeapon() => damager = null;

    protected override void OnFrame() => damager?.Update(Time.Delta);

    private protected override EnemyShipData CreateShipData(EnemyConfig row, OnHeroZeroEvent? onDied) => new RuntimeShip_E_Saw(row, this, onDied);
}
