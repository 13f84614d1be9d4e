namespace Ferrox;

/// <summary>Makes a button shrink while it is pressed, and grow back afterwards.</summary>
public sealed class ButtonScale : Component, IPointerEnterListener, IPointerExitListener, IPointerDownListener, IPointerUpListener
{
    private const float PulseSeconds = 0.05f;

    /// <summary>The object that is scaled; null means the component's own object.</summary>
    public Transform? tweenTarget;

    public bool showHover;
    public float hoverDuration = 0.2f;

    /// <summary>Whether the button shrinks when it is pressed. If the object has a control, each press sets this: a disabled one does not shrink.</summary>
    public bool showPressed = true;

    public float pressedDuration = 0.1f;

    /// <summary>Whether the button repeats its action while it is held. It then does not shrink, but pulses at each <see cref="OnHold"/>.</summary>
    public bool IsRepeating;

    [TemplateField] private Vector3 hover = Vector3.One;
    [TemplateField] private Vector3 pressed = new(0.8f);
    private Vector3? startScale;
    private Vector3 animatedScale;
    private Tween? scaleTween;
    private Tween? pulseTween;
    private bool isPressed;

    private Transform Target => tweenTarget.IsAlive() ? tweenTarget : tweenTarget = Transform;

    public void OnPointerEnter(PointerEvent pointer) => ApplyHoverScale(true);

    public void OnPointerExit(PointerEvent pointer) => ApplyHoverScale(false);

    public void OnPointerDown(PointerEvent pointer)
    {
        if (GetComponent<Selectable>() is { } control)
            showPressed = control.IsInteractable;
        if (!IsRepeating)
            ApplyPressScale(true);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!IsRepeating)
            ApplyPressScale(false);
    }

    /// <summary>Plays one short pulse. Calls during a pulse are ignored.</summary>
    public void OnHold()
    {
        if (IsRepeating && pulseTween is not { IsDone: false })
            pulseTween = ScaleTo(pressed, PulseSeconds)?.OnFinished(() => pulseTween = ScaleTo(hover, PulseSeconds));
    }

    protected override void OnStarted() => CaptureStartScale();

    // A button that is disabled while it is pressed gets no event for the release.
    protected override void OnDisabled()
    {
        if (isPressed)
            ApplyPressScale(false);
    }

    private void ApplyHoverScale(bool isOver)
    {
        if (showHover && !isPressed)
            ScaleBy(isOver ? hover : Vector3.One, hoverDuration);
    }

    private void ApplyPressScale(bool isDown)
    {
        isPressed = isDown;
        if (!showPressed)
            return;
        var released = EventSystem.Current?.SelectedObject == SceneObject ? hover : Vector3.One;
        ScaleBy(isDown ? pressed : released, pressedDuration);
    }

    // A target with the scale 0 is hidden. This is not the scale that it has when it is shown, so it is not stored.
    private void CaptureStartScale()
    {
        if (startScale is null && Target.LocalScale != Vector3.Zero)
            startScale = Target.LocalScale;
    }

    private void ScaleBy(Vector3 factor, float seconds)
    {
        CaptureStartScale();
        if (startScale is { } start)
            ScaleTo(start * factor, seconds);
    }

    private Tween? ScaleTo(Vector3 end, float seconds)
    {
        scaleTween?.Kill();
        animatedScale = Target.LocalScale;
        if (animatedScale == Vector3.Zero)
            return null;
        scaleTween = Tween
            .To(this, end, seconds, static on => on.animatedScale, static (on, scale) => on.ApplyAnimatedScale(scale))
            .Ease(Easing.QuadInOut);
        return scaleTween;
    }

    private void ApplyAnimatedScale(Vector3 scale)
    {
        // If other code has changed the target's scale meanwhile, the animation ends and leaves the scale alone.
        if (Target.LocalScale != animatedScale)
            scaleTween!.Kill();
        else
            Target.LocalScale = animatedScale = scale;
    }
}
