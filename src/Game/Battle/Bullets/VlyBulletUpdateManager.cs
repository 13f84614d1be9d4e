namespace Proj_pavik;

/// <summary>Moves every flying bullet, the youngest first.</summary>
/// <remarks>Bullets come and go while the others move: new ones wait for the next frame, and an entry counts only for the flight that it was made for.</remarks>
public sealed class VlyBulletUpdateManager : IStageSingle
{
    private readonly List<Entry> bullets = new(2048);
    private readonly List<Entry> added = new(256);
    private int lastFlight;
    private bool hasEnded;

    /// <summary>Does nothing for a bullet that is on the list.</summary>
    public void AddBullet(VlyBullet bullet)
    {
        if (bullet.Flight != 0)
            return;
        bullet.Flight = ++lastFlight;
        added.Add(new Entry(bullet, bullet.Flight));
    }

    public void RemoveBullet(VlyBullet bullet)
    {
        bullet.Flight = 0;
        hasEnded = true;
    }

    public void UpdateBullets(float elapsed)
    {
        bullets.AddRange(added);
        added.Clear();
        // One of them may end the battle and with it the list.
        for (var i = bullets.Count - 1; i >= 0 && i < bullets.Count; i--)
        {
            if (bullets[i].IsFlying)
                bullets[i].Bullet.UpdateBulletMove(elapsed);
            else
                hasEnded = true;
        }

        if (hasEnded)
            bullets.RemoveAll(static entry => !entry.IsFlying);
        hasEnded = false;
    }

    /// <summary>Gives every moving bullet back, without effects; those fired since the last frame fly on.</summary>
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
        added.Clear();
    }

    public void Release()
    {
        ReleaseAllBullet();
        added.Clear();
    }

    private readonly record struct Entry(VlyBullet Bullet, int Flight)
    {
        public bool IsFlying => Bullet.Flight == Flight && Bullet.IsAlive();
    }
}
