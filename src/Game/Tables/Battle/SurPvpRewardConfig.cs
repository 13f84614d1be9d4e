namespace Proj_pavik;

/// <summary>A weekly reward of the survival matches.</summary>
public sealed class SurPvpRewardConfig : ConfigRow
{
    /// <summary>1 if the reward is for a number of wins; any other number if it is for sharing the game.</summary>
    public int type;

    public int NeedTimes;

    /// <summary>The reward: the id of one item, and its count.</summary>
    public int[] Rewards = [];
}
