namespace Proj_pavik;

/// <summary>Fans of bullets that leave at the same time, each slower than the one before.</summary>
public class VlySpreadNwayShot : VlyVolleyShot
{
    /// <summary>How many bullets a fan has.</summary>
    public int m_wayNum = 8;

    public float m_betweenAngle = 10;

    /// <summary>How much slower each fan is than the one before.</summary>
    public float m_diffSpeed = 0.5f;

    protected override float LinePauseSeconds => 0;

    protected override bool IsVolleyOver => true;

    protected override string? MissingSettingNames => m_bulletNum < 1 || m_bulletSpeed <= 0 || m_wayNum < 1 ? "BulletNum or BulletSpeed or WayNum" : null;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        var middle = GetShotAngleZ();
        var speed = m_bulletSpeed;
        for (var i = 0; i < m_bulletNum; i++)
        {
            if (i > 0 && i % m_wayNum == 0)
                speed = GetNextLineSpeed(speed, m_diffSpeed);
            if (!ShootBullet(from, speed, GetFanAngle(i % m_wayNum, m_wayNum, middle, m_betweenAngle)))
                return;
        }
    }
}
