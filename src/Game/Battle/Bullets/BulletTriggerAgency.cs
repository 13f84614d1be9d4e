namespace Proj_pavik;

/// <summary>Stands on a collider of a ship; whoever strikes the collider tells it here.</summary>
public sealed class BulletTriggerAgency : Component
{
    public BulletTrigger? BulletTrigger;

    public void SetBulletTrigger(BulletTrigger trigger) => BulletTrigger = trigger;

    public Collider2D? GetCollider2D() => GetComponent<Collider2D>();

    public void OnTriggerBullet(BulletInfo bullet) => BulletTrigger?.OnTriggerBullet(bullet);

    /// <summary>Several hits at once.</summary>
    public void OnTriggerBullet(BulletInfo bullet, int count) => BulletTrigger?.OnTriggerBullet(bullet, count);

    /// <summary>One hit for each entry in the bullet's memory.</summary>
    public void OnTriggerBullet(BulletCallBack bullet) => BulletTrigger?.OnTriggerBullet(bullet);

    public void OnTriggerBullet(BulletAttackInfo hit) => BulletTrigger?.OnTriggerBullet(hit);

    /// <summary>A collision.</summary>
    public void TriggerDamage(int damage) => BulletTrigger?.TriggerDamage(damage);

    /// <summary>A hit that only carries a high action.</summary>
    public void TriggerEffect(int effectId) => BulletTrigger?.TriggerEffect(effectId);
}
