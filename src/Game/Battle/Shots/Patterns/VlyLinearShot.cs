namespace Proj_pavik;

/// <summary>Bullets that are fired one after another. At least one bullet is fired, even if the row asks for none.</summary>
public class VlyLinearShot : VlyVolleyShot
{
    public float m_betweenDelay = 0.1f;

    protected override float LinePauseSeconds => m_betweenDelay / FireRateFactor;

    protected override string? MissingSettingNames => null;

    protected override void ShootLine() => ShootBullet(Transform.Position, m_bulletSpeed, GetShotAngleZ());
}
