/*
 * Shows content that can exceed its area, moved by wheel, by dragging the content or by dragging a
 * bar. In each pass Configure comes first, then UpdatePosition turns input into a position, using
 * the limits of the last placement. PlaceContent then computes new limits, clamps the position to
 * them and shifts the children by it. Draw and the hit test for bars read the same visibleSize and
 * maxPosition, so bars are pressed where they are drawn.
 */
namespace Pavik.Engine;

/// <summary>A row or column that can be larger than its place, with bars that move it.</summary>
internal sealed class GuiScrollView : GuiContainer
{
    private const float MinThumbLength = 40;
    private const float WheelStep = 90;

    private GuiSkin skin = GuiSkin.Default;
    private ScrollAxes axes;
    /// <summary>
    /// The axis of the bar that the current press holds, or -1. It is chosen when the press begins,
    /// so the pointer may leave the bar while dragging.
    /// </summary>
    private int heldBarAxis = -1;
    private Vector2 lastReturnedPosition;
    private Vector2 position;
    private Vector2 visibleSize;
    private Vector2 maxPosition;

    public override bool BlocksPointers => true;

    /// <summary>
    /// X is the width of the vertical bar and Y the height of the horizontal one. The room is kept
    /// even while no bar shows, so overflow on one axis does not shrink the other.
    /// </summary>
    protected override Vector2 TrailingPadding => new(
        AllowsAxis(axis: 1) ? skin.VerticalScrollBarWidth : 0,
        AllowsAxis(axis: 0) ? skin.HorizontalScrollBarHeight : 0);

    public void Configure(ScrollAxes newAxes, GuiSkin newSkin)
    {
        axes = newAxes;
        skin = newSkin;
        Axis = axes == ScrollAxes.Horizontal ? 0 : 1;
    }

    public bool CanScroll(int axis) => maxPosition[axis] > 0;

    /// <summary>Whether turning the wheel in this direction would move the content.</summary>
    public bool CanScrollByWheel(float wheel)
    {
        var axis = maxPosition.Y > 0 ? 1 : 0;
        return wheel > 0 ? position[axis] > 0 : position[axis] < maxPosition[axis];
    }

    /// <summary>Returns the position after the player's input in this frame.</summary>
    public Vector2 UpdatePosition(Vector2 asked, GuiPointers pointers)
    {
        // If the caller has not changed the position that the last call returned, the one that was really shown counts: it was kept within the content.
        if (asked == lastReturnedPosition)
            asked = position;
        if (pointers.WheelTarget == this)
        {
            var axis = maxPosition.Y > 0 ? 1 : 0;
            asked[axis] = Math.Clamp(asked[axis] - pointers.WheelDelta * WheelStep, 0, maxPosition[axis]);
        }

        if (pointers.FindPress(this) is not { } press)
            heldBarAxis = -1;
        else
            Drag(press, ref asked);
        // May still lie outside the content if the caller set it; PlaceContent corrects only the
        // field. If 500 is returned and then clamped to 300, the caller's next 500 equals
        // lastReturnedPosition and is read as 300.
        position = asked;
        lastReturnedPosition = asked;
        return asked;
    }

    public override bool IsElastic(int axis)
        => axis == 1 && AllowsAxis(axis: 1) ? FixedHeight <= 0 : base.IsElastic(axis);

    public override void Draw(GuiPainter painter)
    {
        base.Draw(painter);
        for (var axis = 0; axis < 2; axis++)
        {
            if (!HasScrollBar(axis))
                continue;
            var bar = GetScrollBarArea(axis);
            painter.AddBox(skin.SliderGroove, ToScreen(bar), ClipArea, Scale, isLit: false);
            var groove = CreateGroove(axis);
            var from = groove.GetThumbOffset(position[axis] / maxPosition[axis]);
            var thumb = axis == 0 ? bar with { X = from, Width = groove.ThumbLength } : bar with { Y = from, Height = groove.ThumbLength };
            painter.AddSliderThumb(skin.SliderThumb, this, thumb, heldBarAxis == axis);
        }
    }

    protected override float GetContentWidth(float room) => AllowsAxis(axis: 0) ? Math.Max(room, NeededContentSize.X) : room;

    protected override void PlaceContent(in GuiPlacementContext view)
    {
        visibleSize = Vector2.Max(Area.Size - TrailingPadding, Vector2.Zero);
        var height = AllowsAxis(axis: 1) ? Math.Max(visibleSize.Y, NeededContentSize.Y) : visibleSize.Y;
        // What does not fit, never below 0: 500 of content in a visible 300 leaves 200 to scroll.
        maxPosition = new Vector2(GetContentWidth(visibleSize.X), height) - visibleSize;
        position = Vector2.Clamp(position, Vector2.Zero, maxPosition);
        // Where no scroll bar is needed, content that reaches over the edge may show in the bar's place.
        var area = new Rect(0, 0, HasScrollBar(1) ? visibleSize.X : Area.Width, HasScrollBar(0) ? visibleSize.Y : Area.Height);
        // Screen y points up, so a greater position.Y raises the content.
        PlaceChildren(height, view with
        {
            UpperLeft = new Vector2(ScreenArea.X - position.X * Scale, ScreenArea.MaxY + position.Y * Scale),
            ClipArea = ClipArea.Intersect(ToScreen(area)),
        });
    }

    private void Drag(GuiPress press, ref Vector2 asked)
    {
        if (press.Phase == TouchPhase.Began)
            heldBarAxis = FindScrollBarAxis(press.LocalStartPosition);
        // Without a held bar the content follows the pointer: a delta of -10 moves the position
        // from 50 to 60.
        if (heldBarAxis < 0)
            asked = Vector2.Clamp(asked - press.Delta, Vector2.Zero, maxPosition);
        else if (maxPosition[heldBarAxis] is > 0 and var max)
            asked[heldBarAxis] = max * CreateGroove(heldBarAxis).DragThumb(press, heldBarAxis, position[heldBarAxis] / max);
    }

    private bool AllowsAxis(int axis) => (axes & (axis == 0 ? ScrollAxes.Horizontal : ScrollAxes.Vertical)) != 0;

    /// <summary>
    /// Half a unit of overflow, as from rounding, shows no bar. A bar's thickness lies on the other
    /// axis, hence 1 - axis.
    /// </summary>
    private bool HasScrollBar(int axis) => maxPosition[axis] > 0.5f && TrailingPadding[1 - axis] > 0;

    private Rect GetScrollBarArea(int axis)
        => axis == 0 ? new Rect(0, visibleSize.Y, visibleSize.X, TrailingPadding.Y) : new Rect(visibleSize.X, 0, TrailingPadding.X, visibleSize.Y);

    /// <summary>Returns the axis of the scroll bar at this point, or -1 if no bar is there.</summary>
    private int FindScrollBarAxis(Vector2 point)
    {
        for (var axis = 0; axis < 2; axis++)
            if (HasScrollBar(axis) && GetScrollBarArea(axis).Contains(point))
                return axis;
        return -1;
    }

    private GuiSliderGroove CreateGroove(int axis)
    {
        var length = visibleSize[axis];
        // The thumb takes the visible share of the groove: for a length of 300 and 200 to scroll,
        // 300 * 300 / 500 = 180. It is at least 40 long, unless the groove itself is shorter.
        var thumbLength = Math.Max(MinThumbLength, length * length / (length + maxPosition[axis]));
        return new GuiSliderGroove(length, Math.Min(length, thumbLength));
    }
}
