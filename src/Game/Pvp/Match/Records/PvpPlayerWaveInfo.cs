namespace Proj_pavik;

/// <summary>A player meets another wave.</summary>
public sealed class PvpPlayerWaveInfo
{
    /// <summary>From 1.</summary>
    public int waveIndex;
}
