namespace Proj_pavik;

/// <summary>The base of all patterns that weapons shoot. It holds what every bullet of the pattern shares.</summary>
/// <remarks>Patterns take their steps after ships have moved, so that bullets leave where the ship is seen.</remarks>
[FrameOrder(10)]
public abstract class VlyBaseShot : VlyBehaviour
{
    public SceneObject? m_bulletPrefab;

    /// <summary>Bullets in a volley.</summary>
    public int m_bulletNum = 10;

    public float m_bulletSpeed = 2;

    /// <summary>Change of speed a second.</summary>
    public float m_accelerationSpeed;

    public bool m_useMaxSpeed;
    public float m_maxSpeed;
    public bool m_useMinSpeed;
    public float m_minSpeed;

    /// <summary>Degrees a second.</summary>
    public float m_accelerationTurn;

    public bool m_usePauseAndResume;
    public float m_pauseTime;
    public float m_resumeTime;
    public bool m_useAutoRelease;

    /// <summary>Seconds that a bullet lives.</summary>
    public float m_autoReleaseTime = 10;

    /// <summary>Where bullets begin, turned with each of them.</summary>
    public Vector3 mbulletOffset;

    public string mSEffectName = "";
    public bool mSEffectLoop;
    public Vector3 mSEffectOffset;
    public Vector3 mSEffectRotate;
    public Vector3 mSEffectScale = Vector3.One;

    /// <summary>Hits of each bullet.</summary>
    public int TriggerTime = 1;

    public int soundID = 2009;

    /// <summary>1 aims along the mount, others along the ship.</summary>
    public int followParentAngel;

    /// <summary>Taken off the angle, in degrees.</summary>
    public float PreSetAngle;

    // No row of a table, however wrong, may fill the field or hang a frame.
    internal const int MostBullets = 2_000;

    private VlyShotCtrl? control;
    private ShipView? ownerView;

    /// <summary>The owner.</summary>
    public IRunTimeShip? runTimeShip { get; set; }

    /// <summary>What every bullet carries.</summary>
    public BulletInfo? m_BulletInfo { get; set; }

    /// <summary>The muzzle's effect; none when the weapon has none.</summary>
    public EffectPoolObject? mSEffect { get; set; }

    /// <summary>Shot where its owner has died, so that it aims along its mount.</summary>
    public bool HasEnemyDeathAttack { get; set; }

    /// <summary>The weapon that it belongs to.</summary>
    public VlyShotCtrl? shotCtrl => control ??= GetComponentInParent<VlyShotCtrl>(includeInactive: true);

    /// <summary>Whether a volley is under way.</summary>
    public bool shooting => m_shooting;

    /// <summary>The bullet that its template names, whatever weapons it has been since.</summary>
    internal SceneObject? OwnBullet { get; private set; }

    /// <summary>Why it can never shoot as it is set; none if it can.</summary>
    internal virtual string? Problem => m_bulletPrefab.IsAlive() ? null : "it has no bullet";

    /// <summary>Seconds since what leaves now was due. Bullets start that much further on, so that they fly at even distances whatever the frames.</summary>
    internal float Overdue { get; set; }

    /// <summary>Whether the pattern aims by itself.</summary>
    public virtual bool lockOnShot => false;

    protected bool m_shooting { get; set; }

    public void SetShotCtrl(VlyShotCtrl? owner) => control = owner;

    /// <summary>Begins a volley, unless one is under way.</summary>
    public abstract void Shot();

    /// <summary>Ends the volley.</summary>
    public virtual void FinishedShot()
    {
        if (mSEffectLoop)
            mSEffect?.Stop();
        (m_shooting, Overdue) = (false, 0);
    }

    /// <summary>The owner shoots so many times as fast as the table says; many patterns shorten their pauses.</summary>
    public virtual void UpdateShotSpeed(float factor) { }

    /// <summary>Called when the weapon goes back to its pool.</summary>
    public virtual void ReSetShot()
    {
        ownerView = null;
        HasEnemyDeathAttack = false;
        if (mSEffect.IsAlive())
            mSEffect.Release();
        mSEffect = null;
    }

    /// <summary>Called when the weapon goes for good.</summary>
    public virtual void OnClear()
    {
        ReSetShot();
        control = null;
    }

    /// <summary>A bullet of the pattern at a place in the world; none without a template.</summary>
    protected VlyBullet? GetBullet(Vector3 position)
    {
        if (!m_bulletPrefab.IsAlive())
        {
            VlyDebugLog.LogWarning(Name + " Cannot generate a bullet because BulletPrefab is not set.", this);
            return null;
        }

        if (shotCtrl is not { } weapon || weapon.m_RuningBulletList.Count >= MostBullets)
            return null;
        var bullet = NewObjectPoolMgr.Instance.BulletPool.GetBullet(m_bulletPrefab, position);
        if (bullet is null)
            return null;
        weapon.m_RuningBulletList.Add(bullet);
        bullet.m_parentBaseShot = this;
        if (m_BulletInfo is not null)
            bullet.bulletInfo.CloneValue(m_BulletInfo);
        return bullet;
    }

    /// <summary>Lets a bullet fly with the settings of the pattern.</summary>
    protected void ShotBullet(
        VlyBullet? bullet, float speed, float angle, bool homing = false, Transform? homingTarget = null, float homingAngleSpeed = 0,
        bool sinWave = false, float sinWaveSpeed = 0, float sinWaveRangeSize = 0, bool sinWaveInverse = false)
    {
        if (bullet is null || control is null)
            return;
        if (mbulletOffset != Vector3.Zero)
            bullet.Transform.Position += Vector3.Transform(mbulletOffset, Rotations.AboutZ(angle));
        bullet.Shot(
            this, speed, angle, m_accelerationSpeed, m_accelerationTurn,
            homing, homingTarget, homingAngleSpeed,
            sinWave, sinWaveSpeed, sinWaveRangeSize, sinWaveInverse,
            m_usePauseAndResume, m_pauseTime, m_resumeTime,
            m_useAutoRelease, m_autoReleaseTime,
            control.m_axisMove, control.m_inheritAngle,
            m_useMaxSpeed, m_maxSpeed, m_useMinSpeed, m_minSpeed, mbulletOffset);
        if (Overdue > 0)
            bullet.UpdateBulletMove(Overdue);
    }

    /// <summary>To be called when a volley begins.</summary>
    protected virtual void BeginShotEffect()
    {
        if (mSEffectLoop)
            mSEffect?.Play();
    }

    /// <summary>To be called after each line of a volley.</summary>
    protected virtual void FiredShot()
    {
        if (!mSEffectLoop)
            mSEffect?.Play();
        if (GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.GameFinish))
            AutoSound.PlaySound(soundID);
    }

    /// <summary>Where the pattern looks to, in degrees.</summary>
    protected virtual float GetShotAngleZ()
    {
        var facing = Transform.Parent;
        if (followParentAngel != 1 && !HasEnemyDeathAttack)
        {
            ownerView ??= m_BulletInfo?.GetRunTimeShip()?.GetShipView();
            if (ownerView.IsAlive())
                facing = ownerView.Transform;
        }

        return (facing?.EulerAngles.Z ?? 0) - PreSetAngle;
    }

    protected override void OnCreated() => OwnBullet = m_bulletPrefab;

    protected override void OnDisabled() => m_shooting = false;
}
