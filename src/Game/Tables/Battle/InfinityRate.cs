namespace Proj_pavik;

/// <summary>Missions from which an infinite wave can borrow.</summary>
public sealed class InfinityRate : ConfigRow
{
    /// <summary>The pool's number.</summary>
    public int rate;

    public int[] randomChapter = [];

    /// <summary>Used without chapters.</summary>
    public int[] randomMission = [];

    /// <summary>Counted from 1.</summary>
    public int[] randomWave = [];
}
