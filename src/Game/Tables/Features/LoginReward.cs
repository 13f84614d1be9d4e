namespace Proj_pavik;

/// <summary>What a player gets on one day for coming back.</summary>
/// <remarks>Nothing reads targetId, name, txtKey and zhanli.</remarks>
public sealed class LoginReward : ConfigRow
{
    /// <summary>The week that the day belongs to, from 1 on.</summary>
    public int seriesId;

    public int targetId;
    public string name = "";

    /// <summary>One item and its count.</summary>
    public int[] rewards = [];

    public string txtKey = "";

    /// <summary>The power shown beside the reward; 0 for none.</summary>
    public int zhanli;
}
