namespace Proj_pavik;

/// <summary>Bullets that form a picture. The whole picture is turned in the direction in which it flies.</summary>
public class VlyPaintNoScaleShot : BulletPictureShot
{
    private const int FixedCenterType = 1;
    private const int PlayerCenterType = 2;

    /// <summary>The distance between two columns.</summary>
    public float XOffset = 0.5f;

    /// <summary>The distance between two rows.</summary>
    public float YOffset = 0.5f;

    /// <summary>Where the picture begins: 1 is the middle of the field, 2 the player's ship, and any other number the weapon.</summary>
    public int CenterType;

    protected override float BulletHeading => m_paintCenterAngle;

    // In the middle of the field and at the player's ship, the picture is moved up by half its height, so that a picture that flies downwards is centred there.
    private Vector3 PictureAnchor => CenterType switch
    {
        FixedCenterType => CenterOffset,
        PlayerCenterType => StageDataManager.GetPlayerPos() + CenterOffset,
        _ => Transform.Position,
    };

    private Vector3 CenterOffset => new(XOffset * 0.5f, YOffset * m_paintData!.RowCount * 0.5f, 0);

    public void SetPaintCenterAngle(float angle) => m_paintCenterAngle = angle;

    protected override Vector3 GetBulletPosition(int row, int column)
    {
        var place = new Vector3(XOffset * (2 * column - m_paintData!.ColumnCount + 1) * 0.5f, YOffset * row, 0);
        return PictureAnchor + Vector3.Transform(place, Rotations.AboutZ(m_paintCenterAngle));
    }
}
