namespace Proj_pavik;

/// <summary>Swallows every click but one: that on the control which a guide points at comes through, and then the guide goes on.</summary>
public sealed class ClickPass : Component, IPointerClick, IPointerDown, IPointerUp
{
    private SceneObject? target;
    private Action? clicked;
    private bool isWaiting;

    /// <summary>Becomes as large as the target, and lets one click on it through.</summary>
    public void SetTargetAndClick(SceneObject target, Action? clicked)
    {
        (this.target, this.clicked) = (target, clicked);
        SceneObject.RectTransform.SizeDelta = target.RectTransform.Rect.Size;
    }

    /// <summary>Swallows all clicks again.</summary>
    /// <param name="wait">Whether the guide will name its next control: until then no click needs a look at what it hits.</param>
    public void ReSetWait(bool wait) => (target, clicked, isWaiting) = (null, null, wait);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (isWaiting && target is null)
            return;
        var hits = new List<SceneObject>();
        EventSystem.Current?.FindHits(pointer.Position, hits);
        if (target is not { } reached || reached == SceneObject || !hits.Contains(reached) || reached.GetComponent<KitButton>() is { IsListening: false })
            return;
        var then = clicked;
        // First, because the click may begin the guide's next step.
        ReSetWait(false);
        EventSystem.Click(reached, pointer);
        then?.Invoke();
    }

    public void OnPointerDown(PointerEvent pointer) { }

    public void OnPointerUp(PointerEvent pointer) { }
}
