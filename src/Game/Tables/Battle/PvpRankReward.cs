namespace Proj_pavik;

/// <summary>A line in the list that shows the player the rewards of all ranks. The rewards that are really given are in <see cref="PvpRankConfig"/>.</summary>
public sealed class PvpRankReward : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string Name = "";

    public string ICON = "";
    public int[] ScoreSection = [];
    public string RankRewardName = "";

    /// <summary>The rewards that are shown: "item-least-most", joined by ";".</summary>
    public string RankReward = "";
}
