namespace Proj_pavik;

/// <summary>The reward that all players get when somebody is the first to win a level of the infinity ladder.</summary>
public sealed class NIRankReward : ConfigRow
{
    public int targetLv;

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];
}
