namespace Proj_pavik;

/// <summary>Attaches a trail to its bullet for each flight. The trails come from a pool.</summary>
public sealed class BulletTrailCtr : Component
{
    /// <summary>How many seconds of game time the trail stays after its bullet has gone.</summary>
    public float aliveTime = 1;

    /// <summary>The object from which the trail is copied.</summary>
    public Transform? trail;

    public Transform? BulletTrailParent;

    /// <summary>The path of another texture for the trail; if it is empty, the trail keeps its own texture.</summary>
    public string FilePath = "";

    /// <summary>Whether a trail that is left behind keeps its size. Otherwise it shrinks to nothing.</summary>
    public bool AutoRelease = true;

    private EffectPoolObject? trailEffect;

    /// <summary>Leaves the trail behind to fade.</summary>
    public void ReleaseTrail()
    {
        if (trailEffect.IsAlive())
        {
            if (!AutoRelease)
                trailEffect.AddComponent<AutoDestroy>().DelayDestroy(aliveTime, Vector3.Zero);
            trailEffect.Transform.SetParent(NewObjectPoolMgr.Instance.NewEffectPool.GetPoolRoot());
            trailEffect.Release(aliveTime);
        }

        trailEffect = null;
    }

    /// <summary>Removes the trail at once.</summary>
    public void ForceRelease()
    {
        if (trailEffect.IsAlive())
            trailEffect.Release();
        trailEffect = null;
    }

    protected override void OnEnabled()
    {
        if (!trail.IsAlive())
            return;
        trailEffect = NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(trail.SceneObject, Vector3.Zero, Vector3.One, BulletTrailParent);
        if (FilePath.Length > 0 && trailEffect?.GetComponentInChildren<AutoLoadTexture>(includeInactive: true) is { } picture)
        {
            picture.FilePath = FilePath;
            picture.LoadTexture();
        }
    }
}
