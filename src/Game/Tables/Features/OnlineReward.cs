namespace Proj_pavik;

/// <summary>
/// A reward for playing a certain time on one day.
/// If several rows are for the same slot, the last one whose mission is open to the player counts.
/// </summary>
public sealed class OnlineReward : ConfigRow
{
    /// <summary>The number of the slot in which the window shows the reward, from 0 on.</summary>
    public int boxKey;

    /// <summary>The mission that must be open to the player before the game uses this row.</summary>
    public int LimitMission;

    /// <summary>How many seconds the player must have played on this day. The number rises from slot to slot.</summary>
    public int activity;

    /// <summary>The position of the reward on the progress bar, in percent.</summary>
    public int weight;

    /// <summary>Pairs of item id and count.</summary>
    public int[] boxReward = [];

    /// <summary>The key of a text that says how long the player must play for the reward.</summary>
    public string activityDes = "";
}
