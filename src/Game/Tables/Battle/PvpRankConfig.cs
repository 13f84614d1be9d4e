namespace Proj_pavik;

/// <summary>A rank of the ranked matches.</summary>
/// <remarks>Nothing reads RankNumber.</remarks>
public sealed class PvpRankConfig : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string Name = "";

    public string Icon = "";
    public string RankNumber = "";

    /// <summary>The lowest score of the rank, and the lowest score of the next rank.</summary>
    public int[] ScoreSection = [];

    /// <summary>The reward at the end of the season: "item_count", joined by ";".</summary>
    public string Rewards = "";

    /// <summary>The score with which the next season begins.</summary>
    public int SettleScore;

    /// <summary>The boxes that the player can get for a victory: items joined by ";".</summary>
    public string SupplyBox = "";

    /// <summary>Pairs of a robot's strength and the weight with which it is drawn.</summary>
    public int[] Matchs = [];

    /// <summary>The picture of the rank's sign, which is shown on the boxes of the rank.</summary>
    public string IconDuanWei = "";

    /// <summary>Returns the rank for a score; the last one if the score is in no rank.</summary>
    public static PvpRankConfig? FindByScoreOrLast(int score)
        => TableRanges.FindOrLast(PvpRankConfigDictionary.GetParamList(), static row => row.ScoreSection, score, withEnd: false);

    /// <summary>Returns the rank whose robots play against a player with this score. For the lowest score of a rank, that is the rank below.</summary>
    public static PvpRankConfig? FindOpponentRank(int score)
        => TableRanges.FindOrLast(PvpRankConfigDictionary.GetParamList(), static row => row.ScoreSection, score, withEnd: true);

    /// <summary>Draws the strength of a robot; 1 if the rank names no robots.</summary>
    public int PickRobotStrength()
    {
        var pairs = Matchs.Chunk(2).Where(static pair => pair.Length == 2).ToArray();
        var rest = Utils_Random.GetRandom(0, pairs.Sum(static pair => pair[1]));
        foreach (var pair in pairs)
        {
            rest -= pair[1];
            if (rest < 1)
                return pair[0];
        }

        return 1;
    }
}
