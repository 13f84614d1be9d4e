namespace Proj_pavik;

/// <summary>The reward in the box on a level of the endless lane. The id is that of the level.</summary>
public sealed class EndlessReward : ConfigRow
{
    /// <summary>Pairs of item id and count.</summary>
    public int[] rewardLst = [];
}
