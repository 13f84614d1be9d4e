namespace Proj_pavik;

/// <summary>A step of the pass fund, which gives rewards for winning certain stages. The ids count from 1 on.</summary>
public sealed class PassFund : ConfigRow
{
    /// <summary>The rewards, as three pairs of item id and count: for all players, for those with the "M" fund, and for those with the "L" fund.</summary>
    public int[] rewards = [];

    /// <summary>The stage that the player must have won.</summary>
    public int stageId;

    /// <summary>The goal as the player sees it; this is the text itself, not a key.</summary>
    public string MissionDes = "";
}
