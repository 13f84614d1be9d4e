namespace Proj_pavik;

/// <summary>A reward for a number of wins over a boss. Each row names the next reward for the same boss.</summary>
public sealed class BossReward : ConfigRow
{
    /// <summary>The boss; -1 if the wins over all bosses count. Rows with -1 come last.</summary>
    public int bossID;

    public int count;

    /// <summary>The key of a localised text.</summary>
    public string Description = "";

    /// <summary>The next reward for the same boss; -1 after the last one.</summary>
    public int nextStepID;

    /// <summary>Pairs of item id and count.</summary>
    public int[] rewardLst = [];
}
