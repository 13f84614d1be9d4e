namespace Proj_pavik;

/// <summary>Fans of bullets, each turned further than the one before.</summary>
public sealed class VlySpiralNwayShot : VlyVolleyShot
{
    /// <summary>How many bullets a fan has.</summary>
    public int m_wayNum = 5;

    public float m_startAngle = 180;

    /// <summary>The angle from one fan to the next.</summary>
    public float m_shiftAngle = 5;

    public float m_betweenAngle = 5;
    public float m_nextLineDelay = 0.1f;

    protected override float LinePauseSeconds => m_nextLineDelay / FireRateFactor;

    protected override string? MissingSettingNames => m_bulletNum < 1 || m_bulletSpeed <= 0 || m_wayNum < 1 ? "BulletNum or BulletSpeed or WayNum" : null;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        var middle = m_startAngle + m_shiftAngle * (m_nowIndex / m_wayNum);
        for (var i = 0; i < m_wayNum; i++)
            if (!ShootBullet(from, m_bulletSpeed, GetFanAngle(i, m_wayNum, middle, m_betweenAngle)))
                return;
    }
}
