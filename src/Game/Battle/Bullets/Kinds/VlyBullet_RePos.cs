namespace Proj_pavik;

/// <summary>A bullet that stops, turns to a target and flies at it.</summary>
public class VlyBullet_RePos : VlyBullet
{
    /// <summary>How fast the bullet turns while it stands still, in degrees a second. With 0, it turns at once when it flies on.</summary>
    public float RotSpeed;

    /// <summary>Whether the bullet aims at the player's ship. Otherwise, it aims at a random enemy.</summary>
    public bool AimPlayer = true;

    private Transform? target;
    private float relaunchSpeed;
    private bool hasSearchedTarget;
    private bool hasRelaunched;

    protected override void OnShot()
    {
        base.OnShot();
        m_pauseAndResume = true;
        relaunchSpeed = bulletInfo.GetParam(0);
        hasSearchedTarget = false;
        hasRelaunched = false;
    }

    protected override void UpdateMove(float elapsed)
    {
        Accelerate(elapsed);
        if (!hasSearchedTarget)
            target = AimPlayer ? StageDataManager.PlayerTrans : Stage_EnemyControl.GetRandomAliveEnemyship()?.Transform;
        hasSearchedTarget = true;
        if (!hasRelaunched && m_selfTimeCount > m_resumeTime && m_pauseTime > 0 && target is not null)
        {
            // If the target is gone by now, the bullet flies on in its present direction.
            var angle = VlyUtil.IsTargetable(target) ? GetTurnAngleTo(target.Position) : 0;
            if (m_selfTimeCount <= m_pauseTime + m_resumeTime)
            {
                m_speed = 0;
                var most = MathF.Max(RotSpeed, 0) * elapsed;
                SetHeading(Heading + Math.Clamp(angle, -most, most));
                ApplyToTransform();
                return;
            }

            hasRelaunched = true;
            m_speed = relaunchSpeed;
            SetHeading(Heading + angle);
        }

        Position += Direction * (m_speed * elapsed);
        ApplyToTransform();
    }
}
