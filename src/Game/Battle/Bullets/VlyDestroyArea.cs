namespace Proj_pavik;

/// <summary>The edge around the field. Bullets that reach it return to their pool, except those with <see cref="VlyBullet.NotConsume"/>.</summary>
public sealed class VlyDestroyArea : VlyBehaviour
{
    protected override void OnTriggerEnter(Collider2D other)
    {
        if (other.Tag == GlobalConst.BulletTag && other.Body?.GetComponent<VlyBullet>() is { isActive: true, NotConsume: false } bullet)
            NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(bullet, endsTrail: true, showsEffect: false);
    }
}
