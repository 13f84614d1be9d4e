using System.Collections;

namespace Proj_pavik;

/// <summary>Lies over what unfolds by itself: a tap ends that, and what has just come takes no tap that was meant so.</summary>
public sealed class KitHurry : Component
{
    private const float QuietSeconds = 0.4f;

    private Routine? rest;

    /// <summary>Whether somebody has tapped since it began.</summary>
    public bool IsHurried { get; private set; }

    public void Begin()
    {
        rest?.Stop();
        IsHurried = false;
        SceneObject.SetActive(true);
    }

    public void End()
    {
        rest?.Stop();
        rest = StartRoutine(Rest());
    }

    protected override void OnCreated() => GetComponent<Button>()!.AddClick(() => IsHurried = true);

    private IEnumerator Rest()
    {
        yield return Wait.RealSeconds(QuietSeconds);
        SceneObject.SetActive(false);
    }
}
