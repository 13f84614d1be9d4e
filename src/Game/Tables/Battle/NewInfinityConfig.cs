namespace Proj_pavik;

/// <summary>A level of the infinity ladder; they begin with 1.</summary>
public sealed class NewInfinityConfig : ConfigRow
{
    /// <summary>The planet's kind, 1 to 3.</summary>
    public int type;

    /// <summary>The page, ten levels each, from 0.</summary>
    public int belong;

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];

    public int TargetMission;

    /// <summary>The group of its waves.</summary>
    public int MissionDif;

    public int Power;
    public string sprite = "";
}
