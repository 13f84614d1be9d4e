namespace Proj_pavik;

/// <summary>Whether a countdown ends or begins again.</summary>
public enum CountdownType
{
    OrdinaryCD = 0,
    CycleCD = 1,
}
