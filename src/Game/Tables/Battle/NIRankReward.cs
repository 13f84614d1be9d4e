namespace Proj_pavik;

/// <summary>The reward for an infinity level that the leaderboard reports.</summary>
public sealed class NIRankReward : ConfigRow
{
    public int targetLv;

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];
}
