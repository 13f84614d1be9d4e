namespace Ferrox;

/// <summary>Invokes onLongPress once when its element is held down for a while. The listeners are set in the template.</summary>
public abstract class LongPress : Component, IPointerDownListener, IPointerUpListener, IPointerExitListener
{
    /// <summary>How long the element has to be held. This is in scaled seconds, so a pause of the game does not count.</summary>
    public float durationThreshold = 0.7f;

    /// <summary>When the player begins to scroll a list by this element, a first step longer than this, in screen units, cancels the press.</summary>
    public float moveDisCancel = 10;

    public EngineEvent onLongPress = new();

    private float timePressStarted;
    private int fingerId;

    protected bool IsPointerDown { get; set; }

    protected bool IsTriggered { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        timePressStarted = Time.ScaledSeconds;
        fingerId = pointer.FingerId;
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
        // The events do not always tell that the finger or mouse button was released, so the input itself is checked.
        IsPointerDown = IsPointerDown && IsFingerDown();
        if (!IsPointerDown || IsTriggered || Time.ScaledSeconds - timePressStarted <= durationThreshold)
            return;
        IsTriggered = true;
        onLongPress.Invoke();
    }

    private bool IsFingerDown()
    {
        foreach (var touch in Input.Touches)
            if (touch.FingerId == fingerId)
                return !touch.HasEnded;
        return false;
    }
}
