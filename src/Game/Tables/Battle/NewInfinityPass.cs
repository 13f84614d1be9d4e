namespace Proj_pavik;

/// <summary>A step of the ladder's pass, with its rewards.</summary>
public sealed class NewInfinityPass : ConfigRow
{
    /// <summary>The tier of the pass to which the step belongs, from 1 on.</summary>
    public int sortType;

    /// <summary>The level of the ladder that unlocks the step.</summary>
    public int passLv;

    /// <summary>Pairs of item id and count.</summary>
    public int[] FreeRewards = [];

    /// <summary>Pairs of item id and count.</summary>
    public int[] PayRewards = [];
}
