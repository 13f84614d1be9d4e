namespace Proj_pavik;

/// <summary>Rings of bullets, each with a gap through which a ship can fly.</summary>
public class VlyHoleCircleShot : VlyVolleyShot
{
    public float m_holeCenterAngle = 180;
    public float m_holeSize = 20;

    /// <summary>How many rings share the bullets of a volley.</summary>
    public int CircleNum = 1;

    /// <summary>Seconds between two rings.</summary>
    public float m_delay = 0.1f;

    private int firedRingCount;

    protected override float LinePauseSeconds => m_delay;

    protected override bool IsVolleyOver => firedRingCount >= CircleNum;

    protected override void OnVolleyBegin() => firedRingCount = 0;

    protected override void ShootLine()
    {
        firedRingCount++;
        m_holeCenterAngle = VlyUtil.GetNormalizedAngle(m_holeCenterAngle);
        var from = Transform.Position;
        var places = CircleNum == 0 ? 0 : m_bulletNum / CircleNum;
        for (var i = 0; i < places; i++)
        {
            var angle = 360f / places * i;
            if (MathF.Abs(angle - m_holeCenterAngle) > m_holeSize * 0.5f && !ShootBullet(from, m_bulletSpeed, angle))
                return;
        }
    }
}
