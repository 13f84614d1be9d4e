namespace Proj_pavik;

/// <summary>One sweep of a beam.</summary>
/// <param name="StartTime">Seconds until it fires, from the end of the sweep before.</param>
/// <param name="MoveTime">Seconds that it fires.</param>
/// <param name="StartAngel">In degrees; which way they count is up to the laser.</param>
public readonly record struct LaserData(float StartTime, float MoveTime, float StartAngel, float EndAngle)
{
    private const int Numbers = 4;

    /// <summary>As many sweeps as are written in full.</summary>
    public static LaserData[] ReadAll(ReadOnlySpan<float> param)
    {
        var sweeps = new LaserData[param.Length / Numbers];
        for (var i = 0; i < sweeps.Length; i++)
            sweeps[i] = new LaserData(param[i * Numbers], param[i * Numbers + 1], param[i * Numbers + 2], param[i * Numbers + 3]);
        return sweeps;
    }
}
