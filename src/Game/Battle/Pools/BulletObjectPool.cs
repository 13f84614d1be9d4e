namespace Proj_pavik;

/// <summary>The pool of all bullets.</summary>
public sealed class BulletObjectPool(Transform root) : NewObjectPool<VlyBullet>(root)
{
    /// <summary>An active, unturned bullet at a place in the world; none for no template.</summary>
    public VlyBullet? GetBullet(SceneObject? template, Vector3 position)
    {
        var bullet = GetPoolObject(template, position, null);
        bullet?.SetActive(true);
        return bullet.IsAlive() ? bullet : null;
    }

    /// <summary>Ends a bullet's flight and takes it back.</summary>
    /// <param name="endsTrail">Takes its trail away at once instead of letting it fade.</param>
    /// <param name="showsEffect">Shows what the bullet leaves behind.</param>
    public void ReleaseBullet(VlyBullet? bullet, bool endsTrail, bool showsEffect)
    {
        if (!bullet.IsAlive() || bullet.GetPoolState())
            return;
        if (bullet.m_parentBaseShot is { } shot)
        {
            if (shot.shotCtrl?.m_RuningBulletList is { } running)
                running.Remove(bullet);
            else
                Log.Error("bulletList has been destroyed :" + bullet.Name);
        }

        if (showsEffect && bullet.ReleaseEffPath.Length > 0)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(bullet.ReleaseEffPath, bullet.Transform.Position, bullet.ReleaseEffScale, null);
        if (endsTrail)
            bullet.trailCtr?.ForceRelease();
        else
            bullet.trailCtr?.ReleaseTrail();
        StageSingleControl.Instance.VlyBulletUpdateManager.RemoveBullet(bullet);
        bullet.OnFinishedShot();
        bullet.SetActive(false);
        Release(bullet);
    }

    /// <summary>Takes back every bullet of the battle, without effects.</summary>
    public void ReleaseAllBullet()
    {
        StageSingleControl.Instance.VlyLinkManager.ClearBullet_Link();
        StageSingleControl.Instance.VlyBulletUpdateManager.ReleaseAllBullet();
    }
}
