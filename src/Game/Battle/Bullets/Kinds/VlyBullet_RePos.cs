namespace Proj_pavik;

/// <summary>Stops, turns to a target and flies at it.</summary>
public class VlyBullet_RePos : VlyBullet
{
    /// <summary>Degrees a second of the turn; 0 turns it at once when it starts again.</summary>
    public float RotSpeed;

    /// <summary>Others aim at an enemy.</summary>
    public bool AimPlayer = true;

    private Transform? target;
    private float relaunchSpeed;
    private bool hasLooked;
    private bool hasRelaunched;

    protected override void OnShot()
    {
        base.OnShot();
        m_pauseAndResume = true;
        relaunchSpeed = bulletInfo.GetParam(0);
        (hasLooked, hasRelaunched) = (false, false);
    }

    protected override void UpdateMove(float elapsed)
    {
        ChangeSpeed(elapsed);
        if (!hasLooked)
            target = AimPlayer ? StageDataManager.PlayerTrans : Stage_EnemyControl.GetRandomAliveEnemyship()?.Transform;
        hasLooked = true;
        if (!hasRelaunched && m_selfTimeCount > m_resumeTime && m_pauseTime > 0 && target is not null)
        {
            // When the target has gone meanwhile, it starts again the way it looks.
            var way = VlyUtil.IsInPlay(target) ? WayTo(target.Position) : 0;
            if (m_selfTimeCount <= m_pauseTime + m_resumeTime)
            {
                m_speed = 0;
                var most = MathF.Max(RotSpeed, 0) * elapsed;
                Turn(Heading + Math.Clamp(way, -most, most));
                Settle();
                return;
            }

            (hasRelaunched, m_speed) = (true, relaunchSpeed);
            Turn(Heading + way);
        }

        Position += Direction * (m_speed * elapsed);
        Settle();
    }
}
