namespace Proj_pavik;

/// <summary>Stands on a collider of a ship; whoever strikes the collider tells it here.</summary>
public sealed class BulletTriggerAgency : Component
{
    public BulletTrigger? BulletTrigger;

    private Collider2D? ownCollider;

    public void SetBulletTrigger(BulletTrigger trigger) => BulletTrigger = trigger;

    public Collider2D? GetCollider2D() => ownCollider ??= GetComponent<Collider2D>();

    public void OnTriggerBullet(BulletInfo bullet) => Find()?.OnTriggerBullet(bullet);

    /// <summary>Several hits at once.</summary>
    public void OnTriggerBullet(BulletInfo bullet, int count) => Find()?.OnTriggerBullet(bullet, count);

    /// <summary>The bullet remembers whom it strikes.</summary>
    public void OnTriggerBullet(BulletCallBack bullet) => Find()?.OnTriggerBullet(bullet);

    public void OnTriggerBullet(BulletAttackInfo hit) => Find()?.OnTriggerBullet(hit);

    /// <summary>A collision.</summary>
    public void TriggerDamage(int damage) => Find()?.TriggerDamage(damage);

    /// <summary>A hit that only carries a high action.</summary>
    public void TriggerEffect(int effectId) => Find()?.TriggerEffect(effectId);

    private BulletTrigger? Find()
    {
        if (BulletTrigger is null)
            Log.Error(Name + ": missing BulletTrigger");
        return BulletTrigger;
    }
}
