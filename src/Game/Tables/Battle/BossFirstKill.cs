namespace Proj_pavik;

/// <summary>The reward for the first win over a boss. The id is that of the boss, plus 10000 for each difficulty.</summary>
public sealed class BossFirstKill : ConfigRow
{
    public int bossID;

    /// <summary>The reward as "item-count", joined by ";". Only the first text of the list is used.</summary>
    public string[] rewardLst = [];
}
