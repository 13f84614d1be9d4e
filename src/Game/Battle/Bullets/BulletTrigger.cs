namespace Proj_pavik;

/// <summary>Receives hits for a ship.</summary>
public class BulletTrigger : Component
{
    /// <summary>The ship's answer to a hit.</summary>
    public Action<BulletAttackInfo>? TriggerInfo { get; private set; }

    public void SetTriggerInfo(Action<BulletAttackInfo>? onHit) => TriggerInfo = onHit;

    public virtual void OnTriggerBullet(BulletInfo bullet, int count) { }

    public virtual void OnTriggerBullet(BulletAttackInfo hit) { }

    /// <summary>A hit that only carries a high action.</summary>
    public virtual void TriggerEffect(int effectId) { }

    public virtual void OnTriggerBullet(BulletInfo bullet) { }

    /// <summary>A collision.</summary>
    public virtual void TriggerDamage(int damage) { }

    public virtual void OnTriggerBullet(BulletCallBack bullet) { }
}
