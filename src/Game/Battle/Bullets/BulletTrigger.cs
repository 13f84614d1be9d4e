namespace Proj_pavik;

/// <summary>Receives hits for a ship.</summary>
public class BulletTrigger : Component
{
    private ChangeColorBase? flash;

    /// <summary>The ship's answer to a hit.</summary>
    public Action<BulletAttackInfo>? TriggerInfo { get; private set; }

    public void SetTriggerInfo(Action<BulletAttackInfo>? onHit) => TriggerInfo = onHit;

    public virtual void OnTriggerBullet(BulletInfo bullet, int count)
    {
        for (var i = 0; i < count; i++)
            OnTriggerBullet(bullet.GetDamage());
    }

    public virtual void OnTriggerBullet(BulletAttackInfo hit)
    {
        if (hit.IsTouch)
            return;
        TriggerInfo?.Invoke(hit);
        flash?.SetBeAttack();
    }

    /// <summary>A hit that only carries a high action.</summary>
    public virtual void TriggerEffect(int effectId) => OnTriggerBullet(new BulletAttackInfo { EffectID = effectId });

    public virtual void OnTriggerBullet(BulletInfo bullet) => OnTriggerBullet(bullet.GetDamage());

    /// <summary>A collision.</summary>
    public virtual void TriggerDamage(int damage) => OnTriggerBullet(new BulletAttackInfo(null, damage));

    public virtual void OnTriggerBullet(BulletCallBack bullet) => OnTriggerBullet(bullet.bulletInfo);

    protected override void OnCreated() => flash = GetComponent<ChangeColorBase>();
}
