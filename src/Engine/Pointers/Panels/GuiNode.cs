namespace Pavik.Engine;

/// <summary>A control or container of the panels: what it is in this pass, and where it stood after the last one.</summary>
internal abstract class GuiNode
{
    private int lastShown;

    public GuiContainer? Parent { get; set; }

    /// <summary>Tells windows and components apart, which keep their state wherever they come in the pass.</summary>
    public int Key { get; set; }

    /// <summary>The last pass in which it was drawn.</summary>
    public int Pass { get; set; }

    public GuiStyle Style { get; set; } = GuiStyle.Label;

    public GuiSize Size { get; set; }

    /// <summary>A place of its own in the container; none for what is laid out.</summary>
    public Rect? Place { get; set; }

    /// <summary>In its container, from that one's upper left, y down; empty for a new one until the pass is over.</summary>
    public Rect Area { get; set; }

    /// <summary>The same on the screen, from its lower left.</summary>
    public Rect Shown { get; private set; }

    /// <summary>The part of the screen beyond which nothing of it is seen.</summary>
    public Rect Clip { get; private set; }

    /// <summary>Pixels of the screen for each unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Whether it keeps pointers from what lies behind.</summary>
    public virtual bool IsSolid => false;

    public virtual string Hint => "";

    /// <summary>What it asks for, without its margin. A field, as the next one, because it is written by axis.</summary>
    public Vector2 Needed;

    /// <summary>What its container grants.</summary>
    public Vector2 Given;

    public float FixedHeight => Size.Height > 0 ? Size.Height : Style.Height;

    protected Vector2 ContentSize => Area.Size - Style.Padding * 2;

    public bool Contains(Vector2 point) => Shown.Contains(point) && Clip.Contains(point);

    /// <summary>From the screen's lower left to this control's upper left.</summary>
    public Vector2 ToLocal(Vector2 point) => new((point.X - Shown.X) / Scale, (Shown.Top - point.Y) / Scale);

    public Rect ToScreen(Rect local) => new(Shown.X + local.X * Scale, Shown.Top - local.Top * Scale, local.Width * Scale, local.Height * Scale);

    /// <summary>Whether it can take more or less than it asks for along its container.</summary>
    public virtual bool IsElastic(int axis) => axis == 0 && Size.Width <= 0;

    public float MostAlong(int axis) => axis == 0 && Size.LargestWidth > 0 ? Size.LargestWidth : float.PositiveInfinity;

    /// <summary>From the innermost outwards, the width that each asks for.</summary>
    public void FindWidth()
    {
        var content = MeasureWidth();
        Needed.X = Size.Width > 0 ? Size.Width : Math.Min(content, MostAlong(axis: 0));
    }

    /// <summary>Grants a width, by which the height is found that it asks for.</summary>
    public void SetWidth(float width)
    {
        Given.X = width;
        var content = MeasureHeight(width);
        Needed.Y = FixedHeight > 0 ? FixedHeight : content;
    }

    public void Put(Rect area, in GuiView view)
    {
        Area = area;
        Scale = view.Scale;
        Clip = view.Clip;
        Shown = new Rect(view.Corner.X + area.X * Scale, view.Corner.Y - area.Top * Scale, area.Width * Scale, area.Height * Scale);
        if (Shown.Overlaps(Clip))
        {
            if (lastShown != view.Pass - 1)
                LoseGlyphs();
            lastShown = view.Pass;
            view.Visible.Add(this);
        }
        else if (!ReachesOut)
        {
            return;
        }

        PutContent(view);
    }

    public virtual void Draw(GuiBrush brush) => brush.AddBackground(this, isLit: false);

    /// <summary>Brings the letters up to date and returns the parts of the glyph atlas that they show.</summary>
    public virtual uint PrepareGlyphs() => 0;

    public virtual void LoseGlyphs() { }

    /// <summary>Whether something in it can be seen although it itself lies out of sight.</summary>
    protected virtual bool ReachesOut => false;

    protected abstract float MeasureWidth();

    protected abstract float MeasureHeight(float width);

    protected virtual void PutContent(in GuiView view) { }
}
