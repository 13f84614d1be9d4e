namespace Proj_pavik;

/// <summary>One wave of a battle and how strong its enemies are.</summary>
public sealed class ChildWaveArray
{
    public float ATKCoe = 1;
    public float HpCoe = 1;
    public ChildWave[] ChildWaves = [];

    /// <summary>From the first team to the last, if all enemies fall at once.</summary>
    public float LeastSeconds => ChildWaves.SkipLast(1).Sum(static team => Math.Max(0, team.WaitTime));
}
