namespace Proj_pavik;

/// <summary>Removes the bullets that enter its collider.</summary>
public sealed class BulletClearTrigger : BulletCatcher
{
    protected override void CatchBullet(VlyBullet bullet)
        => NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(bullet, endsTrail: false, showsEffect: false);
}
