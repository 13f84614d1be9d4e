using System.Collections;

namespace Proj_pavik;

/// <summary>Covers a window while its parts appear step by step. A tap skips the remaining steps, and can't accidentally press a button that has just appeared.</summary>
public sealed class KitHurry : Component
{
    private const float QuietSeconds = 0.4f;

    private Routine? rest;

    /// <summary>Whether the player has tapped since <see cref="Begin"/> was called.</summary>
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
