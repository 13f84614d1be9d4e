namespace Proj_pavik;

/// <summary>A rank of the survival matches: a range of scores.</summary>
/// <remarks>Nothing reads Name and Matchs.</remarks>
public sealed class SurPvpRankConfig : ConfigRow
{
    public string Name = "";

    /// <summary>The lowest score of the rank, and the lowest score of the next rank.</summary>
    public int[] ScoreSection = [];

    /// <summary>The boxes that the player can get for a victory: items joined by ";".</summary>
    public string SupplyBox = "";

    public int[] Matchs = [];

    /// <summary>Returns the rank for a score; the last one if the score is in no rank.</summary>
    public static SurPvpRankConfig? FindByScoreOrLast(int score)
        => TableRanges.FindOrLast(SurPvpRankConfigDictionary.GetParamList(), static row => row.ScoreSection, score, withEnd: false);
}
