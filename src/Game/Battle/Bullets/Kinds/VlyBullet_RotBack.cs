namespace Proj_pavik;

/// <summary>Turns to a fixed angle, then flies on. Its own time runs twice as fast.</summary>
public sealed class VlyBullet_RotBack : VlyBullet
{
    private float turnRate;
    private float goal;
    private bool hasTurned;

    protected override void OnShot()
    {
        base.OnShot();
        // The resume time tells how long it turns.
        m_pauseAndResume = false;
        turnRate = bulletInfo.GetParam(0);
        goal = bulletInfo.GetParam(1);
        hasTurned = false;
    }

    protected override void UpdateMove(float elapsed)
    {
        m_selfTimeCount += elapsed;
        if (m_selfTimeCount < m_resumeTime)
        {
            var way = VlyUtil.GetNormalizedAngle(goal - Heading);
            Turn(Heading + (way > 180 ? way - 360 : way) * Math.Clamp(turnRate * elapsed, 0, 1));
            Position += Direction * (m_speed * elapsed);
        }
        else
        {
            if (!hasTurned)
                Turn(goal);
            hasTurned = true;
            Advance(elapsed);
        }

        Settle();
    }
}
