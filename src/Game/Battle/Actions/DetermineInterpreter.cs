namespace Proj_pavik;

/// <summary>Tells whether the conditions of the tables hold, also outside battles.</summary>
public static class DetermineInterpreter
{
    /// <summary>True for no condition.</summary>
    public static bool Interpreter(Determine? condition, IRunTimeShip? ship) => true;

    /// <summary>True for no conditions.</summary>
    /// <param name="all">Whether all must hold, or one is enough.</param>
    public static bool Interpreter(Determine[]? conditions, bool all, IRunTimeShip? ship) => true;
}
