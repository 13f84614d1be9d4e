namespace Proj_pavik;

/// <summary>A choice of missions. The infinity mode takes waves of enemies from them.</summary>
public sealed class InfinityRate : ConfigRow
{
    /// <summary>The number of the pool to which the row belongs, see <see cref="InfinityWave.enemyRate"/>.</summary>
    public int rate;

    public int[] randomChapter = [];

    /// <summary>Missions that are used if the row names no chapters.</summary>
    public int[] randomMission = [];

    /// <summary>The waves that can be used, counted from 1.</summary>
    public int[] randomWave = [];
}
