namespace Proj_pavik;

/// <summary>Hits every collider in a box that moves with its owner, again and again.</summary>
public sealed class Damager_Box
{
    private Transform areaTransform = null!;
    private BulletInfo bulletInfo = null!;
    private int targetLayerMask;
    private Vector2 size;
    private IntervalTimer hitTimer;

    /// <param name="seconds">How many seconds lie between two strikes.</param>
    public void InitDamager(Transform place, BulletInfo bullet, int targetLayerMask, Vector2 size, float seconds = 0.2f)
    {
        areaTransform = place;
        this.bulletInfo = bullet;
        this.targetLayerMask = targetLayerMask;
        this.size = size;
        hitTimer.Seconds = seconds;
    }

    /// <summary>Hits the colliders if enough time has passed since the last strike, and returns whether it has.</summary>
    public bool Update(float elapsed)
    {
        if (!hitTimer.Tick(elapsed))
            return false;
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        var count = Contacts.OverlapBox(areaTransform.Position.AsVector2(), size, areaTransform.LocalEulerAngles.Z, found.array, targetLayerMask);
        for (var i = 0; i < count; i++)
            found.array[i].Collider.GetComponent<BulletTriggerAgency>()?.OnTriggerBullet(bulletInfo);
        found.Release();
        return true;
    }
}
