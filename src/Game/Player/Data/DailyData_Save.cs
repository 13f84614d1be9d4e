namespace Proj_pavik;

/// <summary>The daily values in the form in which they are saved.</summary>
public sealed class DailyData_Save
{
    public List<stringIntKV>? stringIntKVList;
    public string[]? TimeSpan_Keys;

    /// <summary>The saved times, in the same order as their names in <see cref="TimeSpan_Keys"/>.</summary>
    public long[]? TimeSpan_Values;
}
