namespace Proj_pavik;

/// <summary>What supply boxes hold for those who have opened many, or come far. The row of <see cref="BoxRule"/> with the same number tells players of it.</summary>
/// <remarks>Nothing reads desc and BaseRewards.</remarks>
public sealed class SupplyInfoEx : ConfigRow
{
    public string desc = "";
    public SupplyRewards[] BaseRewards = [];

    /// <summary>The pool that is drawn from; 0 leaves the box as it was.</summary>
    public int DropPool;

    /// <summary>A text's key, for the box's rules.</summary>
    public string SupplyDesc = "";

    /// <summary>The count of boxes from which on it holds; with 0 the rules don't list it.</summary>
    public int TimeLimit;

    /// <summary>The mission from which on it holds for equipment.</summary>
    public int MissionLimit;

    /// <summary>The lucky points that turn the commonest item of a box into one of the lucky pool; 0 for never.</summary>
    public int LuckyValue;

    public int LuckyPool;
}
