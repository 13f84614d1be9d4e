namespace Proj_pavik;

/// <summary>What a player gets for the points of the first seven days. The ids count from 1 on, and the last row has the highest score.</summary>
public sealed class SevenSignScore : ConfigRow
{
    /// <summary>The points that it takes.</summary>
    public int Score;

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];
}
