namespace Proj_pavik;

/// <summary>What belongs to a day, as it is saved.</summary>
public sealed class DailyData_Save
{
    public List<stringIntKV>? stringIntKVList;
    public string[]? TimeSpan_Keys;

    /// <summary>The times of the keys, in the same order.</summary>
    public long[]? TimeSpan_Values;
}
