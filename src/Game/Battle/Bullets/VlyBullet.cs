namespace Proj_pavik;

/// <summary>A pooled bullet.</summary>
public class VlyBullet : PoolObjectBase
{
    /// <summary>Shown where the bullet ends; none when empty.</summary>
    public string ReleaseEffPath = "";

    public Vector3 ReleaseEffScale = Vector3.One;

    /// <summary>The shot that fired it; none while it rests.</summary>
    public VlyBaseShot? m_parentBaseShot { get; set; }

    public BulletTrailCtr? trailCtr { get; private set; }

    /// <summary>Its entry in the list of moving bullets, 0 for none.</summary>
    internal int Flight { get; set; }

    public virtual void SetActive(bool isShown) => SceneObject.SetActive(isShown);

    /// <summary>Called every frame of its flight.</summary>
    public void UpdateBulletMove(float elapsed) => UpdateMove(elapsed);

    /// <summary>Forgets its flight.</summary>
    public void OnFinishedShot() => m_parentBaseShot = null;

    protected virtual void UpdateMove(float elapsed) { }

    protected override void OnCreated() => trailCtr = GetComponentInChildren<BulletTrailCtr>(includeInactive: true);
}
