namespace Proj_pavik;

/// <summary>Moves all flying bullets in each frame, the youngest first.</summary>
/// <remarks>
/// New bullets first move in the next frame. An entry in the list counts only for one flight,
/// because a bullet may end and be fired again while the others move.
/// </remarks>
public sealed class VlyBulletUpdateManager : IStageSingle
{
    private readonly List<Entry> bullets = new(2048);
    private readonly List<Entry> addedEntries = new(256);
    private int lastFlightId;
    private bool hasEndedFlights;

    /// <summary>Adds a bullet to the list; does nothing if it is already there.</summary>
    public void AddBullet(VlyBullet bullet)
    {
        if (bullet.FlightId != 0)
            return;
        bullet.FlightId = ++lastFlightId;
        addedEntries.Add(new Entry(bullet, bullet.FlightId));
    }

    public void RemoveBullet(VlyBullet bullet)
    {
        bullet.FlightId = 0;
        hasEndedFlights = true;
    }

    public void UpdateBullets(float elapsed)
    {
        bullets.AddRange(addedEntries);
        addedEntries.Clear();
        // A bullet may end the battle, which empties the list during this loop.
        for (var i = bullets.Count - 1; i >= 0 && i < bullets.Count; i--)
        {
            if (bullets[i].IsFlying)
                bullets[i].Bullet.UpdateBulletMove(elapsed);
            else
                hasEndedFlights = true;
        }

        if (hasEndedFlights)
            bullets.RemoveAll(static entry => !entry.IsFlying);
        hasEndedFlights = false;
    }

    /// <summary>Returns all moving bullets to their pool, without effects. Bullets that were fired since the last frame fly on.</summary>
    public void ReleaseAllBullet()
    {
        for (var i = bullets.Count - 1; i >= 0; i--)
            if (bullets[i].IsFlying)
                NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(bullets[i].Bullet, endsTrail: false, showsEffect: false);
        bullets.Clear();
    }

    public void ReInit()
    {
        bullets.Clear();
        addedEntries.Clear();
    }

    public void Release()
    {
        ReleaseAllBullet();
        addedEntries.Clear();
    }

    private readonly record struct Entry(VlyBullet Bullet, int FlightId)
    {
        public bool IsFlying => Bullet.FlightId == FlightId && Bullet.IsAlive();
    }
}
