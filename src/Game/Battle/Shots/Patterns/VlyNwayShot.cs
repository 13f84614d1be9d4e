/*
 * Fires one fan per ShootLine call, with the same start position and middle angle for all its
 * bullets.
 */
namespace Proj_pavik;

/// <summary>Fans of bullets, one after another.</summary>
public class VlyNwayShot : VlyVolleyShot
{
    /// <summary>How many bullets a fan has.</summary>
    public int m_wayNum = 5;

    public float m_betweenAngle = 10;
    public float m_betweenDelay = 0.1f;

    /// <summary>
    /// A FireRateFactor of 2 cuts the default pause from 0.1 to 0.05 seconds.
    /// </summary>
    protected override float LinePauseSeconds => m_betweenDelay / FireRateFactor;

    protected override string? MissingSettingNames => m_bulletNum < 1 || m_bulletSpeed <= 0 || m_wayNum < 1 ? "BulletNum or BulletSpeed or WayNum" : null;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        var middle = GetShotAngleZ();
        // When ShootBullet returns false, the rest of the fan is dropped.
        for (var i = 0; i < m_wayNum; i++)
            if (!ShootBullet(from, m_bulletSpeed, GetFanAngle(i, m_wayNum, middle, m_betweenAngle)))
                return;
    }
}
