namespace Proj_pavik;

/// <summary>The reward of the first win over a boss; the id is the boss's plus 10000 for each difficulty.</summary>
public sealed class BossFirstKill : ConfigRow
{
    public int bossID;

    /// <summary>Only the first counts: "item-count", joined by ";".</summary>
    public string[] rewardLst = [];
}
