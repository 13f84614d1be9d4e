namespace Proj_pavik;

/// <summary>A button that repeats its click while it is held down.</summary>
public sealed class LongPressButton : Button
{
    private const float FirstRepeatDelaySeconds = 0.8f;
    private const float RepeatIntervalSeconds = 0.4f;

    private bool isHeld;
    private bool hasRepeated;
    private float heldSeconds;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        isHeld = true;
        hasRepeated = false;
        heldSeconds = 0;
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        Release();
    }

    /// <summary>Ends the repeated clicks when the finger leaves the button.</summary>
    public override void OnPointerExit(PointerEvent pointer)
    {
        base.OnPointerExit(pointer);
        Release();
    }

    /// <summary>Ignores the click that comes when the player lets go after a long press, because the button has already repeated its click.</summary>
    public override void OnPointerClick(PointerEvent pointer)
    {
        if (!hasRepeated)
            base.OnPointerClick(pointer);
    }

    /// <summary>Ends the repeated clicks until the button is pressed again.</summary>
    public void Release()
    {
        isHeld = false;
        heldSeconds = 0;
    }

    protected override void OnFrame()
    {
        if (!isHeld || !IsUsable)
            return;
        heldSeconds += Time.Delta;
        var wait = hasRepeated ? RepeatIntervalSeconds : FirstRepeatDelaySeconds;
        if (heldSeconds < wait)
            return;
        heldSeconds -= wait;
        hasRepeated = true;
        Clicked.Invoke();
    }

    protected override void OnDisabled() => Release();
}
