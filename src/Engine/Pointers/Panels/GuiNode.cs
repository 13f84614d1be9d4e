namespace Pavik.Engine;

/// <summary>A control or container of the panels, with its settings from this pass and its place from the last one.</summary>
internal abstract class GuiNode
{
    private int lastVisiblePass;

    public GuiContainer? Parent { get; set; }

    /// <summary>Identifies windows and components, so that they keep their state even if they are drawn in another order.</summary>
    public int Key { get; set; }

    /// <summary>The last pass in which the control was drawn.</summary>
    public int LastDrawnPass { get; set; }

    public GuiStyle Style { get; set; } = GuiStyle.Label;

    public GuiSize SizeConstraints { get; set; }

    /// <summary>A fixed place in the container; null if the row or column decides the place.</summary>
    public Rect? FixedArea { get; set; }

    /// <summary>Where the control stands in its container, from the container's upper left, y down; empty for a new control until the pass is over.</summary>
    public Rect Area { get; set; }

    /// <summary>Where the control is on the screen, from the screen's lower left.</summary>
    public Rect ScreenArea { get; private set; }

    /// <summary>The part of the screen outside of which nothing of the control is drawn.</summary>
    public Rect ClipArea { get; private set; }

    /// <summary>Pixels of the screen for each unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Whether pointers hit this control, and not what lies behind it.</summary>
    public virtual bool BlocksPointers => false;

    public virtual string Tooltip => "";

    /// <summary>The size for which the control asks, without its margin. This is a field and not a property, so that code can set one axis of it.</summary>
    public Vector2 NeededSize;

    /// <summary>The size that the container gives this control.</summary>
    public Vector2 AssignedSize;

    public float FixedHeight => SizeConstraints.Height > 0 ? SizeConstraints.Height : Style.Height;

    protected Vector2 ContentSize => Area.Size - Style.Padding * 2;

    public bool Contains(Vector2 point) => ScreenArea.Contains(point) && ClipArea.Contains(point);

    /// <summary>Converts a point of the screen, measured from its lower left, to one from this control's upper left.</summary>
    public Vector2 ToLocal(Vector2 point) => new((point.X - ScreenArea.X) / Scale, (ScreenArea.MaxY - point.Y) / Scale);

    public Rect ToScreen(Rect local) => new(ScreenArea.X + local.X * Scale, ScreenArea.MaxY - local.MaxY * Scale, local.Width * Scale, local.Height * Scale);

    /// <summary>Whether the container may make the control larger or smaller along this axis than the control asks for.</summary>
    public virtual bool IsElastic(int axis) => axis == 0 && SizeConstraints.Width <= 0;

    public float GetMaxLength(int axis) => axis == 0 && SizeConstraints.MaxWidth > 0 ? SizeConstraints.MaxWidth : float.PositiveInfinity;

    /// <summary>Finds the width that the control asks for; containers first ask those inside them.</summary>
    public void UpdateNeededWidth()
    {
        var content = MeasureWidth();
        NeededSize.X = SizeConstraints.Width > 0 ? SizeConstraints.Width : Math.Min(content, GetMaxLength(axis: 0));
    }

    /// <summary>Gives the control its width, and finds the height that it asks for at this width.</summary>
    public void SetWidthAndMeasureHeight(float width)
    {
        AssignedSize.X = width;
        var content = MeasureHeight(width);
        NeededSize.Y = FixedHeight > 0 ? FixedHeight : content;
    }

    public void PlaceInArea(Rect area, in GuiPlacementContext view)
    {
        Area = area;
        Scale = view.Scale;
        ClipArea = view.ClipArea;
        ScreenArea = new Rect(view.UpperLeft.X + area.X * Scale, view.UpperLeft.Y - area.MaxY * Scale, area.Width * Scale, area.Height * Scale);
        if (ScreenArea.Overlaps(ClipArea))
        {
            if (lastVisiblePass != view.PassNumber - 1)
                InvalidateGlyphs();
            lastVisiblePass = view.PassNumber;
            view.VisibleNodes.Add(this);
        }
        else if (!AllowsOverflow)
        {
            return;
        }

        PlaceContent(view);
    }

    public virtual void Draw(GuiPainter painter) => painter.AddBackground(this, isLit: false);

    /// <summary>Brings the letters up to date and returns the parts of the glyph atlas that they show.</summary>
    public virtual uint PrepareGlyphs() => 0;

    public virtual void InvalidateGlyphs() { }

    /// <summary>Whether controls inside this one can be visible although this one is not.</summary>
    protected virtual bool AllowsOverflow => false;

    protected abstract float MeasureWidth();

    protected abstract float MeasureHeight(float width);

    protected virtual void PlaceContent(in GuiPlacementContext view) { }
}
