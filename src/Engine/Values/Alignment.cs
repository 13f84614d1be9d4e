namespace Pavik.Engine;

/// <summary>Where something stands if it has more room than it needs. The number divided by 3 is the row, and the remainder the column.</summary>
public enum Alignment
{
    UpperLeft = 0,
    UpperCenter = 1,
    UpperRight = 2,
    MiddleLeft = 3,
    MiddleCenter = 4,
    MiddleRight = 5,
    LowerLeft = 6,
    LowerCenter = 7,
    LowerRight = 8,
}
