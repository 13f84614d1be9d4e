namespace Proj_pavik;

/// <summary>A line in the list of the ranks' rewards; only shown.</summary>
public sealed class PvpRankReward : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string Name = "";

    public string ICON = "";
    public int[] ScoreSection = [];
    public string RankRewardName = "";

    /// <summary>"item-least-most", joined by ";".</summary>
    public string RankReward = "";
}
