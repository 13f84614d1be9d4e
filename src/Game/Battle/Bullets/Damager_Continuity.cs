namespace Proj_pavik;

/// <summary>Hits every ship in a circle that moves with its owner, again and again.</summary>
public sealed class Damager_Continuity
{
    private Transform place = null!;
    private BulletCallBack struck = null!;
    private int layerMask;
    private float radius;
    private Interval interval;

    /// <param name="seconds">How many seconds lie between two strikes.</param>
    public void InitDamager(Transform place, BulletInfo bullet, int layerMask, float radius, float seconds = 0.2f)
    {
        this.place = place;
        this.layerMask = layerMask;
        this.radius = radius;
        struck = new BulletCallBack(bullet);
        interval.Seconds = seconds;
    }

    /// <summary>Hits the ships if enough time has passed since the last strike, and returns whether it has.</summary>
    public bool Update(float elapsed)
    {
        if (!interval.HasPassed(elapsed))
            return false;
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        struck.StrikeAll(found.array.AsSpan(0, Contacts.OverlapCircle(place.Position.AsVector2(), radius, found.array, layerMask)));
        found.Release();
        return true;
    }
}
