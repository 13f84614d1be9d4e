namespace Proj_pavik;

/// <summary>One wave of a battle and how strong its enemies are.</summary>
public sealed class ChildWaveArray
{
    public float ATKCoe = 1;
    public float HpCoe = 1;
    public ChildWave[] ChildWaves = [];
}
