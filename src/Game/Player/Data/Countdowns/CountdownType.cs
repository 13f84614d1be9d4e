namespace Proj_pavik;

/// <summary>Whether a countdown ends for good or starts again each time.</summary>
public enum CountdownType
{
    OrdinaryCD = 0,
    CycleCD = 1,
}
