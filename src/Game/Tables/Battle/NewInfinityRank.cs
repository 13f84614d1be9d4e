namespace Proj_pavik;

/// <summary>The weekly reward for a place on the ladder's leaderboard.</summary>
public sealed class NewInfinityRank : ConfigRow
{
    /// <summary>The first and last place; -1 as the last has no end.</summary>
    public int[] rankRange = [];

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];

    /// <summary>The band of a place; the last one when no band holds it.</summary>
    public static NewInfinityRank? OfPlace(int place)
    {
        var rows = NewInfinityRankDictionary.GetParamList();
        return rows.Find(row => row.rankRange is [var first, var last, ..] && (last == -1 || (place >= first && place <= last))) ?? rows.LastOrDefault();
    }
}
