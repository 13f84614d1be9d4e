namespace Proj_pavik;

/// <summary>Hangs a pooled trail on its bullet for each flight.</summary>
public sealed class BulletTrailCtr : Component
{
    /// <summary>Scaled seconds that the trail stays after its bullet.</summary>
    public float aliveTime = 1;

    /// <summary>What the trail is made from.</summary>
    public Transform? trail;

    public Transform? BulletTrailParent;

    /// <summary>Another texture for the trail; its own when empty.</summary>
    public string FilePath = "";

    /// <summary>A trail that is left behind keeps its size; others shrink to nothing.</summary>
    public bool AutoRelease = true;

    private EffectPoolObject? shown;

    /// <summary>Leaves the trail behind to fade.</summary>
    public void ReleaseTrail()
    {
        if (shown.IsAlive())
        {
            if (!AutoRelease)
                shown.AddComponent<AutoDestroy>().DelayDestroy(aliveTime, Vector3.Zero);
            shown.Transform.SetParent(NewObjectPoolMgr.Instance.NewEffectPool.GetPoolRoot());
            shown.Release(aliveTime);
        }

        shown = null;
    }

    /// <summary>Takes the trail away at once.</summary>
    public void ForceRelease()
    {
        if (shown.IsAlive())
            shown.Release();
        shown = null;
    }

    protected override void OnEnabled()
    {
        if (!trail.IsAlive())
            return;
        shown = NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(trail.SceneObject, Vector3.Zero, Vector3.One, BulletTrailParent);
        if (FilePath.Length > 0 && shown?.GetComponentInChildren<AutoLoadTexture>(includeInactive: true) is { } picture)
        {
            picture.FilePath = FilePath;
            picture.LoadTexture();
        }
    }
}
