namespace Proj_pavik;

/// <summary>A difficulty of the infinity mode.</summary>
public sealed class InfinityStage : ConfigRow
{
    public int waveCount;

    /// <summary>The power that the player needs for this difficulty.</summary>
    public int playerRank;

    public int playerRankFactor;
    public int missionId;
}
