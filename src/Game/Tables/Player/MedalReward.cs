namespace Proj_pavik;

/// <summary>The reward for a level of the season pass in one season. The id is the season times 1000, plus the level.</summary>
public sealed class MedalReward : ConfigRow
{
    public int phase;
    public int needLv;

    /// <summary>Pairs of item id and count.</summary>
    public int[] rewardIDLst = [];

    /// <summary>The position among the highlights that the pass shows first; the highest number comes first. With 0, the reward isn't a highlight.</summary>
    public int showWeight;

    /// <summary>Additional rewards for players who have bought the pass: pairs of item id and count.</summary>
    public int[] advancedRewardLst = [];
}
