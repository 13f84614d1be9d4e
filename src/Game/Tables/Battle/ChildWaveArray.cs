namespace Proj_pavik;

/// <summary>One wave of a battle and how strong its enemies are.</summary>
public sealed class ChildWaveArray
{
    public float ATKCoe = 1;
    public float HpCoe = 1;
    public ChildWave[] ChildWaves = [];

    /// <summary>The shortest time in seconds between the first and the last team, if the player destroys all enemies at once.</summary>
    public float MinDurationSeconds => ChildWaves.SkipLast(1).Sum(static team => Math.Max(0, team.WaitTime));
}
