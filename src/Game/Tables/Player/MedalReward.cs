namespace Proj_pavik;

/// <summary>What a level of the medal pass brings in one season; the id is the season times 1000 plus the level.</summary>
public sealed class MedalReward : ConfigRow
{
    public int phase;
    public int needLv;

    /// <summary>Item and count, in turn.</summary>
    public int[] rewardIDLst = [];

    /// <summary>Above 0 the level is shown among the highlights, the highest first.</summary>
    public int showWeight;

    /// <summary>Item and count, in turn, for those who have bought the pass.</summary>
    public int[] advancedRewardLst = [];
}
