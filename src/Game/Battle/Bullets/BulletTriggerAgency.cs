namespace Proj_pavik;

/// <summary>Sits on a collider of a ship, and passes the hits on this collider to the trigger of the ship.</summary>
public sealed class BulletTriggerAgency : Component
{
    public BulletTrigger? BulletTrigger;

    private Collider2D? ownCollider;

    public void SetBulletTrigger(BulletTrigger trigger) => BulletTrigger = trigger;

    public Collider2D? GetCollider2D() => ownCollider ??= GetComponent<Collider2D>();

    public void OnTriggerBullet(BulletInfo bullet) => FindBulletTrigger()?.OnTriggerBullet(bullet);

    /// <summary>Passes several hits on to the trigger at once.</summary>
    public void OnTriggerBullet(BulletInfo bullet, int count) => FindBulletTrigger()?.OnTriggerBullet(bullet, count);

    /// <summary>Passes on the hit of a bullet that remembers which ships it has hit.</summary>
    public void OnTriggerBullet(BulletCallBack bullet) => FindBulletTrigger()?.OnTriggerBullet(bullet);

    public void OnTriggerBullet(BulletAttackInfo hit) => FindBulletTrigger()?.OnTriggerBullet(hit);

    /// <summary>Passes on the damage of a collision.</summary>
    public void TriggerDamage(int damage) => FindBulletTrigger()?.TriggerDamage(damage);

    /// <summary>Passes on a hit that only runs a high action.</summary>
    public void TriggerEffect(int effectId) => FindBulletTrigger()?.TriggerEffect(effectId);

    private BulletTrigger? FindBulletTrigger()
    {
        if (BulletTrigger is null)
            Log.Error(Name + ": missing BulletTrigger");
        return BulletTrigger;
    }
}
