namespace Proj_pavik;

/// <summary>A saw: it cuts whatever of the player's side comes within its teeth.</summary>
public sealed class ShipView_E_Saw : ShipView_Obstacle
{
    /// <summary>How far its teeth reach at scale 1.</summary>
    public float boxRange = 5;

    /// <summary>Seconds between two cuts.</summary>
    public float boxInterval = 0.1f;

    /// <summary>Times its attack.</summary>
    public float AttackRate = 10;

    /// <summary>A high action on whoever is cut; 0 for none.</summary>
    public int EffectID;

    private Damager_Continuity? damager;

    /// <summary>How far its teeth reach now.</summary>
    public float Reach => boxRange * Transform.LocalScale.X;

    public override void InitShipView(EnemyConfig row, MoveEnemy place, OnHeroZeroEvent? onDied)
    {
        base.InitShipView(row, place, onDied);
        damager = new Damager_Continuity();
        damager.InitDamager(Transform, new BulletInfo(runTimeShip, AttackRate, 1, EffectID, null), GlobalConst.PlayerLayerMask, Reach, boxInterval);
    }

    /// <summary>It goes on turning, and cuts nobody.</summary>
    public override void DestroyAllWeapon() => damager = null;

    protected override void OnFrame() => damager?.Update(Time.Delta);

    private protected override EnemyShipData NewShip(EnemyConfig row, OnHeroZeroEvent? onDied) => new RuntimeShip_E_Saw(row, this, onDied);
}
