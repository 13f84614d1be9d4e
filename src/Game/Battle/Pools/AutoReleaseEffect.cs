namespace Proj_pavik;

/// <summary>An effect that returns to its pool by itself, some time after it was taken from there.</summary>
public sealed class AutoReleaseEffect : EffectPoolObject
{
    /// <summary>How many seconds of game time the effect stays; 0 keeps it until other code releases it.</summary>
    public float aliveTime;

    /// <summary>The battle counter from which <see cref="aliveTime"/> is set, in whole seconds, whenever the effect is used; empty for none.</summary>
    public string m_dymTime = "";

    public override void OnGet()
    {
        if (m_dymTime.Length > 0)
            aliveTime = StageConstData.GetStageData(m_dymTime);
        if (aliveTime > 0)
            Release(aliveTime);
    }
}
