namespace Proj_pavik;

/// <summary>The base of weapons that hit with a beam instead of bullets. Each shot is a list of sweeps, and each sweep is announced before it fires.</summary>
public abstract class LaserShot : VlyBaseShot
{
    /// <summary>The length of the beam when nothing stops it.</summary>
    public float MaxLength = 220;

    /// <summary>The effect that is shown until the laser fires.</summary>
    public SceneObject? PrepareEffect;

    /// <summary>The sound that plays while the laser fires.</summary>
    public AutoSound? laserSound;

    private LaserData[] sweeps = [];
    private Phase phase;
    private int dataIndex;
    private float damageInterval;
    private float finalDamageInterval;
    private float damageTimer;
    private bool isWarningVisible;
    private bool isBeamVisible;

    private enum Phase
    {
        Idle,
        Waiting,
        Charging,
        Firing,
    }

    /// <summary>Whether the beam is on.</summary>
    public virtual bool Play => phase == Phase.Firing;

    /// <summary>The angle of the beam, in degrees.</summary>
    public float Angle { get; private set; }

    internal override string? ConfigurationError => null;

    protected int hitLayerMask { get; private set; } = GlobalConst.EnemyLayerLayerMask;

    /// <summary>The layers of things that stop the beam before it reaches a ship.</summary>
    protected int blockLayerMask { get; private set; }

    /// <summary>Seconds until the beam has its whole length.</summary>
    protected float growTime { get; set; }

    /// <summary>The present length of the beam, as a share of its full length. Obstacles and ships that stop the beam make it shorter.</summary>
    protected float lengthRate { get; set; }

    protected bool IsIdle => phase == Phase.Idle;

    /// <summary>Seconds since the shot, or since the end of the last sweep.</summary>
    protected float playTime { get; private set; }

    protected LaserData CurrentSweep => dataIndex < sweeps.Length ? sweeps[dataIndex] : default;

    protected virtual bool IsCharging => phase == Phase.Charging && playTime < CurrentSweep.StartTime;

    /// <summary>Whether the laser may fire at this point of the battle.</summary>
    protected virtual bool MayFire => shotCtrl?.CanShoot() == true;

    /// <param name="mask">The layers of the ships that the laser hits.</param>
    /// <param name="param">The first parameter is the seconds between two hits. What the other parameters mean depends on the kind of laser.</param>
    public virtual void InitLaser(int mask, float[] param)
    {
        Reset();
        hitLayerMask = mask;
        blockLayerMask = 1 << (mask == GlobalConst.PlayerLayerMask ? GlobalConst.EnemybulletNotClearLayer : GlobalConst.ClearPlayerBullet);
        finalDamageInterval = damageInterval = param[0];
        if (laserSound is not null)
            laserSound.audioEnum = (AudioDefine)soundID;
    }

    public override void Shot()
    {
        if (sweeps.Length == 0)
            return;
        dataIndex = 0;
        playTime = 0;
        phase = Phase.Waiting;
    }

    public override void UpdateShotSpeed(float factor) => finalDamageInterval = damageInterval / factor;

    public override void FinishedShot()
    {
        Reset();
        base.FinishedShot();
    }

    public override void ReSetShot()
    {
        Reset();
        base.ReSetShot();
    }

    protected void SetSweeps(LaserData[] newSweeps) => sweeps = newSweeps;

    /// <summary>Called every frame while the beam is on, after everything has moved.</summary>
    protected abstract void UpdateBeam();

    /// <summary>Shows or hides the sign that the laser is about to fire.</summary>
    protected virtual void SetWarningVisible(bool isOn)
    {
        PrepareEffect?.SetActive(isOn);
        if (isOn)
            AutoSound.PlaySound(AudioDefine.battle_skillPrepare_2013);
    }

    /// <summary>Switches on or off everything that belongs to the beam.</summary>
    protected virtual void SetLaserActive(bool isOn)
    {
        lengthRate = 0;
        if (isOn)
            laserSound?.PlaySoundWithLoopCheck();
        else
            laserSound?.StopAudio();
    }

    /// <summary>Returns how many hits the beam deals in this frame.</summary>
    /// <param name="most">The most hits in one frame. Further hits follow in the next frames.</param>
    protected int CountDueHits(int most = 1)
    {
        if (finalDamageInterval <= 0)
            return 1;
        damageTimer += Time.Delta;
        var count = MathF.Min(MathF.Floor(damageTimer / finalDamageInterval), most);
        damageTimer -= count * finalDamageInterval;
        return (int)count;
    }

    protected override void OnFrame()
    {
        if (phase != Phase.Idle && shotCtrl is { MustHoldFire: true })
            FinishedShot();
        var mayFire = MayFire;
        if (mayFire && phase != Phase.Idle)
            Advance(Time.Delta);
        if (isWarningVisible == (mayFire && IsCharging))
            return;
        isWarningVisible = !isWarningVisible;
        SetWarningVisible(isWarningVisible);
    }

    protected override void OnLateFrame()
    {
        if (isBeamVisible != (Play && MayFire))
        {
            isBeamVisible = !isBeamVisible;
            SetLaserActive(isBeamVisible);
        }

        if (!isBeamVisible)
            return;
        lengthRate = growTime > 0 ? MathF.Min(lengthRate + Time.Delta / growTime, 1) : 1;
        UpdateBeam();
    }

    protected virtual void Reset()
    {
        phase = Phase.Idle;
        dataIndex = 0;
        playTime = 0;
        damageTimer = 0;
        isWarningVisible = false;
        SetWarningVisible(false);
        isBeamVisible = false;
        SetLaserActive(false);
    }

    private void Advance(float elapsed)
    {
        var sweep = sweeps[dataIndex];
        playTime += elapsed;
        if (phase == Phase.Waiting)
        {
            phase = Phase.Charging;
        }
        else if (playTime >= sweep.StartTime + sweep.MoveTime)
        {
            Angle = sweep.EndAngle;
            dataIndex++;
            playTime = playTime - sweep.StartTime - sweep.MoveTime;
            phase = dataIndex < sweeps.Length ? Phase.Waiting : Phase.Idle;
        }
        else if (playTime >= sweep.StartTime)
        {
            phase = Phase.Firing;
            Angle = float.Lerp(sweep.StartAngel, sweep.EndAngle, (playTime - sweep.StartTime) / sweep.MoveTime);
        }
    }
}
