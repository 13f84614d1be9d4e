namespace Proj_pavik;

/// <summary>The base of all patterns in which weapons fire bullets. It holds the settings that all bullets of a pattern share.</summary>
/// <remarks>In each frame, patterns run after the ships have moved, so that bullets start where the ship is seen.</remarks>
[FrameOrder(10)]
public abstract class VlyBaseShot : VlyBehaviour
{
    public SceneObject? m_bulletPrefab;

    /// <summary>How many bullets a volley has.</summary>
    public int m_bulletNum = 10;

    public float m_bulletSpeed = 2;

    /// <summary>By how much the speed of the bullets changes in a second.</summary>
    public float m_accelerationSpeed;

    public bool m_useMaxSpeed;
    public float m_maxSpeed;
    public bool m_useMinSpeed;
    public float m_minSpeed;

    /// <summary>How fast the bullets turn, in degrees a second.</summary>
    public float m_accelerationTurn;

    public bool m_usePauseAndResume;
    public float m_pauseTime;
    public float m_resumeTime;
    public bool m_useAutoRelease;

    /// <summary>How many seconds a bullet lives.</summary>
    public float m_autoReleaseTime = 10;

    /// <summary>How far from the weapon bullets begin. This offset turns with the direction of each bullet.</summary>
    public Vector3 mbulletOffset;

    public string mSEffectName = "";
    public bool mSEffectLoop;
    public Vector3 mSEffectOffset;
    public Vector3 mSEffectRotate;
    public Vector3 mSEffectScale = Vector3.One;

    /// <summary>How many hits each bullet has.</summary>
    public int TriggerTime = 1;

    public int soundID = 2009;

    /// <summary>If this is 1, the pattern shoots in the direction of its mount, otherwise in the direction of its ship.</summary>
    public int followParentAngel;

    /// <summary>An angle that is subtracted from the direction of the pattern, in degrees.</summary>
    public float PreSetAngle;

    // The most bullets of one weapon at the same time, so that a wrong table row cannot fill the field with bullets or freeze the game.
    internal const int MaxBullets = 2_000;

    private VlyShotCtrl? shotControl;
    private ShipView? ownerView;

    /// <summary>The ship that the weapon belongs to.</summary>
    public IRunTimeShip? runTimeShip { get; set; }

    /// <summary>What every bullet of the pattern does to the ships that it hits.</summary>
    public BulletInfo? m_BulletInfo { get; set; }

    /// <summary>The muzzle flash; null if the weapon has none.</summary>
    public EffectPoolObject? mSEffect { get; set; }

    /// <summary>Whether the weapon shoots in the direction of its mount and not of its owner, for example because the owner has died.</summary>
    public bool HasEnemyDeathAttack { get; set; }

    /// <summary>The weapon that the pattern belongs to.</summary>
    public VlyShotCtrl? shotCtrl => shotControl ??= GetComponentInParent<VlyShotCtrl>(includeInactive: true);

    /// <summary>Whether a volley is under way.</summary>
    public bool shooting => m_shooting;

    /// <summary>The bullet that the template names, even if a table row has replaced <see cref="m_bulletPrefab"/> since.</summary>
    internal SceneObject? TemplateBullet { get; private set; }

    /// <summary>Why the pattern can never shoot with its present settings; null if it can.</summary>
    internal virtual string? ConfigurationError => m_bulletPrefab.IsAlive() ? null : "it has no bullet";

    /// <summary>How many seconds ago the present line was due. Its bullets start that much further on, so that they fly at even distances.</summary>
    internal float OverdueSeconds { get; set; }

    /// <summary>Whether the pattern aims by itself.</summary>
    public virtual bool lockOnShot => false;

    protected bool m_shooting { get; set; }

    public void SetShotCtrl(VlyShotCtrl? owner) => shotControl = owner;

    /// <summary>Begins a volley, unless one is under way.</summary>
    public abstract void Shot();

    /// <summary>Ends the volley.</summary>
    public virtual void FinishedShot()
    {
        if (mSEffectLoop)
            mSEffect?.Stop();
        m_shooting = false;
        OverdueSeconds = 0;
    }

    /// <summary>Called when the fire rate of the owner has changed. Many patterns then change their pauses.</summary>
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

    /// <summary>Called when the weapon is destroyed.</summary>
    public virtual void OnClear()
    {
        ReSetShot();
        shotControl = null;
    }

    /// <summary>Takes a bullet from the pool and places it in the world; null without a template, or if the weapon has too many bullets in flight.</summary>
    protected VlyBullet? GetBullet(Vector3 position)
    {
        if (!m_bulletPrefab.IsAlive())
        {
            VlyDebugLog.LogWarning(Name + " Cannot generate a bullet because BulletPrefab is not set.", this);
            return null;
        }

        if (shotCtrl is not { } weapon || weapon.m_RuningBulletList.Count >= MaxBullets)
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

    /// <summary>Fires a bullet with the settings of the pattern.</summary>
    protected void ShotBullet(
        VlyBullet? bullet, float speed, float angle, bool homing = false, Transform? homingTarget = null, float homingAngleSpeed = 0,
        bool sinWave = false, float sinWaveSpeed = 0, float sinWaveRangeSize = 0, bool sinWaveInverse = false)
    {
        if (bullet is null || shotControl is null)
            return;
        if (mbulletOffset != Vector3.Zero)
            bullet.Transform.Position += Vector3.Transform(mbulletOffset, Rotations.AboutZ(angle));
        bullet.Shot(
            this, speed, angle, m_accelerationSpeed, m_accelerationTurn,
            homing, homingTarget, homingAngleSpeed,
            sinWave, sinWaveSpeed, sinWaveRangeSize, sinWaveInverse,
            m_usePauseAndResume, m_pauseTime, m_resumeTime,
            m_useAutoRelease, m_autoReleaseTime,
            shotControl.m_axisMove, shotControl.m_inheritAngle,
            m_useMaxSpeed, m_maxSpeed, m_useMinSpeed, m_minSpeed, mbulletOffset);
        if (OverdueSeconds > 0)
            bullet.UpdateBulletMove(OverdueSeconds);
    }

    /// <summary>Starts the muzzle flash, if it lasts for the whole volley. Patterns have to call this when a volley begins.</summary>
    protected virtual void BeginShotEffect()
    {
        if (mSEffectLoop)
            mSEffect?.Play();
    }

    /// <summary>Plays the sound and a short muzzle flash. Patterns have to call this after each line of a volley.</summary>
    protected virtual void FiredShot()
    {
        if (!mSEffectLoop)
            mSEffect?.Play();
        if (GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.GameFinish))
            AutoSound.PlaySound(soundID);
    }

    /// <summary>Returns the direction in which the pattern shoots, in degrees.</summary>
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

    protected override void OnCreated() => TemplateBullet = m_bulletPrefab;

    protected override void OnDisabled() => m_shooting = false;
}
