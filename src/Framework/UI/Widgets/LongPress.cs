namespace Ferrox;

/// <summary>Tells once when its element is held down for a while; what is set in the template listens.</summary>
public abstract class LongPress : Component, IPointerDown, IPointerUp, IPointerExit
{
    /// <summary>In scaled seconds, so that nothing is held while the game is paused.</summary>
    public float durationThreshold = 0.7f;

    /// <summary>A list that is pulled by the element ends the press only if it begins with a step longer than this, in screen units.</summary>
    public float moveDisCancel = 10;

    public EngineEvent onLongPress = new();

    private float timePressStarted;
    private int finger;

    protected bool IsPointerDown { get; set; }

    protected bool IsTriggered { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        timePressStarted = Time.Now;
        finger = pointer.Finger;
        IsPointerDown = true;
        IsTriggered = false;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Delta.Length() > moveDisCancel)
            IsPointerDown = false;
    }

    public void OnPointerExit(PointerEvent pointer) => IsPointerDown = false;

    protected override void OnFrame()
    {
        // A mouse stays on the element when it is released, and after a pull nobody tells of the release.
        IsPointerDown = IsPointerDown && IsHeld();
        if (!IsPointerDown || IsTriggered || Time.Now - timePressStarted <= durationThreshold)
            return;
        IsTriggered = true;
        onLongPress.Invoke();
    }

    private bool IsHeld()
    {
        foreach (var touch in Input.Touches)
            if (touch.Finger == finger)
                return !touch.IsOver;
        return false;
    }
}
