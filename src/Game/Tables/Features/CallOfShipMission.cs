namespace Proj_pavik;

/// <summary>A daily mission of the event "CallOfShip". The ids count from 1 on.</summary>
public sealed class CallOfShipMission : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string MissionDes = "";

    /// <summary>The name of the counter that measures the progress.</summary>
    public string Type = "";

    /// <summary>By how much the counter must grow in a day.</summary>
    public int DailyCount;

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];

    /// <summary>The number of the <see cref="UIEnum"/> to which the mission's button leads, plus 1.</summary>
    public int jumpId;
}
