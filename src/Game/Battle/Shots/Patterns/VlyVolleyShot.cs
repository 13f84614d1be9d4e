namespace Proj_pavik;

/// <summary>The base of the patterns whose volleys leave line by line, with a pause after each. Some of them aim.</summary>
/// <remarks>A volley that has begun runs to its end, whatever the battle does, unless an enemy leaves the field with it.</remarks>
public abstract class VlyVolleyShot : VlyBaseShot
{
    // Slower ships would wait for ever.
    private const float LeastSpeed = 0.01f;

    // Seconds between two volleys; what is less may be rounding.
    private const float LeastRest = 0.001f;

    /// <summary>Aims at all.</summary>
    public bool m_aiming;

    /// <summary>Looks for a new target with each volley.</summary>
    public bool m_setTargetFromTag = true;

    /// <summary>The side that it aims at.</summary>
    public string m_targetTagName = GlobalConst.PlayerTag;

    public bool m_randomSelectTagTarget;
    public bool m_nearestSelectTagTarget;

    /// <summary>Whom it aims at now; the template names it where no tag does.</summary>
    public Transform? m_targetTransform;

    private float aimAngle;

    // Until the next line is due; below 0 it was.
    private float pause;
    private bool isNew;

    // Seconds since the next volley was due, if that was in this frame while one was under way.
    private float? waiting;

    /// <summary>Bullets of the volley that have left.</summary>
    protected int m_nowIndex { get; private set; }

    /// <summary>Grows with each line, or the volley ends.</summary>
    protected virtual int Progress => m_nowIndex;

    /// <summary>How many times as fast as the table says the ship shoots.</summary>
    protected float ShotSpeed { get; private set; } = 1;

    /// <summary>Seconds after each line; none lets the next one leave at once.</summary>
    protected abstract float Pause { get; }

    /// <summary>The settings without which there is no volley, if one of them is missing; an empty text says nothing about it.</summary>
    protected virtual string? Missing => m_bulletNum < 1 || m_bulletSpeed <= 0 ? "BulletNum or BulletSpeed" : null;

    /// <summary>Whether the volley has left.</summary>
    protected virtual bool IsOver => m_nowIndex >= m_bulletNum;

    /// <summary>Aims anew all the time, and not only when a volley begins.</summary>
    protected virtual bool FollowsTarget => false;

    protected static VlyTimer Clock => StageSingleControl.Instance.VlyTimer;

    /// <summary>When the line was due, in frames of the clock.</summary>
    protected float DueFrame => Clock.totalFrameCount - Overdue / VlyTimer.ONE_FRAME_TIME;

    public sealed override void Shot()
    {
        if (m_aiming)
            Aim();
        if (Missing is { } missing)
        {
            if (missing.Length > 0)
                VlyDebugLog.LogWarning($"{Name} Cannot shot because {missing} is not set.", this);
            return;
        }

        // With few frames a second, one ends in the same frame in which the next one begins.
        waiting = m_shooting ? Overdue : null;
        if (m_shooting)
            return;
        BeginShotEffect();
        m_shooting = true;
        (m_nowIndex, pause, isNew) = (0, -Overdue, true);
        Begin();
    }

    public override void FinishedShot()
    {
        if (m_setTargetFromTag)
            m_targetTransform = null;
        base.FinishedShot();
    }

    public override void ReSetShot()
    {
        // Its next owner may be on the side of the target.
        if (m_setTargetFromTag)
            m_targetTransform = null;
        base.ReSetShot();
    }

    public override void UpdateShotSpeed(float factor) => ShotSpeed = MathF.Max(factor, LeastSpeed);

    /// <summary>Whom the table wants it to aim at: 1 is the player's ship, more are enemies, less is nobody.</summary>
    /// <param name="nearest">1 for the nearest one.</param>
    public void SetTarget(float whom, float nearest)
    {
        m_aiming = whom > 0;
        m_targetTagName = whom == 1 ? GlobalConst.PlayerTag : GlobalConst.EnemyTag;
        m_nearestSelectTagTarget = nearest == 1;
    }

    /// <summary>Called when a volley begins.</summary>
    protected virtual void Begin() { }

    /// <summary>Lets the bullets of one line fly.</summary>
    protected abstract void ShootLine();

    /// <summary>The direction of the target, for patterns that keep their middle there.</summary>
    protected virtual void AimAt(float angle) { }

    /// <summary>Lets one bullet fly, and tells whether the volley has another one.</summary>
    protected bool Shoot(
        Vector3 from, float speed, float angle, bool homing = false, Transform? homingTarget = null, float homingAngleSpeed = 0,
        bool sinWave = false, float sinWaveSpeed = 0, float sinWaveRangeSize = 0, bool sinWaveInverse = false)
    {
        if (GetBullet(from) is not { } bullet)
            return false;
        ShotBullet(bullet, speed, angle, homing, homingTarget, homingAngleSpeed, sinWave, sinWaveSpeed, sinWaveRangeSize, sinWaveInverse);
        m_nowIndex++;
        return m_nowIndex < m_bulletNum;
    }

    /// <summary>Lets a place in the line stay empty, and tells whether the volley has another one.</summary>
    protected bool Skip() => ++m_nowIndex < m_bulletNum;

    /// <summary>The angle of a bullet in a fan, whose middle leaves first.</summary>
    protected static float FanAngle(int index, int ways, float middle, float between)
        => VlyUtil.GetShiftedAngle(index, ways % 2 == 0 ? middle - between * 0.5f : middle, between);

    /// <summary>The next line's speed: slower, but never so slow that it stands.</summary>
    protected static float SlowDown(float speed, float difference) => speed > difference ? speed - difference : speed;

    /// <summary>The target of this volley; none when nobody is there.</summary>
    protected Transform? FindTarget()
    {
        if (m_setTargetFromTag && !VlyUtil.IsInPlay(m_targetTransform))
            m_targetTransform = VlyUtil.GetTransformFromTagName(m_targetTagName, m_randomSelectTagTarget, m_nearestSelectTagTarget, Transform);
        return VlyUtil.IsInPlay(m_targetTransform) ? m_targetTransform : null;
    }

    protected override float GetShotAngleZ() => m_aiming && VlyUtil.IsInPlay(m_targetTransform) ? aimAngle : base.GetShotAngleZ();

    protected override void OnFrame()
    {
        if (!m_shooting)
            return;
        if (shotCtrl is { HoldsFire: true })
        {
            FinishedShot();
            return;
        }

        if (m_aiming && FollowsTarget)
            Aim();
        if (!isNew)
            pause -= Clock.deltaTime;
        isNew = false;
        while (m_shooting && pause <= 0)
            ShootNext();
        // One that would still have been under way has none after it.
        if (!m_shooting && waiting is { } overdue && -pause > overdue + LeastRest)
        {
            Overdue = overdue;
            Shot();
            OnFrame();
        }

        waiting = null;
    }

    private void ShootNext()
    {
        Overdue = -pause;
        var before = Progress;
        ShootLine();
        var hasShot = Progress > before;
        if (hasShot)
            FiredShot();
        // Without bullets no volley would ever end.
        if (IsOver || !hasShot)
            FinishedShot();
        else
            pause += MathF.Max(Pause, 0);
    }

    private void Aim()
    {
        if (FindTarget() is not { } found)
            return;
        aimAngle = VlyUtil.GetAngle(Transform.Position, found.Position, shotCtrl?.m_axisMove ?? VlyUtil.AXIS.X_AND_Y);
        AimAt(aimAngle);
    }
}
