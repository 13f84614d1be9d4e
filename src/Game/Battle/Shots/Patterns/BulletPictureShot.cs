namespace Proj_pavik;

/// <summary>The base of patterns that shoot a painted picture, row by row.</summary>
public abstract class BulletPictureShot : VlyVolleyShot
{
    public TextAsset? m_paintDataText;

    /// <summary>The direction in which the picture flies, in degrees.</summary>
    public float m_paintCenterAngle = 180;

    public float m_betweenAngle = 3;
    public float m_nextLineDelay = 0.1f;

    private int currentRow;

    internal override string? ConfigurationError => base.ConfigurationError ?? (LoadPaintData() ? null : "its painted text is missing or empty");

    protected BulletPatternDrawing? m_paintData { get; private set; }

    protected override float LinePauseSeconds => m_nextLineDelay / FireRateFactor;

    protected override int FiredBulletOrRowCount => currentRow;

    protected override bool IsVolleyOver => currentRow >= m_paintData?.RowCount;

    protected override string? MissingSettingNames => LoadPaintData() ? null : "PaintDataText";

    protected abstract float BulletHeading { get; }

    protected override void OnVolleyBegin() => currentRow = 0;

    // While the rows of a picture are being fired, its direction must stay the same.
    protected override void OnAimed(float angle) => m_paintCenterAngle = m_shooting ? m_paintCenterAngle : angle;

    protected abstract Vector3 GetBulletPosition(int row, int column);

    protected override void ShootLine()
    {
        for (var column = 0; column < m_paintData!.ColumnCount; column++)
        {
            if (!m_paintData.HasBullet(currentRow, column))
                continue;
            if (GetBullet(GetBulletPosition(currentRow, column)) is not { } bullet)
                break;
            ShotBullet(bullet, m_bulletSpeed, BulletHeading);
        }

        currentRow++;
    }

    private bool LoadPaintData() => (m_paintData ??= BulletPatternDrawing.Parse(m_paintDataText)) is not null;
}
