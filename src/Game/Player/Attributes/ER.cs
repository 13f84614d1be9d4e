namespace Proj_pavik;

/// <summary>A tier of values in the draw of an attribute.</summary>
public sealed class ER
{
    public int W;

    /// <summary>The lowest value and the one above the highest.</summary>
    public int[] nums = [];
}
