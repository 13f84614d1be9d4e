namespace Proj_pavik;

/// <summary>A step of the infinity ladder's pass.</summary>
public sealed class NewInfinityPass : ConfigRow
{
    /// <summary>The tier, from 1.</summary>
    public int sortType;

    /// <summary>The level that unlocks it.</summary>
    public int passLv;

    /// <summary>Item and count, in turn.</summary>
    public int[] FreeRewards = [];

    /// <summary>Item and count, in turn.</summary>
    public int[] PayRewards = [];
}
