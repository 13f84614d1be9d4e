namespace Proj_pavik;

/// <summary>A range of values that an additional attribute of equipment can have when it is drawn.</summary>
public sealed class ER
{
    public int W;

    /// <summary>The lowest value of the range, and the first value above the range.</summary>
    public int[] nums = [];
}
