using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>A row or column of controls. It can also hold controls with a place of their own.</summary>
internal class GuiContainer : GuiNode
{
    private const int SpareChildren = 64;

    private readonly List<GuiNode> children = [];
    private bool hasPlaced;
    private bool stretchesDown;

    /// <summary>How many controls this pass has drawn in the container so far.</summary>
    public int Count { get; private set; }

    /// <summary>0 for a row, 1 for a column.</summary>
    public int Axis { get; set; } = 1;

    /// <summary>Whether the container cuts off what reaches over its edges.</summary>
    public bool Clips { get; set; }

    public override bool IsSolid => Style.Background.A > 0 || Style.Picture is not null;

    protected override bool ReachesOut => hasPlaced && !Clips;

    /// <summary>The room that is kept free at the left of the content and above it.</summary>
    protected virtual Vector2 RoomBefore => Style.Padding;

    /// <summary>The room that is kept free at the right of the content and below it.</summary>
    protected virtual Vector2 RoomAfter => Style.Padding;

    protected Vector2 NeededByContent { get; private set; }

    /// <summary>The controls that this pass has drawn in the container so far.</summary>
    public Span<GuiNode> Drawn => CollectionsMarshal.AsSpan(children)[..Count];

    public void Begin()
    {
        // Keeps some controls that the last pass did not draw, because lists often change their length, but not thousands of them after a long list has gone.
        if (children.Count > Count * 2 + SpareChildren)
            DropRest();
        Count = 0;
        hasPlaced = false;
    }

    /// <summary>Returns the control for the next place in the container: the one that had this place in the last pass, if it has the same class and key, or else a new one.</summary>
    public T Next<T>(int key, int pass) where T : GuiNode, new()
    {
        var index = Count++;
        if (index == children.Count || children[index].GetType() != typeof(T) || children[index].Key != key)
            Prepare<T>(index, key);
        var node = (T)children[index];
        if (node.Pass != pass - 1)
            node.Area = default;
        node.Pass = pass;
        return node;
    }

    /// <summary>Removes the controls that this pass has not drawn.</summary>
    public void DropRest() => children.RemoveRange(Count, children.Count - Count);

    public void NotePlaced() => hasPlaced = true;

    public override bool IsElastic(int axis) => axis == 0 ? base.IsElastic(axis) : stretchesDown && FixedHeight <= 0;

    protected override float MeasureWidth()
    {
        stretchesDown = false;
        var needed = 0f;
        foreach (var child in Drawn)
        {
            child.FindWidth();
            if (child.Place is not null)
                continue;
            stretchesDown |= child.IsElastic(axis: 1);
            var width = child.Needed.X + child.Style.Margin * 2;
            needed = Axis == 0 ? needed + width : Math.Max(needed, width);
        }

        NeededByContent = new Vector2(needed, 0);
        return needed + RoomBefore.X + RoomAfter.X;
    }

    protected override float MeasureHeight(float width)
    {
        var room = FindContentWidth(width - RoomBefore.X - RoomAfter.X);
        if (Axis == 0)
            GuiSharing.Share(Drawn, Axis, room);
        var needed = 0f;
        foreach (var child in Drawn)
        {
            if (child.Place is { } place)
            {
                child.SetWidth(place.Width);
                continue;
            }

            var margins = child.Style.Margin * 2;
            child.SetWidth(Axis == 0 ? child.Given.X : WidthInColumn(child, room - margins));
            var height = child.Needed.Y + margins;
            needed = Axis == 0 ? Math.Max(needed, height) : needed + height;
        }

        NeededByContent = NeededByContent with { Y = needed };
        return needed + RoomBefore.Y + RoomAfter.Y;
    }

    /// <summary>The width of the content if there is this much room for it.</summary>
    protected virtual float FindContentWidth(float room) => room;

    protected override void PutContent(in GuiView view)
    {
        var content = view with { Corner = new Vector2(Shown.X, Shown.Top) };
        PutChildren(Area.Height - RoomBefore.Y - RoomAfter.Y, Clips ? content with { Clip = Clip.CutTo(Shown) } : content);
    }

    protected void PutChildren(float height, in GuiView view)
    {
        if (Axis == 1)
            GuiSharing.Share(Drawn, Axis, height);
        var at = RoomBefore;
        foreach (var child in Drawn)
        {
            if (child.Place is { } place)
            {
                child.Put(place, view);
                continue;
            }

            var margin = child.Style.Margin;
            if (Axis == 0)
                child.Given.Y = child.FixedHeight > 0 ? child.FixedHeight : height - margin * 2;
            child.Put(new Rect(at.X + margin, at.Y + margin, child.Given.X, child.Given.Y), view);
            at[Axis] += child.Given[Axis] + margin * 2;
        }
    }

    private static float WidthInColumn(GuiNode child, float room)
        => child.Size.Width > 0 ? child.Size.Width : Math.Min(room, child.MostAlong(axis: 0));

    private void Prepare<T>(int index, int key) where T : GuiNode, new()
    {
        for (var i = index + 1; key != 0 && i < children.Count; i++)
        {
            if (children[i].Key != key || children[i].GetType() != typeof(T))
                continue;
            (children[index], children[i]) = (children[i], children[index]);
            return;
        }

        var added = new T { Parent = this, Key = key };
        // A control that has a key may still be drawn later in this pass, so it is not replaced.
        if (index == children.Count || children[index].Key != 0)
            children.Insert(index, added);
        else
            children[index] = added;
    }
}
