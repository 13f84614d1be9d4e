namespace Proj_pavik;

/// <summary>The base of all bullets, which come from a pool. Subclasses decide how they fly; a bullet of this class stays where it was fired.</summary>
/// <remarks>While a bullet flies, it keeps its position and direction in its own fields, and copies them to its transform once a frame.</remarks>
public class VlyBullet : PoolObjectBase
{
    private const float HitEffectRayLength = 30;
    private const float HitEffectSurfaceOffset = 0.05f;

    /// <summary>Whether the bullet goes on after a hit, however many ships it hits.</summary>
    public bool NotConsume;

    /// <summary>Whether the bullet hits a ship with several colliders only once in each flight.</summary>
    public bool HasWhiteList;

    /// <summary>The path of the effect that is shown where the bullet ends; empty for none.</summary>
    public string ReleaseEffPath = "";

    public Vector3 ReleaseEffScale = Vector3.One;

    public Collider2D[] m_collider2ds = [];

    /// <summary>The effect that is shown where the bullet hits, below "Effect/Scene/"; empty for none.</summary>
    public string M_HitEffect = "PaVik_eff_shouji";

    /// <summary>How many seconds of each flight pass before the bullet can hit anything.</summary>
    public float m_ColliderEnableTime;

    private Transform cachedTransform = null!;
    private BulletCallBack? whiteList;
    private string hitEffectPath = "";
    private float templateColliderEnableTime;

    private Vector3 direction;
    private Quaternion rotation;
    private float baseAngle;
    private float homingAngleSpeed;
    private bool hasSinWave;
    private float sinWaveSpeed;
    private float sinWaveRange;
    private float sinWaveFrameCount;
    private float autoReleaseTime;
    private float maxSpeed;
    private float minSpeed;
    private VlyUtil.AXIS axisMove;

    /// <summary>The pattern that fired the bullet; null while the bullet is in its pool.</summary>
    public VlyBaseShot? m_parentBaseShot { get; set; }

    public BulletTrailCtr? trailCtr { get; private set; }

    /// <summary>What the bullet does to the ships that it hits. The shot fills this in before each flight.</summary>
    public BulletInfo bulletInfo { get; } = new();

    public bool isActive => SceneObject.ActiveSelf;

    /// <summary>The number of the bullet's present flight; 0 while it is not in the list of moving bullets.</summary>
    internal int FlightId { get; set; }

    /// <summary>The direction in which the bullet points, in degrees.</summary>
    internal float Heading { get; private set; }

    protected bool m_shooting { get; private set; }

    protected float m_speed { get; set; }

    protected bool m_homing { get; private set; }

    protected Transform? m_homingTarget { get; private set; }

    protected bool m_pauseAndResume { get; set; }

    protected float m_pauseTime { get; private set; }

    protected float m_resumeTime { get; private set; }

    /// <summary>By how much the speed of the bullet changes in a second.</summary>
    protected float m_accelSpeed { get; private set; }

    /// <summary>How fast the bullet turns, in degrees a second.</summary>
    protected float m_accelTurn { get; private set; }

    /// <summary>The angle at which the bullet was fired, without the angle of its weapon.</summary>
    protected float m_angle { get; private set; }

    protected Vector3 m_bulletOffset { get; private set; }

    /// <summary>How many seconds the present flight has lasted.</summary>
    protected float m_selfTimeCount { get; set; }

    /// <summary>How many hits the bullet has left.</summary>
    protected int TriggerTime { get; set; } = 1;

    /// <summary>The bullet's position in the world.</summary>
    protected Vector3 Position { get; set; }

    /// <summary>The direction in which the bullet points, as a vector of length 1.</summary>
    protected Vector3 Direction => direction;

    public virtual void SetActive(bool isShown) => SceneObject.SetActive(isShown);

    /// <summary>Begins a flight. Does nothing if the bullet is already flying.</summary>
    /// <param name="homingTarget">The target of a homing bullet. If this is null, the bullet keeps its heading.</param>
    /// <param name="sinWaveRangeSize">How far the bullet turns from one side of its wave to the other, in degrees.</param>
    /// <param name="inheritAngle">Whether the angle of the weapon is added to the bullet's angle.</param>
    /// <param name="triggerTime">How many hits the bullet has; below 1, it has as many as the pattern says.</param>
    public virtual void Shot(
        VlyBaseShot parentBaseShot, float speed, float angle, float accelSpeed, float accelTurn,
        bool homing, Transform? homingTarget, float homingAngleSpeed,
        bool sinWave, float sinWaveSpeed, float sinWaveRangeSize, bool sinWaveInverse,
        bool pauseAndResume, float pauseTime, float resumeTime,
        bool useAutoRelease, float autoReleaseTime,
        VlyUtil.AXIS axisMove, bool inheritAngle,
        bool useMaxSpeed, float maxSpeed, bool useMinSpeed, float minSpeed,
        Vector3 bulletOffset, int triggerTime = -1)
    {
        if (m_shooting)
            return;
        m_shooting = true;
        m_parentBaseShot = parentBaseShot;
        m_speed = speed;
        m_angle = angle;
        m_accelSpeed = accelSpeed;
        m_accelTurn = accelTurn;
        m_bulletOffset = bulletOffset;
        m_homing = homing;
        m_homingTarget = homingTarget;
        this.homingAngleSpeed = homingAngleSpeed;
        hasSinWave = sinWave;
        this.sinWaveSpeed = sinWaveSpeed;
        sinWaveRange = MathF.Max(sinWaveRangeSize, 0) * (sinWaveInverse ? -1 : 1);
        m_pauseAndResume = pauseAndResume;
        m_pauseTime = pauseTime;
        m_resumeTime = resumeTime;
        this.autoReleaseTime = useAutoRelease && autoReleaseTime > 0 ? autoReleaseTime : float.PositiveInfinity;
        this.maxSpeed = useMaxSpeed ? maxSpeed : float.PositiveInfinity;
        this.minSpeed = useMinSpeed ? minSpeed : float.NegativeInfinity;
        this.axisMove = axisMove;
        TriggerTime = triggerTime >= 1 ? triggerTime : parentBaseShot.TriggerTime;
        baseAngle = inheritAngle && !parentBaseShot.lockOnShot ? GetWeaponAngle(parentBaseShot) : 0;
        sinWaveFrameCount = 0;
        m_selfTimeCount = 0;
        Position = cachedTransform.Position;
        SetHeading(baseAngle + angle);
        cachedTransform.Rotation = rotation;
        if (m_ColliderEnableTime > 0)
            SetCollidersEnabled(false);
        SetBulletLayer(SceneObject.Layer);
        OnShot();
    }

    public void SetTriggerTime(int count) => TriggerTime = count;

    /// <summary>Moves the bullet's colliders to another layer, so that it can hit ships of the other side.</summary>
    public virtual void SetBulletLayer(int layer)
    {
        foreach (var collider in m_collider2ds)
            if (collider.SceneObject.Layer is GlobalConst.PlayerbulletLayer or GlobalConst.EnemybulletLayer)
                collider.SceneObject.Layer = layer;
    }

    /// <summary>Hits the collider if it belongs to a ship that can be hit, and returns whether it did.</summary>
    public bool CheckDamage(Collider2D collider)
    {
        var isEnemy = collider.Tag == GlobalConst.EnemyTag;
        if (TriggerTime < 1 || !isEnemy && collider.Tag != GlobalConst.PlayerTag || whiteList?.CheckInList(collider) == true)
            return false;
        if (!m_shooting)
            ReadFromTransform();
        if (hitEffectPath.Length > 0 && (!isEnemy || ShouldShowHitEffect()))
            ShowHitEffect(isEnemy ? GlobalConst.EnemyLayerLayerMask : GlobalConst.PlayerLayerMask);
        if (collider.GetComponent<BulletTriggerAgency>() is not { } receiver)
            return true;
        bulletInfo.HitPosition = Transform.Position.AsVector2();
        if (whiteList is not null)
            receiver.OnTriggerBullet(whiteList);
        else
            receiver.OnTriggerBullet(bulletInfo);
        return true;
    }

    /// <summary>Moves the bullet. Called every frame while it flies.</summary>
    public void UpdateBulletMove(float elapsed)
    {
        if (!m_shooting)
            return;
        m_selfTimeCount += elapsed;
        CheckColliderEnable();
        if (autoReleaseTime <= m_selfTimeCount)
            NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(this, endsTrail: false, showsEffect: true);
        else if (!IsPaused())
            UpdateMove(elapsed);
    }

    /// <summary>Ends the flight, so that the pool can use the bullet again.</summary>
    public void OnFinishedShot()
    {
        if (!m_shooting)
            return;
        m_shooting = false;
        m_parentBaseShot = null;
        m_homingTarget = null;
        if (m_ColliderEnableTime > 0)
            SetCollidersEnabled(true);
        m_ColliderEnableTime = templateColliderEnableTime;
    }

    /// <summary>Turns the bullet to that direction, in which it then flies on.</summary>
    internal void SetHeading(float heading)
    {
        Heading = heading;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(heading) / 2);
        var (side, ahead) = (-2 * sin * cos, (cos * cos) - (sin * sin));
        (rotation, direction) = axisMove == VlyUtil.AXIS.X_AND_Z
            ? (new Quaternion(0, -sin, 0, cos), new Vector3(side, 0, ahead))
            : (new Quaternion(0, 0, sin, cos), new Vector3(side, ahead, 0));
    }

    /// <summary>Moves the bullet by one frame. Each kind of bullet overrides this method with its own movement.</summary>
    protected virtual void UpdateMove(float elapsed) { }

    /// <summary>The last step of <see cref="Shot"/>, where each kind of bullet reads its parameters.</summary>
    protected virtual void OnShot()
    {
        whiteList?.Clear();
        StageSingleControl.Instance.VlyBulletUpdateManager.AddBullet(this);
    }

    /// <summary>Called after a hit: uses up one of the bullet's hits, and ends the bullet after the last one.</summary>
    protected virtual void TriggerOnce(Collider2D collider)
    {
        if (!NotConsume && TriggerTime < 2)
        {
            End();
            return;
        }

        if (!NotConsume)
            TriggerTime--;
        bulletInfo.TriggerOnce();
    }

    /// <summary>Moves the bullet as most bullets fly: towards a target, in waves or in a bend, faster or slower.</summary>
    protected void NormalUpdateMove(float elapsed)
    {
        // The bullet moves before it turns, so a turn only takes effect in the next frame.
        Advance(elapsed);
        if (m_homing)
            TurnToTarget(elapsed);
        else if (hasSinWave)
            ApplySineWave(elapsed);
        else
            ApplyTurnRate(elapsed);
        ApplyToTransform();
    }

    /// <summary>Moves the bullet one step forward, and changes its speed by its acceleration.</summary>
    /// <param name="forwardOnly">With a speed below 0, the bullet stops instead of flying backwards.</param>
    protected void Advance(float elapsed, bool forwardOnly = false)
    {
        var speed = Accelerate(elapsed);
        if (speed > 0 || !forwardOnly)
            Position += direction * (speed * elapsed);
    }

    protected void ApplyTurnRate(float elapsed)
    {
        if (m_accelTurn != 0)
            SetHeading(Heading + m_accelTurn * elapsed);
    }

    protected float Accelerate(float elapsed) => m_speed = ClampSpeed(m_speed + m_accelSpeed * elapsed);

    protected float ClampSpeed(float speed) => MathF.Max(minSpeed, MathF.Min(maxSpeed, speed));

    /// <summary>Returns how far the bullet has to turn to point at a place, from -180 to 180 degrees.</summary>
    protected float GetTurnAngleTo(Vector3 place) => VlyUtil.GetAngleDifference(Heading, VlyUtil.GetAngle(Position, place, axisMove));

    /// <summary>Copies the bullet's position and rotation to its transform.</summary>
    protected void ApplyToTransform() => cachedTransform.SetPositionAndRotation(Position, rotation);

    /// <summary>Ends the bullet. It also loses its remaining hits, so that it cannot hit anything else in this frame.</summary>
    protected void End()
    {
        TriggerTime = 0;
        NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(this, endsTrail: false, showsEffect: false);
    }

    protected void SetCollidersEnabled(bool isOn)
    {
        foreach (var collider in m_collider2ds)
            collider.Enabled = isOn;
    }

    protected override void OnCreated()
    {
        cachedTransform = Transform;
        trailCtr = GetComponentInChildren<BulletTrailCtr>(includeInactive: true);
        templateColliderEnableTime = m_ColliderEnableTime;
        if (HasWhiteList)
            whiteList = new BulletCallBack(bulletInfo);
        if (M_HitEffect.Length > 0)
            hitEffectPath = StrConst.EffectPath + M_HitEffect;
    }

    protected override void OnTriggerEnter(Collider2D other)
    {
        if (CheckDamage(other))
            TriggerOnce(other);
    }

    private static float GetWeaponAngle(VlyBaseShot shot)
    {
        if (shot.shotCtrl is not { } weapon)
            return 0;
        var angles = weapon.Transform.EulerAngles;
        return weapon.m_axisMove == VlyUtil.AXIS.X_AND_Z ? -angles.Y : angles.Z;
    }

    // The faster the player's ship shoots, the fewer of its hits show an effect.
    private static bool ShouldShowHitEffect()
        => Randomness.Shared.NextFloat() * (StageDataManager.RuntimePlayer?.ATKSpeedPlus?.GetValueMax() ?? 1) < 1;

    // A bullet that is carried by another one does not update Position itself, so its transform is read here.
    private void ReadFromTransform()
    {
        Position = cachedTransform.Position;
        SetHeading(cachedTransform.EulerAngles.Z);
    }

    private void CheckColliderEnable()
    {
        if (m_ColliderEnableTime <= 0 || m_ColliderEnableTime >= m_selfTimeCount)
            return;
        SetCollidersEnabled(true);
        m_ColliderEnableTime = 0;
    }

    private bool IsPaused()
        => m_pauseAndResume && m_pauseTime >= 0 && m_pauseTime <= m_selfTimeCount && m_selfTimeCount < m_resumeTime;

    private void TurnToTarget(float elapsed)
    {
        if (homingAngleSpeed <= 0 || !VlyUtil.IsTargetable(m_homingTarget))
            return;
        var most = homingAngleSpeed * elapsed;
        SetHeading(Heading + Math.Clamp(GetTurnAngleTo(m_homingTarget.Position), -most, most));
    }

    private void ApplySineWave(float elapsed)
    {
        m_angle += m_accelTurn * elapsed;
        if (sinWaveSpeed > 0 && sinWaveRange != 0)
            SetHeading(baseAngle + m_angle + sinWaveRange * 0.5f * MathF.Sin(sinWaveSpeed * sinWaveFrameCount / 100));
        sinWaveFrameCount += elapsed / VlyTimer.ONE_FRAME_TIME;
    }

    private void ShowHitEffect(int struck)
    {
        var (origin, way) = (Position.AsVector2(), direction.AsVector2());
        var point = Contacts.RayCast(origin, way, out var hit, HitEffectRayLength, struck) ? hit.Point + hit.Normal * HitEffectSurfaceOffset : origin;
        NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(hitEffectPath, new Vector3(point, 0), -Vector3.One, null);
    }
}
