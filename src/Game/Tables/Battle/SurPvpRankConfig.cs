namespace Proj_pavik;

/// <summary>A band of the survival score.</summary>
/// <remarks>Nothing reads Name and Matchs.</remarks>
public sealed class SurPvpRankConfig : ConfigRow
{
    public string Name = "";

    /// <summary>The lowest score and the one above the highest.</summary>
    public int[] ScoreSection = [];

    /// <summary>The boxes of a victory: items joined by ";".</summary>
    public string SupplyBox = "";

    public int[] Matchs = [];

    /// <summary>The band of a score; the last one when no band holds it.</summary>
    public static SurPvpRankConfig? OfScore(int score)
        => TableRanges.Find(SurPvpRankConfigDictionary.GetParamList(), static row => row.ScoreSection, score, withEnd: false);
}
