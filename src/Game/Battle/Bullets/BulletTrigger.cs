namespace Proj_pavik;

/// <summary>Receives the hits on a ship, and passes them on to the ship's handler.</summary>
public class BulletTrigger : Component
{
    private ChangeColorBase? hitFlash;

    /// <summary>The handler that turns hits into damage.</summary>
    public Action<BulletAttackInfo>? TriggerInfo { get; private set; }

    public void SetTriggerInfo(Action<BulletAttackInfo>? onHit) => TriggerInfo = onHit;

    public virtual void OnTriggerBullet(BulletInfo bullet, int count)
    {
        for (var i = 0; i < count; i++)
            ReceiveHit(bullet.GetDamage(), bullet.HitPosition);
    }

    public virtual void OnTriggerBullet(BulletAttackInfo hit) => ReceiveHit(hit, place: null);

    /// <summary>Runs a high action on the ship, without any damage.</summary>
    public virtual void TriggerEffect(int effectId) => OnTriggerBullet(new BulletAttackInfo { EffectID = effectId });

    public virtual void OnTriggerBullet(BulletInfo bullet) => ReceiveHit(bullet.GetDamage(), bullet.HitPosition);

    /// <summary>Hits the ship with the damage of a collision.</summary>
    public virtual void TriggerDamage(int damage) => OnTriggerBullet(new BulletAttackInfo(null, damage));

    public virtual void OnTriggerBullet(BulletCallBack bullet) => OnTriggerBullet(bullet.bulletInfo);

    protected override void OnCreated() => hitFlash = GetComponent<ChangeColorBase>();

    private void ReceiveHit(BulletAttackInfo hit, Vector2? place)
    {
        if (hit.IsHarmlessTouch)
            return;
        TriggerInfo?.Invoke(hit);
        hitFlash?.SetBeAttack(place);
    }
}
