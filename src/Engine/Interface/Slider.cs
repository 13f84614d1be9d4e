namespace Pavik.Engine;

/// <summary>A control that picks a number by dragging a handle along its parent.</summary>
public sealed class Slider : Selectable, IDragListener
{
    [TemplateField] private float value;
    private Vector2 gripOffset;

    /// <summary>A rectangle that reaches from the low end of its parent to the value.</summary>
    [field: TemplateField]
    public RectTransform? Fill { get; set; }

    /// <summary>The handle that can be dragged; it stands at the value, within its parent.</summary>
    [field: TemplateField]
    public RectTransform? Handle { get; set; }

    /// <summary>The share of its parent that the handle takes, as on a scroll bar; 0 leaves it its own size.</summary>
    [field: TemplateField]
    public float HandleSizeRatio
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            PlaceFillAndHandle();
        }
    }

    /// <summary>Raised with the new value, also when code sets it, but only when it really changes.</summary>
    [field: TemplateField]
    public EngineEvent<float> Changed { get; set; } = new();

    [field: TemplateField]
    public float Min { get; set => ChangeSetting(ref field, value); }

    [field: TemplateField]
    public float Max { get; set => ChangeSetting(ref field, value); } = 1;

    [field: TemplateField]
    public bool UsesWholeNumbers { get; set => ChangeSetting(ref field, value); }

    [field: TemplateField]
    public SliderDirection Direction { get; set => ChangeSetting(ref field, value); }

    /// <summary>The value, which is always kept between the two ends.</summary>
    public float Value
    {
        get => value;
        set => SetValue(value, tells: true);
    }

    /// <summary>How far the value is on the way from the low end to the high one.</summary>
    public float NormalizedValue => Max > Min ? (value - Min) / (Max - Min) : 0;

    private bool IsReversed => Direction is SliderDirection.Left or SliderDirection.Down;

    private bool IsVertical => Direction is SliderDirection.Up or SliderDirection.Down;

    public void SetSilently(float newValue) => SetValue(newValue, tells: false);

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        gripOffset = Vector2.Zero;
        if (Handle is not null && Handle.TryGetLocalPoint(pointer.Position, pointer.Camera, out var onHandle) && Handle.Rect.Contains(onHandle))
            gripOffset = onHandle;
        else
            FollowPointer(pointer);
    }

    public void OnDrag(PointerEvent pointer) => FollowPointer(pointer);

    internal override void RegisterWithEngine()
    {
        base.RegisterWithEngine();
        PlaceFillAndHandle();
    }

    private void ChangeSetting<TSetting>(ref TSetting setting, TSetting newSetting)
    {
        setting = newSetting;
        SetValue(value, tells: true);
        PlaceFillAndHandle();
    }

    private void SetValue(float newValue, bool tells)
    {
        newValue = MathF.Max(Min, MathF.Min(Max, UsesWholeNumbers ? MathF.Round(newValue) : newValue));
        if (newValue == value)
            return;
        value = newValue;
        PlaceFillAndHandle();
        if (tells)
            Changed.Invoke(value);
    }

    private void FollowPointer(PointerEvent pointer)
    {
        if (!IsUsable || (Handle ?? Fill)?.Parent is not RectTransform track || !track.TryGetLocalPoint(pointer.Position, pointer.Camera, out var point))
            return;
        var along = (point - gripOffset - track.Rect.Min) / track.Rect.Size;
        var share = ((IsVertical ? along.Y : along.X) - HandleSizeRatio / 2) / Math.Max(0.001f, 1 - HandleSizeRatio);
        Value = Min + (Max - Min) * (IsReversed ? 1 - share : share);
    }

    private void PlaceFillAndHandle()
    {
        var place = IsReversed ? 1 - NormalizedValue : NormalizedValue;
        if (Fill is not null && IsReversed)
            Stretch(Fill, place, 1);
        else if (Fill is not null)
            Stretch(Fill, 0, place);
        if (Handle is not null)
            Stretch(Handle, place * (1 - HandleSizeRatio), place * (1 - HandleSizeRatio) + HandleSizeRatio);
    }

    private void Stretch(RectTransform part, float from, float to)
    {
        part.AnchorMin = IsVertical ? part.AnchorMin with { Y = from } : part.AnchorMin with { X = from };
        part.AnchorMax = IsVertical ? part.AnchorMax with { Y = to } : part.AnchorMax with { X = to };
    }
}
