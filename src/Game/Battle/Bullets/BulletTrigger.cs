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
            Strike(bullet.GetDamage(), bullet.Place);
    }

    public virtual void OnTriggerBullet(BulletAttackInfo hit) => Strike(hit, place: null);

    /// <summary>A hit that only carries a high action.</summary>
    public virtual void TriggerEffect(int effectId) => OnTriggerBullet(new BulletAttackInfo { EffectID = effectId });

    public virtual void OnTriggerBullet(BulletInfo bullet) => Strike(bullet.GetDamage(), bullet.Place);

    /// <summary>A collision.</summary>
    public virtual void TriggerDamage(int damage) => OnTriggerBullet(new BulletAttackInfo(null, damage));

    public virtual void OnTriggerBullet(BulletCallBack bullet) => OnTriggerBullet(bullet.bulletInfo);

    protected override void OnCreated() => flash = GetComponent<ChangeColorBase>();

    private void Strike(BulletAttackInfo hit, Vector2? place)
    {
        if (hit.IsTouch)
            return;
        TriggerInfo?.Invoke(hit);
        flash?.SetBeAttack(place);
    }
}
