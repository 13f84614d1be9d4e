namespace Proj_pavik;

/// <summary>Covers the control that a guide points at. Passes one click on to that control, after which the guide continues, and blocks all others.</summary>
public sealed class ClickPass : Component, IPointerClickListener, IPointerDownListener, IPointerUpListener
{
    private SceneObject? target;
    private Action? onClicked;
    private bool isWaitingForTarget;

    /// <summary>Covers the target, and lets one click on it through.</summary>
    public void SetTargetAndClick(SceneObject target, Action? clicked)
    {
        this.target = target;
        onClicked = clicked;
        SceneObject.RectTransform.SizeDelta = target.RectTransform.Rect.Size;
    }

    /// <summary>Blocks all clicks again.</summary>
    /// <param name="wait">Whether the guide is about to name its next control. Until then, clicks are ignored without a search for what they hit.</param>
    public void ReSetWait(bool wait)
    {
        target = null;
        onClicked = null;
        isWaitingForTarget = wait;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (isWaitingForTarget && target is null)
            return;
        var hits = new List<SceneObject>();
        EventSystem.Current?.FindHits(pointer.Position, hits);
        if (target is not { } reached || reached == SceneObject || !hits.Contains(reached) || reached.GetComponent<KitButton>() is { AcceptsTaps: false })
            return;
        var then = onClicked;
        // Has to come before the click, which may already begin the guide's next step.
        ReSetWait(false);
        EventSystem.Click(reached, pointer);
        then?.Invoke();
    }

    public void OnPointerDown(PointerEvent pointer) { }

    public void OnPointerUp(PointerEvent pointer) { }
}
