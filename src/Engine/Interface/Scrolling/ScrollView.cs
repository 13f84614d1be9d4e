namespace Pavik.Engine;

/// <summary>Lets the player scroll content that is larger than its view, by dragging it or with the mouse wheel.</summary>
/// <remarks>Its OnLateFrame is called before that of most components, so that lists can still fill what has come into view.</remarks>
[FrameOrder(-100)]
public sealed class ScrollView : Component, IBeginDragListener, IDragListener, IEndDragListener, IWheelListener
{
    // Scrolling has ended when the content is slower than this, in units a second, or nearer than this to the place to which it springs back.
    private const float MinGlideSpeed = 1;
    private const float MinSpringDistance = 0.1f;

    // How far elastic content follows a pull beyond its end: at first by this share of the way, then less and less.
    private const float OverscrollFactor = 0.55f;

    // How quickly the measured speed follows the finger, and the content the mouse wheel: most of the way within 1/20 of a second.
    private const float SmoothingRate = 20;

    [TemplateField] private RectTransform? content;
    private Vector2 remainingWheelDistance;
    private Vector2 lastContentPosition;
    private Vector2 dragStartPoint;
    private Vector2 dragStartContentPosition;
    private bool isDragged;
    private bool isMovedByInput;
    private (Vector2 Position, Vector2 Size, Vector2 View) lastNotifiedState;

    /// <summary>The object that is scrolled; its parent is the view.</summary>
    public RectTransform? Content
    {
        get => content;
        set
        {
            content = value;
            ResetMovement();
        }
    }

    public RectTransform? Viewport => content?.Parent as RectTransform;

    [field: TemplateField]
    public bool ScrollsHorizontally { get; set; } = true;

    [field: TemplateField]
    public bool ScrollsVertically { get; set; } = true;

    [field: TemplateField]
    public ScrollMovement Movement { get; set; }

    /// <summary>About how long elastic content takes to spring back.</summary>
    [field: TemplateField]
    public float SpringSeconds { get; set; } = 0.1f;

    /// <summary>Whether the content glides on when the player lets it go.</summary>
    [field: TemplateField]
    public bool HasInertia { get; set; } = true;

    /// <summary>The share of its speed that gliding content keeps after a second.</summary>
    [field: TemplateField]
    public float SpeedKeptPerSecond { get; set; } = 0.135f;

    /// <summary>How far the content moves when the mouse wheel turns by one notch.</summary>
    [field: TemplateField]
    public float WheelStep { get; set; } = 120;

    /// <summary>A slider that shows and moves the part in view; it is connected when the scroll view is switched on.</summary>
    [field: TemplateField]
    public Slider? HorizontalBar { get; set; }

    [field: TemplateField]
    public Slider? VerticalBar { get; set; }

    /// <summary>Raised with the normalized position when it changes, no matter what has moved the content.</summary>
    [field: TemplateField]
    public EngineEvent<Vector2> Changed { get; set; } = new();

    /// <summary>How fast the scroll view is moving the content, in units a second; 0 while other code moves it.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Which part of the content is in view: 0 at the left and the bottom, 1 at the right and the top.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(NormalizedHorizontalPosition, NormalizedVerticalPosition);
        set => (NormalizedHorizontalPosition, NormalizedVerticalPosition) = (value.X, value.Y);
    }

    public float NormalizedHorizontalPosition
    {
        get => GetRange(0).NormalizedPosition;
        set => MoveContent(0, GetRange(0).GetDistanceTo(value));
    }

    public float NormalizedVerticalPosition
    {
        get => GetRange(1).NormalizedPosition;
        set => MoveContent(1, GetRange(1).GetDistanceTo(value));
    }

    private static float SmoothingFactor => 1 - MathF.Exp(-SmoothingRate * Time.UnscaledDelta);

    public void StopMovement() => Velocity = remainingWheelDistance = Vector2.Zero;

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (!IsRunning || Viewport?.TryGetLocalPoint(pointer.Position, pointer.Camera, out dragStartPoint) != true)
            return;
        StopMovement();
        dragStartContentPosition = content!.AnchoredPosition;
        isDragged = true;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!isDragged || Viewport is not { } view || !view.TryGetLocalPoint(pointer.Position, pointer.Camera, out var point))
            return;
        var pull = dragStartContentPosition + point - dragStartPoint - content!.AnchoredPosition;
        for (var axis = 0; axis < 2; axis++)
            if (CanScroll(axis))
                MoveContent(axis, GetElasticDistance(axis, pull[axis], view.Rect.Size[axis]));
    }

    public void OnEndDrag(PointerEvent pointer) => isDragged = false;

    public void OnWheel(PointerEvent pointer)
    {
        if (ScrollsVertically)
            remainingWheelDistance.Y -= pointer.WheelDelta * WheelStep;
        else if (ScrollsHorizontally)
            remainingWheelDistance.X += pointer.WheelDelta * WheelStep;
    }

    protected internal override void OnLateFrame()
    {
        if (!content.IsAlive() || Viewport is not { } view || Time.UnscaledDelta <= 0)
            return;
        ApplyWheelMovement();
        var moved = content.AnchoredPosition - lastContentPosition;
        if (isDragged)
            Velocity = Vector2.Lerp(Velocity, moved / Time.UnscaledDelta, SmoothingFactor);
        else if (isMovedByInput)
            Velocity = moved / Time.UnscaledDelta;
        else if (moved == Vector2.Zero)
            ApplyInertiaAndSpring();
        else
            // Something else moves the content, such as a tween or a window, and must not be disturbed.
            StopMovement();
        if (Movement == ScrollMovement.Clamped)
            content.AnchoredPosition += new Vector2(GetOverscrollCorrection(0, 0), GetOverscrollCorrection(1, 0));
        lastContentPosition = content.AnchoredPosition;

        var state = (lastContentPosition, content.Rect.Size, view.Rect.Size);
        if (state != lastNotifiedState)
        {
            lastNotifiedState = state;
            UpdateScrollBar(HorizontalBar, 0);
            UpdateScrollBar(VerticalBar, 1);
            Changed.Invoke(NormalizedPosition);
        }

        if (isMovedByInput && !isDragged)
            Velocity = Vector2.Zero;
        isMovedByInput = false;
    }

    internal override void RegisterWithEngine()
    {
        ResetMovement();
        HorizontalBar?.Changed.Add(OnHorizontalBarChanged);
        VerticalBar?.Changed.Add(OnVerticalBarChanged);
    }

    internal override void UnregisterFromEngine()
    {
        ResetMovement();
        HorizontalBar?.Changed.Remove(OnHorizontalBarChanged);
        VerticalBar?.Changed.Remove(OnVerticalBarChanged);
    }

    private void ResetMovement()
    {
        StopMovement();
        isDragged = isMovedByInput = false;
        lastContentPosition = content?.AnchoredPosition ?? default;
    }

    private bool CanScroll(int axis) => axis == 0 ? ScrollsHorizontally : ScrollsVertically;

    private ScrollRange GetRange(int axis) => Viewport is { } view ? ScrollRange.Of(content!, view, axis) : default;

    /// <summary>Returns what must be added to a movement so that the content does not end beyond its limits.</summary>
    private float GetOverscrollCorrection(int axis, float distance)
        => Movement == ScrollMovement.Unrestricted || !CanScroll(axis) ? 0 : GetRange(axis).GetOverscrollCorrection(distance);

    private void MoveContent(int axis, float distance)
    {
        if (content is null)
            return;
        var position = content.AnchoredPosition;
        position[axis] += distance;
        content.AnchoredPosition = position;
    }

    // How far the content follows a pull. Beyond its end, elastic content follows less and less, and never by more than the view's length.
    private float GetElasticDistance(int axis, float pull, float length)
    {
        var excess = -GetOverscrollCorrection(axis, pull);
        var followed = Movement == ScrollMovement.Elastic ? excess * OverscrollFactor / (MathF.Abs(excess) * OverscrollFactor / Math.Max(1, length) + 1) : 0;
        return pull - excess + followed;
    }

    private void MoveByInput(int axis, float distance)
    {
        MoveContent(axis, distance + GetOverscrollCorrection(axis, distance));
        isMovedByInput = true;
    }

    private void OnHorizontalBarChanged(float share) => MoveByInput(0, GetRange(0).GetDistanceTo(share));

    private void OnVerticalBarChanged(float share) => MoveByInput(1, GetRange(1).GetDistanceTo(share));

    private void UpdateScrollBar(Slider? bar, int axis)
    {
        if (!bar.IsAlive())
            return;
        var range = GetRange(axis);
        var length = Viewport!.Rect.Size[axis];
        bar.HandleSizeRatio = length / (length + range.Length);
        bar.SetSilently(range.NormalizedPosition);
    }

    private void ApplyWheelMovement()
    {
        if (remainingWheelDistance == Vector2.Zero)
            return;
        var step = remainingWheelDistance.LengthSquared() < 1 ? remainingWheelDistance : remainingWheelDistance * SmoothingFactor;
        remainingWheelDistance -= step;
        MoveByInput(0, step.X);
        MoveByInput(1, step.Y);
    }

    private void ApplyInertiaAndSpring()
    {
        if (Velocity != Vector2.Zero && HasNewTouch())
            StopMovement();
        var speeds = Velocity;
        for (var axis = 0; axis < 2; axis++)
        {
            var speed = CanScroll(axis) ? speeds[axis] : 0;
            var excess = Movement == ScrollMovement.Elastic ? -GetOverscrollCorrection(axis, 0) : 0;
            if (MathF.Abs(excess) > MinSpringDistance)
            {
                MoveContent(axis, CalculateSpringStep(excess, ref speed));
            }
            else
            {
                speed = HasInertia && MathF.Abs(speed) > MinGlideSpeed ? speed * MathF.Pow(SpeedKeptPerSecond, Time.UnscaledDelta) : 0;
                MoveContent(axis, speed * Time.UnscaledDelta);
            }

            speeds[axis] = speed;
        }

        Velocity = speeds;
    }

    // A critically damped spring, worked out exactly, so that the motion does not depend on how long frames take.
    private float CalculateSpringStep(float excess, ref float speed)
    {
        var rate = 2 / Math.Max(0.001f, SpringSeconds);
        var drift = (speed + rate * excess) * Time.UnscaledDelta;
        var ease = MathF.Exp(-rate * Time.UnscaledDelta);
        speed = (speed - rate * drift) * ease;
        var left = (excess + drift) * ease;
        if (MathF.Abs(left) > MinSpringDistance)
            return left - excess;
        speed = 0;
        return -excess;
    }

    // Whether a finger was just put on the view. That stops gliding content, also when a button in it takes the press.
    private bool HasNewTouch()
    {
        foreach (var touch in Input.Touches)
            if (touch.Phase == TouchPhase.Began
                && Viewport!.TryGetLocalPoint(touch.Position, GetComponentInParent<Canvas>()?.ViewingCamera, out var point)
                && Viewport.Rect.Contains(point))
                return true;
        return false;
    }
}
