namespace Proj_pavik;

/// <summary>The pool of all bullets.</summary>
public sealed class BulletObjectPool(Transform root) : NewObjectPool<VlyBullet>(root)
{
    /// <summary>Takes a bullet from the pool and places it in the world, without a rotation; null without a template.</summary>
    public VlyBullet? GetBullet(SceneObject? template, Vector3 position)
    {
        var bullet = GetPoolObject(template, position, null);
        bullet?.SetActive(true);
        return bullet.IsAlive() ? bullet : null;
    }

    /// <summary>Ends the flight of a bullet and returns it to the pool.</summary>
    /// <param name="endsTrail">Whether its trail disappears at once instead of fading.</param>
    /// <param name="showsEffect">Whether the effect that the bullet leaves behind is shown.</param>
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

    /// <summary>Returns all moving bullets to the pool, without effects.</summary>
    public void ReleaseAllBullet()
    {
        StageSingleControl.Instance.VlyLinkManager.ClearBullet_Link();
        StageSingleControl.Instance.VlyBulletUpdateManager.ReleaseAllBullet();
    }
}
