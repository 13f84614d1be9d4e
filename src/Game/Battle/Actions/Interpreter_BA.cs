namespace Proj_pavik;

/// <summary>The actions whose names begin with "BA_".</summary>
public static class Interpreter_BA
{
    /// <summary>The weapon levels at which a ship changes its form, and its form for show.</summary>
    public static readonly int[] levels = [1, 4, 7, 10, 90010];

    public static void InterPreter(IRunTimeShip? ship, BaseAction action) { }
}
