namespace Proj_pavik;

/// <summary>The reward that the player gets for a login on a certain day.</summary>
/// <remarks>Nothing reads targetId, name, txtKey and zhanli.</remarks>
public sealed class LoginReward : ConfigRow
{
    /// <summary>The week to which the day belongs, from 1 on.</summary>
    public int seriesId;

    public int targetId;
    public string name = "";

    /// <summary>One item and its count.</summary>
    public int[] rewards = [];

    public string txtKey = "";

    /// <summary>The power that is shown beside the reward; 0 for none.</summary>
    public int zhanli;
}
