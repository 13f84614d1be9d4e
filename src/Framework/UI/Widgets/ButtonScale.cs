namespace Ferrox;

/// <summary>Lets something shrink under the finger and grow back.</summary>
public sealed class ButtonScale : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    private const float PulseSeconds = 0.05f;

    /// <summary>None takes the component's own object.</summary>
    public Transform? tweenTarget;

    public bool showHover;
    public float hoverDuration = 0.2f;

    /// <summary>Follows the control on the same object, if there is one: what cannot be used does not shrink.</summary>
    public bool showPressed = true;

    public float pressedDuration = 0.1f;

    /// <summary>For buttons that act again and again while they are held: a press leaves them alone, and <see cref="OnHold"/> lets them pulse.</summary>
    public bool IsRepeating;

    [TemplateField] private Vector3 hover = Vector3.One;
    [TemplateField] private Vector3 pressed = new(0.8f);
    private Vector3? startScale;
    private Vector3 shownScale;
    private Tween? running;
    private Tween? pulse;
    private bool isPressed;

    private Transform Target => tweenTarget.IsAlive() ? tweenTarget : tweenTarget = Transform;

    public void OnPointerEnter(PointerEvent pointer) => ShowHover(true);

    public void OnPointerExit(PointerEvent pointer) => ShowHover(false);

    public void OnPointerDown(PointerEvent pointer)
    {
        if (GetComponent<Selectable>() is { } control)
            showPressed = control.IsInteractable;
        if (!IsRepeating)
            ShowPress(true);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!IsRepeating)
            ShowPress(false);
    }

    /// <summary>One short pulse; calls while one runs are passed over.</summary>
    public void OnHold()
    {
        if (IsRepeating && pulse is not { IsDone: false })
            pulse = ScaleTo(pressed, PulseSeconds)?.OnFinished(() => pulse = ScaleTo(hover, PulseSeconds));
    }

    protected override void OnStarted() => Capture();

    // The release of a button that is gone is told to nobody.
    protected override void OnDisabled()
    {
        if (isPressed)
            ShowPress(false);
    }

    private void ShowHover(bool isOver)
    {
        if (showHover && !isPressed)
            ScaleBy(isOver ? hover : Vector3.One, hoverDuration);
    }

    private void ShowPress(bool isDown)
    {
        isPressed = isDown;
        if (!showPressed)
            return;
        var released = EventSystem.Current?.Selected == SceneObject ? hover : Vector3.One;
        ScaleBy(isDown ? pressed : released, pressedDuration);
    }

    // The scale of something hidden is no scale to come back to.
    private void Capture()
    {
        if (startScale is null && Target.LocalScale != Vector3.Zero)
            startScale = Target.LocalScale;
    }

    private void ScaleBy(Vector3 factor, float seconds)
    {
        Capture();
        if (startScale is { } start)
            ScaleTo(start * factor, seconds);
    }

    private Tween? ScaleTo(Vector3 end, float seconds)
    {
        running?.Kill();
        shownScale = Target.LocalScale;
        return shownScale == Vector3.Zero ? null : running = Tween
            .To(this, end, seconds, static on => on.shownScale, static (on, scale) => on.Show(scale))
            .Ease(Easing.QuadInOut);
    }

    private void Show(Vector3 scale)
    {
        // Whoever hides or shows the target meanwhile has its scale to himself.
        if (Target.LocalScale != shownScale)
            running!.Kill();
        else
            Target.LocalScale = shownScale = scale;
    }
}
