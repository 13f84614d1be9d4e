namespace Proj_pavik;

/// <summary>Takes back the bullets that leave the field.</summary>
public sealed class VlyDestroyArea : VlyBehaviour
{
    protected override void OnTriggerEnter(Collider2D other)
    {
        if (other.Tag == GlobalConst.BulletTag && other.Body?.GetComponent<VlyBullet>() is { isActive: true, NotConsume: false } bullet)
            NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(bullet, endsTrail: true, showsEffect: false);
    }
}
