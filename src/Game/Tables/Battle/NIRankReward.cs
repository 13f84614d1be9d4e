namespace Proj_pavik;

/// <summary>The reward for all players when one of them is the first to win a certain level of the ladder.</summary>
public sealed class NIRankReward : ConfigRow
{
    public int targetLv;

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];
}
