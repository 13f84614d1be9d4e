namespace Proj_pavik;

/// <summary>Is seen whenever the ship is healed.</summary>
public sealed class AddHpEffect(Transform ship)
{
    private readonly ParticleSystem? particles = AssetLoader.Instance
        .LoadFormDic("Effect/Scene/PaVik_eff_buff_jiaxue", Vector3.Zero, ship)?.GetComponentInChildren<ParticleSystem>(includeInactive: true);

    /// <summary>Lets it play, or play on.</summary>
    public void ReSetTime()
    {
        if (particles.IsAlive())
            particles.Play();
    }
}
