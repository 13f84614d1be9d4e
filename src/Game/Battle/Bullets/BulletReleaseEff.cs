namespace Proj_pavik;

/// <summary>Shows an effect at the position of its object, whenever an event in the template calls <see cref="DoReleaseEffect"/>.</summary>
public sealed class BulletReleaseEff : Component
{
    /// <summary>The path of the effect; empty for no effect.</summary>
    public string Path = "";

    public Vector3 scale = Vector3.One;

    public void DoReleaseEffect()
    {
        if (Path.Length > 0)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(Path, Transform.Position, scale, null);
    }
}
