namespace Proj_pavik;

/// <summary>Several spirals of bullets at the same time.</summary>
public sealed class VlySpiralMultiShot : VlyVolleyShot
{
    public int m_spiralWayNum = 4;
    public float m_startAngle = 180;

    /// <summary>The angle from one bullet of a spiral to the next.</summary>
    public float m_shiftAngle = 5;

    public float m_betweenDelay = 0.2f;

    protected override float LinePauseSeconds => m_betweenDelay;

    protected override string? MissingSettingNames
        => m_bulletNum < 1 || m_bulletSpeed <= 0 || m_spiralWayNum < 1 ? "BulletNum or BulletSpeed or SpiralWayNum" : null;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        var first = m_startAngle + m_shiftAngle * (m_nowIndex / m_spiralWayNum);
        for (var i = 0; i < m_spiralWayNum; i++)
            if (!ShootBullet(from, m_bulletSpeed, 360f / m_spiralWayNum * i + first))
                return;
    }
}
