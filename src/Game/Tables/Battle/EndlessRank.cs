namespace Proj_pavik;

/// <summary>A rank in the endless lane: a range of levels that share a badge, a leaderboard and a weekly reward.</summary>
/// <remarks>Nothing reads name.</remarks>
public sealed class EndlessRank : ConfigRow
{
    public string name = "";

    /// <summary>The first and the last level of the rank.</summary>
    public int[] levelSection = [];

    /// <summary>The weekly reward: pairs of item id and count.</summary>
    public int[] rewardLst = [];

    public string icon = "";

    public int LevelCount => levelSection is [var from, var to, ..] ? to - from + 1 : 0;

    /// <summary>Returns the rank whose weekly reward a player with this level gets; the first one for levels below all ranks.</summary>
    public static EndlessRank? FindRewardRank(int level)
    {
        var rows = EndlessRankDictionary.GetParamList();
        return rows.Skip(1).TakeWhile(row => row.levelSection is [var from, ..] && level >= from).LastOrDefault() ?? rows.FirstOrDefault();
    }

    /// <summary>Returns the rank whose badge and leaderboard belong to this level; null above all ranks.</summary>
    public static EndlessRank? FindBadgeRank(int level)
        => EndlessRankDictionary.GetParamList().FirstOrDefault(row => row.levelSection is [_, var to, ..] && level <= to);

    /// <summary>Returns how many levels of this rank the player has won on the way to the given level.</summary>
    public int CountWonLevels(int level) => levelSection is [var from, ..] ? Math.Clamp(level - from, 0, LevelCount) : 0;
}
