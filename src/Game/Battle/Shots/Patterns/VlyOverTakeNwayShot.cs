namespace Proj_pavik;

/// <summary>Fans of bullets, one after another, each faster than the one before.</summary>
public class VlyOverTakeNwayShot : VlyVolleyShot
{
    /// <summary>How many bullets a fan has.</summary>
    public int m_wayNum = 8;

    public float m_centerAngle = 180;
    public float m_betweenAngle = 10;

    /// <summary>How much faster each fan is than the one before.</summary>
    public float m_diffSpeed = 0.5f;

    /// <summary>How much further each fan is turned than the one before, in degrees.</summary>
    public float m_shiftAngle;

    public float m_nextLineDelay = 0.1f;

    private int firedFanCount;

    protected override float LinePauseSeconds => m_nextLineDelay;

    protected override string? MissingSettingNames => m_bulletNum < 1 || m_bulletSpeed <= 0 || m_wayNum < 1 ? "BulletNum or BulletSpeed or WayNum" : null;

    protected override void OnVolleyBegin() => firedFanCount = 0;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        var speed = m_bulletSpeed + firedFanCount * m_diffSpeed;
        var middle = m_centerAngle + firedFanCount * m_shiftAngle;
        firedFanCount++;
        for (var i = 0; i < m_wayNum; i++)
            if (!ShootBullet(from, speed, GetFanAngle(i, m_wayNum, middle, m_betweenAngle)))
                return;
    }
}
