namespace Proj_pavik;

/// <summary>Several spirals at the same time, each made of fans of bullets.</summary>
public sealed class VlySpiralMultiNwayShot : VlyVolleyShot
{
    public int m_spiralWayNum = 4;

    /// <summary>How many bullets a fan has.</summary>
    public int m_wayNum = 5;

    public float m_startAngle = 180;

    /// <summary>The angle from one fan to the next.</summary>
    public float m_shiftAngle = 5;

    public float m_betweenAngle = 5;
    public float m_nextLineDelay = 0.1f;

    /// <summary>How much slower the bullets of each line are than those of the line before.</summary>
    public float m_diffSpeed;

    private float lineSpeed;

    protected override float LinePauseSeconds => m_nextLineDelay;

    protected override string? MissingSettingNames => m_bulletNum < 1 || m_bulletSpeed <= 0 || m_wayNum < 1 || m_spiralWayNum < 1
        ? "BulletNum or BulletSpeed or WayNum or SpiralWayNum"
        : null;

    protected override void OnVolleyBegin() => lineSpeed = m_bulletSpeed;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        var betweenSpirals = (m_shiftAngle < 0 ? -360f : 360f) / m_spiralWayNum;
        for (var spiral = 0; spiral < m_spiralWayNum; spiral++)
        {
            var middle = spiral * betweenSpirals + m_startAngle + m_shiftAngle * (m_nowIndex / m_wayNum);
            for (var i = 0; i < m_wayNum; i++)
                if (!ShootBullet(from, lineSpeed, GetFanAngle(i, m_wayNum, middle, m_betweenAngle)))
                    return;
        }

        lineSpeed = GetNextLineSpeed(lineSpeed, m_diffSpeed);
    }
}
