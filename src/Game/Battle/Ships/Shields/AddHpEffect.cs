namespace Proj_pavik;

/// <summary>The effect that is shown whenever the ship is healed.</summary>
public sealed class AddHpEffect(Transform ship)
{
    private readonly ParticleSystem? particles = AssetLoader.Instance
        .LoadFormDic("Effect/Scene/PaVik_eff_buff_jiaxue", Vector3.Zero, ship)?.GetComponentInChildren<ParticleSystem>(includeInactive: true);

    /// <summary>Starts the effect, or lets it play on.</summary>
    public void ReSetTime()
    {
        if (particles.IsAlive())
            particles.Play();
    }
}
