namespace Proj_pavik;

/// <summary>Lines of bullets, side by side.</summary>
public sealed class VlyNLinearShot : VlyVolleyShot
{
    public float m_betweenDelay = 0.1f;
    public int m_wayNum = 1;

    /// <summary>The distance between two lines.</summary>
    public float m_wayDistance = 0.5f;

    protected override float LinePauseSeconds => m_betweenDelay / FireRateFactor;

    protected override string? MissingSettingNames => m_bulletNum < 1 || m_bulletSpeed <= 0 || m_wayNum < 1 ? "" : null;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        var angle = GetShotAngleZ();
        for (var i = 0; i < m_wayNum; i++)
        {
            var aside = new Vector3(m_wayDistance * (2 * i + 1 - m_wayNum) * 0.5f, 0, 0);
            // The bullets are homing but have no target, so they fly straight and ignore m_accelerationTurn.
            if (!ShootBullet(from + aside, m_bulletSpeed, angle, homing: true))
                return;
        }
    }
}
