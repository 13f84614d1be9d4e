namespace Proj_pavik;

/// <summary>How the two handles of a joint influence each other while somebody edits a spline.</summary>
public enum BezierControlPointMode
{
    Free = 0,
    Aligned = 1,
    Mirrored = 2,
}
