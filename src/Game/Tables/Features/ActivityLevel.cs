namespace Proj_pavik;

/// <summary>
/// A box with a reward for points from daily tasks.
/// If several rows are for the same box, the game uses the last one whose mission the player has won.
/// </summary>
public sealed class ActivityLevel : ConfigRow
{
    /// <summary>The number of the box, from 0 to 3.</summary>
    public int boxKey;

    /// <summary>How many points from daily tasks the player needs for the box.</summary>
    public int activity;

    public string boxImg = "";

    /// <summary>Pairs of item id and count.</summary>
    public int[] boxReward = [];

    /// <summary>The mission that the player must have won before the game uses this row; 0 for none.</summary>
    public int LimitLevel;
}
