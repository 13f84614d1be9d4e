namespace Proj_pavik;

/// <summary>A reward for the time spent in the game on one day. Of several for one slot, the last whose mission is open counts.</summary>
public sealed class OnlineReward : ConfigRow
{
    /// <summary>The slot, from 0 on.</summary>
    public int boxKey;

    /// <summary>The mission that must be open.</summary>
    public int LimitMission;

    /// <summary>The seconds of the day that it takes; more from slot to slot.</summary>
    public int activity;

    /// <summary>Where it stands on the bar, in percent.</summary>
    public int weight;

    /// <summary>Item and count, in turn.</summary>
    public int[] boxReward = [];

    /// <summary>The key of the time's text.</summary>
    public string activityDes = "";
}
