namespace Proj_pavik;

/// <summary>Message to the other player in a match: the sender has reached another wave.</summary>
public sealed class PvpPlayerWaveInfo
{
    /// <summary>The number of the wave, from 1.</summary>
    public int waveIndex;
}
