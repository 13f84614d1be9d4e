namespace Pavik.Engine;

/// <summary>A row or column that can be larger than its place, with bars that move it.</summary>
internal sealed class GuiScrollView : GuiContainer
{
    private const float LeastThumb = 40;
    private const float WheelStep = 90;

    private GuiSkin skin = GuiSkin.Usual;
    private ScrollAxes axes;
    private int heldBar = -1;
    private Vector2 told;
    private Vector2 position;
    private Vector2 seen;
    private Vector2 range;

    public override bool IsSolid => true;

    protected override Vector2 RoomAfter => new(
        GoesAlong(axis: 1) ? skin.VerticalBarWidth : 0,
        GoesAlong(axis: 0) ? skin.HorizontalBarHeight : 0);

    public void Set(ScrollAxes newAxes, GuiSkin newSkin)
    {
        axes = newAxes;
        skin = newSkin;
        Axis = axes == ScrollAxes.Horizontal ? 0 : 1;
    }

    public bool CanMove(int axis) => range[axis] > 0;

    /// <summary>Whether turning the wheel in this direction would move the content.</summary>
    public bool CanTurn(float wheel)
    {
        var axis = range.Y > 0 ? 1 : 0;
        return wheel > 0 ? position[axis] > 0 : position[axis] < range[axis];
    }

    /// <summary>Returns the position after the player's input in this frame.</summary>
    public Vector2 Move(Vector2 asked, GuiPointers pointers)
    {
        // The caller passes the position that the last call returned. Unless the caller has changed it, the position that was really shown counts, because that one was kept within the content.
        if (asked == told)
            asked = position;
        if (pointers.WheelTarget == this)
        {
            var axis = range.Y > 0 ? 1 : 0;
            asked[axis] = Math.Clamp(asked[axis] - pointers.Wheel * WheelStep, 0, range[axis]);
        }

        if (pointers.On(this) is not { } press)
            heldBar = -1;
        else
            Drag(press, ref asked);
        position = asked;
        told = asked;
        return asked;
    }

    public override bool IsElastic(int axis)
        => axis == 1 && GoesAlong(axis: 1) ? FixedHeight <= 0 : base.IsElastic(axis);

    public override void Draw(GuiBrush brush)
    {
        base.Draw(brush);
        for (var axis = 0; axis < 2; axis++)
        {
            if (!HasBar(axis))
                continue;
            var bar = FindBar(axis);
            brush.AddBox(skin.Groove, ToScreen(bar), Clip, Scale, isLit: false);
            var groove = FindGroove(axis);
            var from = groove.FindThumb(position[axis] / range[axis]);
            var thumb = axis == 0 ? bar with { X = from, Width = groove.Thumb } : bar with { Y = from, Height = groove.Thumb };
            brush.AddThumb(skin.Thumb, this, thumb, heldBar == axis);
        }
    }

    protected override float FindContentWidth(float room) => GoesAlong(axis: 0) ? Math.Max(room, NeededByContent.X) : room;

    protected override void PutContent(in GuiView view)
    {
        seen = Vector2.Max(Area.Size - RoomAfter, Vector2.Zero);
        var height = GoesAlong(axis: 1) ? Math.Max(seen.Y, NeededByContent.Y) : seen.Y;
        range = new Vector2(FindContentWidth(seen.X), height) - seen;
        position = Vector2.Clamp(position, Vector2.Zero, range);
        // Where no scroll bar is needed, content that reaches over the edge may show in the bar's place.
        var area = new Rect(0, 0, HasBar(1) ? seen.X : Area.Width, HasBar(0) ? seen.Y : Area.Height);
        PutChildren(height, view with
        {
            Corner = new Vector2(Shown.X - position.X * Scale, Shown.Top + position.Y * Scale),
            Clip = Clip.CutTo(ToScreen(area)),
        });
    }

    private void Drag(GuiPress press, ref Vector2 asked)
    {
        if (press.Phase == TouchPhase.Began)
            heldBar = FindBarAt(press.Start);
        if (heldBar < 0)
            asked = Vector2.Clamp(asked - press.Delta, Vector2.Zero, range);
        else if (range[heldBar] > 0)
            asked[heldBar] = range[heldBar] * FindGroove(heldBar).Drag(press, heldBar, position[heldBar] / range[heldBar]);
    }

    private bool GoesAlong(int axis) => (axes & (axis == 0 ? ScrollAxes.Horizontal : ScrollAxes.Vertical)) != 0;

    private bool HasBar(int axis) => range[axis] > 0.5f && RoomAfter[1 - axis] > 0;

    private Rect FindBar(int axis) => axis == 0 ? new Rect(0, seen.Y, seen.X, RoomAfter.Y) : new Rect(seen.X, 0, RoomAfter.X, seen.Y);

    /// <summary>Returns the axis of the scroll bar at this point, or -1 if no bar is there.</summary>
    private int FindBarAt(Vector2 point)
    {
        for (var axis = 0; axis < 2; axis++)
            if (HasBar(axis) && FindBar(axis).Contains(point))
                return axis;
        return -1;
    }

    private GuiGroove FindGroove(int axis)
        => new(seen[axis], Math.Min(seen[axis], Math.Max(LeastThumb, seen[axis] * seen[axis] / (seen[axis] + range[axis]))));
}
