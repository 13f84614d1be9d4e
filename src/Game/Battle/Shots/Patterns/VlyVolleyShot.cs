namespace Proj_pavik;

/// <summary>The base of patterns that fire volleys: line by line, with a pause after each. The bullets of a line leave at the same time.</summary>
/// <remarks>A volley that has begun goes on to its end, even if ships may no longer shoot. Only an enemy that leaves the field stops at once.</remarks>
public abstract class VlyVolleyShot : VlyBaseShot
{
    // Pauses are divided by the fire rate. With a rate of 0, a volley would never go on.
    private const float MinFireRateFactor = 0.01f;

    // The last line of a volley must be due at least so many seconds before the next volley; a smaller difference may only be a rounding error.
    private const float MinVolleyGapSeconds = 0.001f;

    public bool m_aiming;

    /// <summary>Whether the pattern looks for a target by <see cref="m_targetTagName"/>, again with each volley.</summary>
    public bool m_setTargetFromTag = true;

    /// <summary>The tag of the ships at which the pattern aims.</summary>
    public string m_targetTagName = GlobalConst.PlayerTag;

    public bool m_randomSelectTagTarget;
    public bool m_nearestSelectTagTarget;

    /// <summary>The present target. The template sets it if the pattern does not look for targets by their tag.</summary>
    public Transform? m_targetTransform;

    private float aimAngle;

    // Seconds until the next line is due; below 0, the line is overdue.
    private float secondsToNextLine;
    private bool isNewVolley;

    // How many seconds ago the next volley became due, if that was in this frame and the present volley had not ended yet. Otherwise null.
    private float? nextVolleyOverdueSeconds;

    /// <summary>How many bullets of the volley have been fired.</summary>
    protected int m_nowIndex { get; private set; }

    /// <summary>How far the volley has come. If a line does not raise this number, the volley ends.</summary>
    protected virtual int FiredBulletOrRowCount => m_nowIndex;

    /// <summary>By which factor the ship shoots faster than the table says.</summary>
    protected float FireRateFactor { get; private set; } = 1;

    /// <summary>The pause after each line, in seconds; after 0, the next line follows at once.</summary>
    protected abstract float LinePauseSeconds { get; }

    /// <summary>The names of the settings that the pattern needs, if one of them is missing; null if all are there.</summary>
    /// <remarks>An empty text means that a setting is missing, but that the log should not say so.</remarks>
    protected virtual string? MissingSettingNames => m_bulletNum < 1 || m_bulletSpeed <= 0 ? "BulletNum or BulletSpeed" : null;

    /// <summary>Whether all bullets of the volley have been fired.</summary>
    protected virtual bool IsVolleyOver => m_nowIndex >= m_bulletNum;

    /// <summary>Whether the pattern aims again in every frame, and not only when a volley begins.</summary>
    protected virtual bool AimsEveryFrame => false;

    protected static VlyTimer Clock => StageSingleControl.Instance.VlyTimer;

    /// <summary>When the line was due, in frames of the clock.</summary>
    protected float DueFrame => Clock.totalFrameCount - OverdueSeconds / VlyTimer.ONE_FRAME_TIME;

    public sealed override void Shot()
    {
        if (m_aiming)
            Aim();
        if (MissingSettingNames is { } missing)
        {
            if (missing.Length > 0)
                VlyDebugLog.LogWarning($"{Name} Cannot shot because {missing} is not set.", this);
            return;
        }

        // At a low frame rate, the present volley may still end in the frame in which the next one is due; OnFrame then begins the next one.
        nextVolleyOverdueSeconds = m_shooting ? OverdueSeconds : null;
        if (m_shooting)
            return;
        BeginShotEffect();
        m_shooting = true;
        m_nowIndex = 0;
        secondsToNextLine = -OverdueSeconds;
        isNewVolley = true;
        OnVolleyBegin();
    }

    public override void FinishedShot()
    {
        if (m_setTargetFromTag)
            m_targetTransform = null;
        base.FinishedShot();
    }

    public override void ReSetShot()
    {
        // The weapon goes back to its pool. Its next owner may be on the same side as this target, and must not aim at it.
        if (m_setTargetFromTag)
            m_targetTransform = null;
        base.ReSetShot();
    }

    public override void UpdateShotSpeed(float factor) => FireRateFactor = MathF.Max(factor, MinFireRateFactor);

    /// <summary>Sets at what the pattern aims. In the table, 1 is the player's ship, a higher number enemies, and a lower number no target.</summary>
    /// <param name="nearest">1 to aim at the nearest ship.</param>
    public void ConfigureTargeting(float whom, float nearest)
    {
        m_aiming = whom > 0;
        m_targetTagName = whom == 1 ? GlobalConst.PlayerTag : GlobalConst.EnemyTag;
        m_nearestSelectTagTarget = nearest == 1;
    }

    /// <summary>Called when a volley begins.</summary>
    protected virtual void OnVolleyBegin() { }

    /// <summary>Fires the bullets of one line.</summary>
    protected abstract void ShootLine();

    /// <summary>Called with the direction of the target. Patterns with a direction of their own override this method, to turn it to the target.</summary>
    protected virtual void OnAimed(float angle) { }

    /// <summary>Fires one bullet, and returns whether the volley has another one.</summary>
    protected bool ShootBullet(
        Vector3 from, float speed, float angle, bool homing = false, Transform? homingTarget = null, float homingAngleSpeed = 0,
        bool sinWave = false, float sinWaveSpeed = 0, float sinWaveRangeSize = 0, bool sinWaveInverse = false)
    {
        if (GetBullet(from) is not { } bullet)
            return false;
        ShotBullet(bullet, speed, angle, homing, homingTarget, homingAngleSpeed, sinWave, sinWaveSpeed, sinWaveRangeSize, sinWaveInverse);
        m_nowIndex++;
        return m_nowIndex < m_bulletNum;
    }

    /// <summary>Leaves one place in the line empty, and returns whether the volley has another bullet.</summary>
    protected bool SkipBullet()
    {
        m_nowIndex++;
        return m_nowIndex < m_bulletNum;
    }

    /// <summary>Returns the angle of a bullet in a fan. The first bullet flies in the middle.</summary>
    protected static float GetFanAngle(int index, int ways, float middle, float between)
        => VlyUtil.GetShiftedAngle(index, ways % 2 == 0 ? middle - between * 0.5f : middle, between);

    /// <summary>Returns the speed of the next line, which is lower by the difference. If the result would not be above 0, the speed stays the same.</summary>
    protected static float GetNextLineSpeed(float speed, float difference) => speed > difference ? speed - difference : speed;

    /// <summary>Returns the target of this volley, or null if there is none.</summary>
    protected Transform? FindTarget()
    {
        if (m_setTargetFromTag && !VlyUtil.IsTargetable(m_targetTransform))
            m_targetTransform = VlyUtil.GetTransformFromTagName(m_targetTagName, m_randomSelectTagTarget, m_nearestSelectTagTarget, Transform);
        return VlyUtil.IsTargetable(m_targetTransform) ? m_targetTransform : null;
    }

    protected override float GetShotAngleZ() => m_aiming && VlyUtil.IsTargetable(m_targetTransform) ? aimAngle : base.GetShotAngleZ();

    protected override void OnFrame()
    {
        if (!m_shooting)
            return;
        if (shotCtrl is { MustHoldFire: true })
        {
            FinishedShot();
            return;
        }

        if (m_aiming && AimsEveryFrame)
            Aim();
        if (!isNewVolley)
            secondsToNextLine -= Clock.deltaTime;
        isNewVolley = false;
        while (m_shooting && secondsToNextLine <= 0)
            ShootNextLine();
        // Begins the volley that waits, but only if the last line of the present volley was due before it.
        if (!m_shooting && nextVolleyOverdueSeconds is { } overdue && -secondsToNextLine > overdue + MinVolleyGapSeconds)
        {
            OverdueSeconds = overdue;
            Shot();
            OnFrame();
        }

        nextVolleyOverdueSeconds = null;
    }

    private void ShootNextLine()
    {
        OverdueSeconds = -secondsToNextLine;
        var before = FiredBulletOrRowCount;
        ShootLine();
        var hasShot = FiredBulletOrRowCount > before;
        if (hasShot)
            FiredShot();
        // If this line had no bullets, the volley must end now; otherwise, it would never end.
        if (IsVolleyOver || !hasShot)
            FinishedShot();
        else
            secondsToNextLine += MathF.Max(LinePauseSeconds, 0);
    }

    private void Aim()
    {
        if (FindTarget() is not { } found)
            return;
        aimAngle = VlyUtil.GetAngle(Transform.Position, found.Position, shotCtrl?.m_axisMove ?? VlyUtil.AXIS.X_AND_Y);
        OnAimed(aimAngle);
    }
}
