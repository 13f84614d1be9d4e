namespace Proj_pavik;

/// <summary>The base of weapons that strike with a beam instead of bullets. Each shot is a list of sweeps, which are announced before they fire.</summary>
public abstract class LaserShot : VlyBaseShot
{
    /// <summary>Of the whole beam, when nothing stops it.</summary>
    public float MaxLength = 220;

    /// <summary>Shown until it fires.</summary>
    public SceneObject? PrepareEffect;

    /// <summary>Heard as long as it fires.</summary>
    public AutoSound? laserSound;

    private LaserData[] sweeps = [];
    private Phase phase;
    private int dataIndex;
    private float damageInterval;
    private float finalDamageInterval;
    private float damageTimer;
    private bool isAnnounced;
    private bool isSeen;

    private enum Phase
    {
        Idle,
        Waiting,
        Charging,
        Firing,
    }

    /// <summary>Whether the beam is on.</summary>
    public virtual bool Play => phase == Phase.Firing;

    /// <summary>Of the beam, in degrees.</summary>
    public float Angle { get; private set; }

    internal override string? Problem => null;

    protected int hitLayerMask { get; private set; } = GlobalConst.EnemyLayerLayerMask;

    /// <summary>What stops the beam before it strikes.</summary>
    protected int blockLayerMask { get; private set; }

    /// <summary>Seconds until the beam has its whole length.</summary>
    protected float growTime { get; set; }

    /// <summary>How much of its length it has; what stops it takes the rest away.</summary>
    protected float lengthRate { get; set; }

    protected bool IsIdle => phase == Phase.Idle;

    /// <summary>Seconds since the shot, or since the end of the sweep before.</summary>
    protected float playTime { get; private set; }

    protected LaserData Sweep => dataIndex < sweeps.Length ? sweeps[dataIndex] : default;

    protected virtual bool IsCharging => phase == Phase.Charging && playTime < Sweep.StartTime;

    /// <summary>Whether the battle lets it fire.</summary>
    protected virtual bool MayFire => shotCtrl?.CanShoot() == true;

    /// <param name="mask">Whom it strikes.</param>
    /// <param name="param">The seconds between two strikes, and what the kind of laser makes of the rest.</param>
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
        if (sweeps.Length > 0)
            (dataIndex, playTime, phase) = (0, 0, Phase.Waiting);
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

    /// <summary>Shows that it is about to fire, or no more.</summary>
    protected virtual void Announce(bool isOn)
    {
        PrepareEffect?.SetActive(isOn);
        if (isOn)
            AutoSound.PlaySound(AudioDefine.battle_skillPrepare_2013);
    }

    /// <summary>Switches on or off what belongs to the beam.</summary>
    protected virtual void SetLaserActive(bool isOn)
    {
        lengthRate = 0;
        if (isOn)
            laserSound?.PlaySoundWithLoopCheck();
        else
            laserSound?.StopAudio();
    }

    /// <summary>How often the beam harms in this frame.</summary>
    /// <param name="most">What is more waits for the next frames.</param>
    protected int CountStrikes(int most = 1)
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
        if (phase != Phase.Idle && shotCtrl is { HoldsFire: true })
            FinishedShot();
        var mayFire = MayFire;
        if (mayFire && phase != Phase.Idle)
            Advance(Time.Delta);
        if (isAnnounced != (mayFire && IsCharging))
            Announce(isAnnounced = !isAnnounced);
    }

    protected override void OnLateFrame()
    {
        if (isSeen != (Play && MayFire))
            SetLaserActive(isSeen = !isSeen);
        if (!isSeen)
            return;
        lengthRate = growTime > 0 ? MathF.Min(lengthRate + Time.Delta / growTime, 1) : 1;
        UpdateBeam();
    }

    protected virtual void Reset()
    {
        (phase, dataIndex, playTime, damageTimer) = (Phase.Idle, 0, 0, 0);
        Announce(isAnnounced = false);
        SetLaserActive(isSeen = false);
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
            (dataIndex, playTime) = (dataIndex + 1, playTime - sweep.StartTime - sweep.MoveTime);
            phase = dataIndex < sweeps.Length ? Phase.Waiting : Phase.Idle;
        }
        else if (playTime >= sweep.StartTime)
        {
            phase = Phase.Firing;
            Angle = float.Lerp(sweep.StartAngel, sweep.EndAngle, (playTime - sweep.StartTime) / sweep.MoveTime);
        }
    }
}
