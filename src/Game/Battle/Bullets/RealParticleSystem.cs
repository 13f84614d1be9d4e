namespace Proj_pavik;

/// <summary>Lets the particles of its object move on while the game is paused.</summary>
public sealed class RealParticleSystem : Component
{
    protected override void OnCreated()
    {
        foreach (var particles in SceneObject.GetComponentsInChildren<ParticleSystem>(includeInactive: true))
            particles.UsesUnscaledTime = true;
    }
}
