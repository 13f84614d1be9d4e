namespace Proj_pavik;

/// <summary>Bullets that form a picture below the weapon. The picture is not turned, whatever its direction of flight.</summary>
public class VlyPaintShot : BulletPictureShot
{
    private const float RowSpacing = 2;

    /// <summary>The distance between two columns.</summary>
    public float m_wayDistance = 0.5f;

    protected override string? MissingSettingNames => m_bulletSpeed <= 0 || base.MissingSettingNames is not null ? "BulletSpeed or PaintDataText" : null;

    protected override float BulletHeading
    {
        get
        {
            var columns = m_paintData!.ColumnCount;
            return m_paintCenterAngle - m_betweenAngle * (columns % 2 == 0 ? (columns + 1) * 0.5f : columns / 2);
        }
    }

    protected override Vector3 GetBulletPosition(int row, int column)
        => Transform.Position + new Vector3(m_wayDistance * (2 * column + 1 - m_paintData!.ColumnCount) * 0.5f, -RowSpacing * row, 0);
}
