namespace Proj_pavik;

/// <summary>A level of the ladder. The ids begin with 1.</summary>
public sealed class NewInfinityConfig : ConfigRow
{
    /// <summary>The kind of planet that stands for the level, from 1 to 3.</summary>
    public int type;

    /// <summary>The page on which the level is shown, from 0 on. Each page has ten levels.</summary>
    public int belong;

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];

    public int TargetMission;

    /// <summary>The group of <see cref="InfinityWave"/> rows whose waves the player fights on this level.</summary>
    public int MissionDif;

    public int Power;
    public string sprite = "";
}
