namespace Proj_pavik;

/// <summary>A rank of the ranked battles.</summary>
/// <remarks>Nothing reads RankNumber.</remarks>
public sealed class PvpRankConfig : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string Name = "";

    public string Icon = "";
    public string RankNumber = "";

    /// <summary>The lowest score and the one above the highest.</summary>
    public int[] ScoreSection = [];

    /// <summary>For the season: "item_count", joined by ";".</summary>
    public string Rewards = "";

    /// <summary>The score with which the next season begins.</summary>
    public int SettleScore;

    /// <summary>The boxes of a victory: items joined by ";".</summary>
    public string SupplyBox = "";

    /// <summary>Strength of a robot and its weight, in turn.</summary>
    public int[] Matchs = [];

    /// <summary>The rank's mark on its boxes.</summary>
    public string IconDuanWei = "";

    /// <summary>The rank of a score; the last one when no rank holds it.</summary>
    public static PvpRankConfig? OfScore(int score)
        => TableRanges.Find(PvpRankConfigDictionary.GetParamList(), static row => row.ScoreSection, score, withEnd: false);

    /// <summary>The rank whose robots play against a score; on the border of two ranks it is the lower one.</summary>
    public static PvpRankConfig? OfOpponent(int score)
        => TableRanges.Find(PvpRankConfigDictionary.GetParamList(), static row => row.ScoreSection, score, withEnd: true);

    /// <summary>1 when the rank names no robots.</summary>
    public int DrawRobotStrength()
    {
        var pairs = Matchs.Chunk(2).Where(static pair => pair.Length == 2).ToArray();
        var rest = Utils_Random.GetRandom(0, pairs.Sum(static pair => pair[1]));
        return pairs.FirstOrDefault(pair => (rest -= pair[1]) < 1)?[0] ?? 1;
    }
}
