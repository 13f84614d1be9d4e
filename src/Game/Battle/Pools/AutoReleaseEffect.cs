namespace Proj_pavik;

/// <summary>An effect that goes back by itself some time after each hand-out.</summary>
public sealed class AutoReleaseEffect : EffectPoolObject
{
    /// <summary>In scaled seconds; 0 stays until somebody gives it back.</summary>
    public float aliveTime;

    /// <summary>The battle's counter that sets the time, in whole seconds, at each hand-out; none when empty.</summary>
    public string m_dymTime = "";

    public override void OnGet()
    {
        if (m_dymTime.Length > 0)
            aliveTime = StageConstData.GetStageData(m_dymTime);
        if (aliveTime > 0)
            Release(aliveTime);
    }
}
