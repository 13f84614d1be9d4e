namespace Proj_pavik;

/// <summary>Streams of missiles, side by side. The missiles find their targets by themselves.</summary>
public sealed class VlyMissileShot : VlyVolleyShot
{
    public float m_betweenDelay = 0.1f;

    /// <summary>The distance between two streams.</summary>
    public float m_wayDistance = 0.5f;

    public int m_wayNum = 1;

    protected override float LinePauseSeconds => m_betweenDelay / FireRateFactor;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        for (var i = 0; i < m_wayNum; i++)
        {
            var aside = new Vector3(m_wayDistance * (2 * i + 1 - m_wayNum) * 0.5f, 0, 0);
            ShotBullet(GetBullet(from + aside), m_bulletSpeed, GetShotAngleZ(), homing: true);
            if (!SkipBullet())
                return;
        }
    }
}
