using System.Collections;

namespace Proj_pavik;

/// <summary>Covers a window while its parts appear one by one. A tap shows the rest at once, and can't hit a button that has just appeared.</summary>
public sealed class KitSkipOverlay : Component
{
    private const float HideDelaySeconds = 0.4f;

    private Routine? hideRoutine;

    /// <summary>Whether the player has tapped since <see cref="Show"/> was called.</summary>
    public bool WasTapped { get; private set; }

    public void Show()
    {
        hideRoutine?.Stop();
        WasTapped = false;
        SceneObject.SetActive(true);
    }

    public void HideSoon()
    {
        hideRoutine?.Stop();
        hideRoutine = StartRoutine(HideAfterDelay());
    }

    protected override void OnCreated() => GetComponent<Button>()!.AddClick(() => WasTapped = true);

    private IEnumerator HideAfterDelay()
    {
        yield return Wait.RealSeconds(HideDelaySeconds);
        SceneObject.SetActive(false);
    }
}
