namespace Proj_pavik;

/// <summary>A reward for a number of wins; the chain of a boss is linked by its next step.</summary>
public sealed class BossReward : ConfigRow
{
    /// <summary>-1 counts the wins over all bosses; those rows stand last.</summary>
    public int bossID;

    public int count;

    /// <summary>A text's key.</summary>
    public string Description = "";

    /// <summary>-1 ends the chain.</summary>
    public int nextStepID;

    /// <summary>Item and count, in turn.</summary>
    public int[] rewardLst = [];
}
