using System.Collections;

namespace Proj_pavik;

/// <summary>Lets particles run out after a while.</summary>
public sealed class AutoStopEffects : Component
{
    /// <summary>All systems on them and below.</summary>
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
