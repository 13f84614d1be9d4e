namespace Proj_pavik;

/// <summary>A daily mission of the activity that calls for ships; the ids count from 1 on.</summary>
public sealed class CallOfShipMission : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string MissionDes = "";

    /// <summary>The play counter that is measured.</summary>
    public string Type = "";

    /// <summary>What it must gain in a day.</summary>
    public int DailyCount;

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];

    /// <summary>The <see cref="UIEnum"/> that its button leads to, plus 1.</summary>
    public int jumpId;
}
