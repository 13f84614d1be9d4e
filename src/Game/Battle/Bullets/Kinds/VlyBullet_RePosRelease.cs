namespace Proj_pavik;

/// <summary>Like <see cref="VlyBullet_RePos"/>, but each ship that the bullet hits uses up two of its hits.</summary>
public sealed class VlyBullet_RePosRelease : VlyBullet_RePos
{
    protected override void TriggerOnce(Collider2D collider)
    {
        base.TriggerOnce(collider);
        if (GetPoolState())
            return;
        if (TriggerTime < 2)
            NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(this, endsTrail: true, showsEffect: false);
        TriggerTime--;
    }
}
