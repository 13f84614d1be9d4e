namespace Proj_pavik;

/// <summary>Lets its particles fly on while the game stands still.</summary>
public sealed class RealParticleSystem : Component
{
    protected override void OnCreated()
    {
        foreach (var particles in SceneObject.GetComponentsInChildren<ParticleSystem>(includeInactive: true))
            particles.IsUnscaled = true;
    }
}
