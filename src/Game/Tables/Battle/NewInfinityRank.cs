namespace Proj_pavik;

/// <summary>The weekly reward for a place on the ladder's leaderboard.</summary>
public sealed class NewInfinityRank : ConfigRow
{
    /// <summary>The first and the last place for which the row is. If the last place is -1, the row is for all places from the first one on.</summary>
    public int[] rankRange = [];

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];

    /// <summary>Returns the row for a place; the last row if no other fits.</summary>
    public static NewInfinityRank? FindByRankOrLast(int rank)
    {
        var rows = NewInfinityRankDictionary.GetParamList();
        return rows.Find(row => row.rankRange is [var first, var last, ..] && (last == -1 || (rank >= first && rank <= last))) ?? rows.LastOrDefault();
    }
}
