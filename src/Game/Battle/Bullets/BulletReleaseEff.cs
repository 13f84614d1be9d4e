namespace Proj_pavik;

/// <summary>Shows an effect where it stands, whenever an event of its template asks for it.</summary>
public sealed class BulletReleaseEff : Component
{
    /// <summary>None when empty.</summary>
    public string Path = "";

    public Vector3 scale = Vector3.One;

    public void DoReleaseEffect()
    {
        if (Path.Length > 0)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(Path, Transform.Position, scale, null);
    }
}
