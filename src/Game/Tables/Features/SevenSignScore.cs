namespace Proj_pavik;

/// <summary>A box with a reward for points from the tasks of the first seven days. The ids count from 1 on, and the last row has the highest score.</summary>
public sealed class SevenSignScore : ConfigRow
{
    /// <summary>The points that the player needs for the box.</summary>
    public int Score;

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];
}
