namespace Proj_pavik;

/// <summary>A painted picture that is turned as a whole to where it flies.</summary>
public class VlyPaintNoScaleShot : PaintedShot
{
    private const int AtFixedPlace = 1;
    private const int AtPlayer = 2;

    /// <summary>Between two columns.</summary>
    public float XOffset = 0.5f;

    /// <summary>Between two rows.</summary>
    public float YOffset = 0.5f;

    /// <summary>Where it begins: 1 in the middle of the field, 2 at the player's ship, others at the weapon.</summary>
    public int CenterType;

    protected override float HeadingOfBullets => m_paintCenterAngle;

    // Both keep a little distance, so that the picture stands around them.
    private Vector3 Anchor => CenterType switch
    {
        AtFixedPlace => CenterOffset,
        AtPlayer => StageDataManager.GetPlayerPos() + CenterOffset,
        _ => Transform.Position,
    };

    private Vector3 CenterOffset => new(XOffset * 0.5f, YOffset * m_paintData!.Rows * 0.5f, 0);

    public void SetPaintCenterAngle(float angle) => m_paintCenterAngle = angle;

    protected override Vector3 PlaceOf(int row, int column)
        => Anchor + Vector3.Transform(new Vector3(XOffset * (2 * column - m_paintData!.Columns + 1) * 0.5f, YOffset * row, 0), Rotations.AboutZ(m_paintCenterAngle));
}
