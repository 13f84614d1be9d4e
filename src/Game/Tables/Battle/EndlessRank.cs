namespace Proj_pavik;

/// <summary>A band of endless levels.</summary>
/// <remarks>Nothing reads name.</remarks>
public sealed class EndlessRank : ConfigRow
{
    public string name = "";

    /// <summary>Its first and last level.</summary>
    public int[] levelSection = [];

    /// <summary>For the week: item and count, in turn.</summary>
    public int[] rewardLst = [];

    public string icon = "";

    public int LevelCount => levelSection is [var from, var to, ..] ? to - from + 1 : 0;

    /// <summary>The band whose weekly reward a level earns; the first one for levels below all bands.</summary>
    public static EndlessRank? OfReward(int level)
    {
        var rows = EndlessRankDictionary.GetParamList();
        return rows.Skip(1).TakeWhile(row => row.levelSection is [var from, ..] && level >= from).LastOrDefault() ?? rows.FirstOrDefault();
    }

    /// <summary>The band whose badge and leaderboard a level has; none above all bands.</summary>
    public static EndlessRank? OfBadge(int level)
        => EndlessRankDictionary.GetParamList().FirstOrDefault(row => row.levelSection is [_, var to, ..] && level <= to);

    /// <summary>How many of its levels somebody has passed who stands at this one.</summary>
    public int CountPassed(int level) => levelSection is [var from, ..] ? Math.Clamp(level - from, 0, LevelCount) : 0;
}
