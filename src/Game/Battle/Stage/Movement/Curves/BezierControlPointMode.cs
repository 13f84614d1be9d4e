namespace Proj_pavik;

/// <summary>How the two handles of a joint go together while a curve is drawn.</summary>
public enum BezierControlPointMode
{
    Free = 0,
    Aligned = 1,
    Mirrored = 2,
}
