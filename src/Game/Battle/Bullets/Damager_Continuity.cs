namespace Proj_pavik;

/// <summary>Hits every ship in a circle that moves with its owner, again and again.</summary>
public sealed class Damager_Continuity
{
    private Transform areaTransform = null!;
    private BulletCallBack hitTracker = null!;
    private int targetLayerMask;
    private float radius;
    private IntervalTimer hitTimer;

    /// <param name="seconds">How many seconds lie between two strikes.</param>
    public void InitDamager(Transform place, BulletInfo bullet, int targetLayerMask, float radius, float seconds = 0.2f)
    {
        areaTransform = place;
        this.targetLayerMask = targetLayerMask;
        this.radius = radius;
        hitTracker = new BulletCallBack(bullet);
        hitTimer.Seconds = seconds;
    }

    /// <summary>Hits the ships if enough time has passed since the last strike, and returns whether it has.</summary>
    public bool Update(float elapsed)
    {
        if (!hitTimer.Tick(elapsed))
            return false;
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        hitTracker.HitAllShips(found.array.AsSpan(0, Contacts.OverlapCircle(areaTransform.Position.AsVector2(), radius, found.array, targetLayerMask)));
        found.Release();
        return true;
    }
}
