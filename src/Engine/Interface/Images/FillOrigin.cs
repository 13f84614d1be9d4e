namespace Pavik.Engine;

/// <summary>Where a filled image begins; corners are for quarter turns.</summary>
public enum FillOrigin
{
    Left,
    Bottom,
    Right,
    Top,
    LowerLeft,
    LowerRight,
    UpperRight,
    UpperLeft,
}
