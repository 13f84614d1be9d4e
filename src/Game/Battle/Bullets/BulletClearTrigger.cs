namespace Proj_pavik;

/// <summary>Ends bullets.</summary>
public sealed class BulletClearTrigger : BulletCatcher
{
    protected override void Catch(VlyBullet bullet)
        => NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(bullet, endsTrail: false, showsEffect: false);
}
