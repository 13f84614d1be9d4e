namespace Proj_pavik;

/// <summary>Bullets one after another, each turned further than the one before, so that they form a spiral.</summary>
public sealed class VlySpiralShot : VlyVolleyShot
{
    public float m_startAngle = 180;

    /// <summary>The angle from one bullet to the next.</summary>
    public float m_shiftAngle = 5;

    public float m_betweenDelay = 0.2f;

    protected override float LinePauseSeconds => m_betweenDelay / FireRateFactor;

    protected override void ShootLine() => ShootBullet(Transform.Position, m_bulletSpeed, m_startAngle + m_shiftAngle * m_nowIndex);
}
