namespace Pavik.Engine;

/// <summary>A slider, with which the player chooses a number.</summary>
internal sealed class GuiSlider : GuiNode
{
    private const float UsualWidth = 120;
    private const float UsualHeight = 40;
    private const float ThumbWidth = 40;
    private const float LeastStep = 0.5f;

    private float share;
    private GuiStyle thumb = GuiStyle.Button;
    private bool isHeld;

    public override bool IsSolid => true;

    private GuiGroove Groove => new(Area.Width, Math.Min(ThumbWidth, Area.Width));

    /// <summary>Returns the value, changed by the press if there is one.</summary>
    public float Move(float value, float least, float most, GuiPress? press, GuiStyle thumbStyle)
    {
        thumb = thumbStyle;
        isHeld = press is { IsOver: false };
        var range = most - least;
        share = range > 0 ? Math.Clamp((value - least) / range, 0, 1) : 0;
        if (press is null)
            return value;
        var dragged = Groove.Drag(press, 0, share);
        // As long as the thumb has not moved, the exact value stays; otherwise just holding the thumb could round it.
        if (Math.Abs(Groove.FindThumb(dragged) - Groove.FindThumb(share)) < LeastStep)
            return value;
        share = dragged;
        return least + range * share;
    }

    public override void Draw(GuiBrush brush)
    {
        base.Draw(brush);
        brush.AddThumb(thumb, this, new Rect(Groove.FindThumb(share), 0, Groove.Thumb, Area.Height), isHeld);
    }

    protected override float MeasureWidth() => UsualWidth;

    protected override float MeasureHeight(float width) => UsualHeight;
}
