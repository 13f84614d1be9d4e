using System.Collections;

namespace Proj_pavik;

/// <summary>Stops particle systems after some time; particles that already exist still finish.</summary>
public sealed class AutoStopEffects : Component
{
    /// <summary>The objects whose particle systems are stopped, including those of their children.</summary>
    public Transform[] transforms = [];

    public float delayTime;

    protected override void OnCreated() => StartRoutine(StopAfterDelay());

    private IEnumerator StopAfterDelay()
    {
        if (delayTime > 0)
            yield return Wait.Seconds(delayTime);
        foreach (var top in transforms)
            foreach (var system in top.SceneObject.GetComponentsInChildren<ParticleSystem>())
                system.Stop();
    }
}
