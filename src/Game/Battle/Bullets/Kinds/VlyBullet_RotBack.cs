namespace Proj_pavik;

/// <summary>A bullet that turns to a fixed angle, and then flies on. The seconds of its flight are counted twice as fast as those of other bullets.</summary>
public sealed class VlyBullet_RotBack : VlyBullet
{
    private float turnRate;
    private float targetAngle;
    private bool hasTurned;

    protected override void OnShot()
    {
        base.OnShot();
        // This bullet never pauses: m_resumeTime is the duration of its turn instead.
        m_pauseAndResume = false;
        turnRate = bulletInfo.GetParam(0);
        targetAngle = bulletInfo.GetParam(1);
        hasTurned = false;
    }

    protected override void UpdateMove(float elapsed)
    {
        m_selfTimeCount += elapsed;
        if (m_selfTimeCount < m_resumeTime)
        {
            var way = VlyUtil.GetNormalizedAngle(targetAngle - Heading);
            SetHeading(Heading + (way > 180 ? way - 360 : way) * Math.Clamp(turnRate * elapsed, 0, 1));
            Position += Direction * (m_speed * elapsed);
        }
        else
        {
            if (!hasTurned)
                SetHeading(targetAngle);
            hasTurned = true;
            Advance(elapsed);
        }

        ApplyToTransform();
    }
}
