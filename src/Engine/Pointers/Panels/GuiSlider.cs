namespace Pavik.Engine;

/// <summary>A slider, with which the player chooses a number.</summary>
internal sealed class GuiSlider : GuiNode
{
    private const float DefaultWidth = 120;
    private const float DefaultHeight = 40;
    private const float ThumbWidth = 40;
    private const float MinThumbStep = 0.5f;

    private float normalizedValue;
    private GuiStyle currentThumbStyle = GuiStyle.Button;
    private bool isHeld;

    public override bool BlocksPointers => true;

    private GuiSliderGroove Groove => new(Area.Width, Math.Min(ThumbWidth, Area.Width));

    /// <summary>Returns the value, changed by the press if there is one.</summary>
    public float UpdateValue(float value, float least, float most, GuiPress? press, GuiStyle thumbStyle)
    {
        currentThumbStyle = thumbStyle;
        isHeld = press is { HasEnded: false };
        var range = most - least;
        normalizedValue = range > 0 ? Math.Clamp((value - least) / range, 0, 1) : 0;
        if (press is null)
            return value;
        var dragged = Groove.DragThumb(press, 0, normalizedValue);
        // As long as the thumb has not moved, the exact value stays; otherwise just holding the thumb could round it.
        if (Math.Abs(Groove.GetThumbOffset(dragged) - Groove.GetThumbOffset(normalizedValue)) < MinThumbStep)
            return value;
        normalizedValue = dragged;
        return least + range * normalizedValue;
    }

    public override void Draw(GuiPainter painter)
    {
        base.Draw(painter);
        painter.AddSliderThumb(currentThumbStyle, this, new Rect(Groove.GetThumbOffset(normalizedValue), 0, Groove.ThumbLength, Area.Height), isHeld);
    }

    protected override float MeasureWidth() => DefaultWidth;

    protected override float MeasureHeight(float width) => DefaultHeight;
}
