namespace Proj_pavik;

/// <summary>A pooled bullet.</summary>
public class VlyBullet : PoolObjectBase
{
    /// <summary>Hits do not use it up.</summary>
    public bool NotConsume;

    /// <summary>It strikes each collider once a flight.</summary>
    public bool HasWhiteList;

    /// <summary>Shown where the bullet ends; none when empty.</summary>
    public string ReleaseEffPath = "";

    public Vector3 ReleaseEffScale = Vector3.One;

    public Collider2D[] m_collider2ds = [];

    /// <summary>Shown where it strikes, below "Effect/Scene/"; none when empty.</summary>
    public string M_HitEffect = "PaVik_eff_shouji";

    /// <summary>Seconds of each flight in which it strikes nobody.</summary>
    public float m_ColliderEnableTime;

    /// <summary>The shot that fired it; none while it rests.</summary>
    public VlyBaseShot? m_parentBaseShot { get; set; }

    public BulletTrailCtr? trailCtr { get; private set; }

    /// <summary>What it carries; the shot fills it in before each flight.</summary>
    public BulletInfo bulletInfo { get; } = new();

    public bool isActive => SceneObject.ActiveSelf;

    /// <summary>Its entry in the list of moving bullets, 0 for none.</summary>
    internal int Flight { get; set; }

    public virtual void SetActive(bool isShown) => SceneObject.SetActive(isShown);

    /// <summary>Begins a flight; nothing happens in the middle of one.</summary>
    /// <param name="homingTarget">None flies on as it is.</param>
    /// <param name="sinWaveRangeSize">In degrees, from one side to the other.</param>
    /// <param name="inheritAngle">Adds the angle of the weapon.</param>
    /// <param name="triggerTime">How many hits it has; below 1 as many as the shot says.</param>
    public virtual void Shot(
        VlyBaseShot parentBaseShot, float speed, float angle, float accelSpeed, float accelTurn,
        bool homing, Transform? homingTarget, float homingAngleSpeed,
        bool sinWave, float sinWaveSpeed, float sinWaveRangeSize, bool sinWaveInverse,
        bool pauseAndResume, float pauseTime, float resumeTime,
        bool useAutoRelease, float autoReleaseTime,
        VlyUtil.AXIS axisMove, bool inheritAngle,
        bool useMaxSpeed, float maxSpeed, bool useMinSpeed, float minSpeed,
        Vector3 bulletOffset, int triggerTime = -1) { }

    public void SetTriggerTime(int count) { }

    /// <summary>Moves its colliders to another layer, so that it strikes the other side.</summary>
    public virtual void SetBulletLayer(int layer) { }

    /// <summary>Strikes the collider if that can be struck, and tells whether it did.</summary>
    public bool CheckDamage(Collider2D collider) => false;

    /// <summary>Called every frame of its flight.</summary>
    public void UpdateBulletMove(float elapsed) => UpdateMove(elapsed);

    /// <summary>Forgets its flight.</summary>
    public void OnFinishedShot() => m_parentBaseShot = null;

    protected virtual void UpdateMove(float elapsed) { }

    /// <summary>The last step of <see cref="Shot"/>, where each kind of bullet reads its parameters.</summary>
    protected virtual void OnShot() { }

    /// <summary>Spends one hit.</summary>
    protected virtual void TriggerOnce(Collider2D collider) { }

    protected override void OnCreated() => trailCtr = GetComponentInChildren<BulletTrailCtr>(includeInactive: true);
}
