namespace Proj_pavik;

/// <summary>One sweep of a beam.</summary>
/// <param name="StartTime">Seconds until the beam fires, from the end of the last sweep.</param>
/// <param name="MoveTime">How many seconds the beam fires.</param>
/// <param name="StartAngel">The first angle, in degrees. Each kind of laser decides in which direction its angles count.</param>
public readonly record struct LaserData(float StartTime, float MoveTime, float StartAngel, float EndAngle)
{
    private const int ValuesPerSweep = 4;

    /// <summary>Reads all sweeps from a list of parameters. An incomplete sweep at the end of the list is ignored.</summary>
    public static LaserData[] ReadSweeps(ReadOnlySpan<float> param)
    {
        var sweeps = new LaserData[param.Length / ValuesPerSweep];
        for (var i = 0; i < sweeps.Length; i++)
            sweeps[i] = new LaserData(param[i * ValuesPerSweep], param[i * ValuesPerSweep + 1], param[i * ValuesPerSweep + 2], param[i * ValuesPerSweep + 3]);
        return sweeps;
    }
}
