namespace Proj_pavik;

/// <summary>What happens at the end of a path.</summary>
public enum SplineWalkerMode
{
    Once = 0,
    Loop = 1,
    PingPong = 2,
}
