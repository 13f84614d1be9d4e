using System.Collections;

namespace Proj_pavik;

/// <summary>Shows a copy of a template, usually an effect, on the object that has this component, and removes it after a set time.</summary>
public sealed class AutoLoadEffectFormPool : Component
{
    private const float FadeSeconds = 1;

    public LoadEffectData led = new();

    private bool hasStartedShowing;
    private bool isShown;

    // If the component is disabled and enabled again while its effect is shown, Show doesn't remove the effect when its time is over.
    protected override void OnEnabled()
    {
        isShown = false;
        if (led.AwakeLoad)
            StartShowing();
    }

    protected override void OnStarted() => StartShowing();

    protected override void OnDestroyed() => isShown = false;

    private void StartShowing()
    {
        if (hasStartedShowing)
            return;
        hasStartedShowing = true;
        UpdateManager.Instance.StartRoutine(Show());
    }

    private IEnumerator Show()
    {
        if (led.LoadDelay > 0)
            yield return Wait.Seconds(led.LoadDelay);
        if (!this.IsAlive() || !led.prefab.IsAlive())
            yield break;
        var shown = led.prefab.Clone(Transform);
        shown.Transform.LocalPosition = led.Pos;
        shown.Transform.LocalEulerAngles = led.Rot;
        shown.Transform.LocalScale = led.Scale;
        isShown = true;
        if (led.DestroyTime <= 0)
            yield break;
        yield return Wait.Seconds(led.DestroyTime);
        if (!isShown || !shown.IsAlive())
            yield break;
        foreach (var particles in shown.GetComponentsInChildren<ParticleSystem>(includeInactive: true))
            particles.Stop();
        shown.Destroy(FadeSeconds);
    }
}
