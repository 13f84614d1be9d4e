using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>A row or column of controls. It can also hold controls with a place of their own.</summary>
internal class GuiContainer : GuiNode
{
    private const int MaxSpareChildren = 64;

    private readonly List<GuiNode> children = [];
    private bool hasPositionedChildren;
    private bool stretchesVertically;

    /// <summary>How many controls this pass has drawn in the container so far.</summary>
    public int DrawnChildCount { get; private set; }

    /// <summary>0 for a row, 1 for a column.</summary>
    public int Axis { get; set; } = 1;

    /// <summary>Whether the container cuts off what reaches over its edges.</summary>
    public bool ClipsContent { get; set; }

    public override bool BlocksPointers => Style.BackgroundColor.A > 0 || Style.BackgroundSprite is not null;

    protected override bool AllowsOverflow => hasPositionedChildren && !ClipsContent;

    /// <summary>The room that is kept free at the left of the content and above it.</summary>
    protected virtual Vector2 LeadingPadding => Style.Padding;

    /// <summary>The room that is kept free at the right of the content and below it.</summary>
    protected virtual Vector2 TrailingPadding => Style.Padding;

    protected Vector2 NeededContentSize { get; private set; }

    /// <summary>The controls that this pass has drawn in the container so far.</summary>
    public Span<GuiNode> DrawnChildren => CollectionsMarshal.AsSpan(children)[..DrawnChildCount];

    public void BeginPass()
    {
        // Keeps some controls that the last pass did not draw, because lists often change their length, but not thousands of them after a long list has gone.
        if (children.Count > DrawnChildCount * 2 + MaxSpareChildren)
            RemoveUndrawnChildren();
        DrawnChildCount = 0;
        hasPositionedChildren = false;
    }

    /// <summary>Returns the next control of the container: the one that was here in the last pass if class and key are the same, or else a new one.</summary>
    public T GetOrCreateNextChild<T>(int key, int pass) where T : GuiNode, new()
    {
        var index = DrawnChildCount++;
        if (index == children.Count || children[index].GetType() != typeof(T) || children[index].Key != key)
            EnsureChildAt<T>(index, key);
        var node = (T)children[index];
        if (node.LastDrawnPass != pass - 1)
            node.Area = default;
        node.LastDrawnPass = pass;
        return node;
    }

    /// <summary>Removes the controls that this pass has not drawn.</summary>
    public void RemoveUndrawnChildren() => children.RemoveRange(DrawnChildCount, children.Count - DrawnChildCount);

    public void OnPositionedChildAdded() => hasPositionedChildren = true;

    public override bool IsElastic(int axis) => axis == 0 ? base.IsElastic(axis) : stretchesVertically && FixedHeight <= 0;

    protected override float MeasureWidth()
    {
        stretchesVertically = false;
        var needed = 0f;
        foreach (var child in DrawnChildren)
        {
            child.UpdateNeededWidth();
            if (child.FixedArea is not null)
                continue;
            stretchesVertically |= child.IsElastic(axis: 1);
            var width = child.NeededSize.X + child.Style.Margin * 2;
            needed = Axis == 0 ? needed + width : Math.Max(needed, width);
        }

        NeededContentSize = new Vector2(needed, 0);
        return needed + LeadingPadding.X + TrailingPadding.X;
    }

    protected override float MeasureHeight(float width)
    {
        var room = GetContentWidth(width - LeadingPadding.X - TrailingPadding.X);
        if (Axis == 0)
            GuiLengthDistributor.Distribute(DrawnChildren, Axis, room);
        var needed = 0f;
        foreach (var child in DrawnChildren)
        {
            if (child.FixedArea is { } place)
            {
                child.SetWidthAndMeasureHeight(place.Width);
                continue;
            }

            var margins = child.Style.Margin * 2;
            child.SetWidthAndMeasureHeight(Axis == 0 ? child.AssignedSize.X : GetWidthInColumn(child, room - margins));
            var height = child.NeededSize.Y + margins;
            needed = Axis == 0 ? Math.Max(needed, height) : needed + height;
        }

        NeededContentSize = NeededContentSize with { Y = needed };
        return needed + LeadingPadding.Y + TrailingPadding.Y;
    }

    /// <summary>The width of the content if there is this much room for it.</summary>
    protected virtual float GetContentWidth(float room) => room;

    protected override void PlaceContent(in GuiPlacementContext view)
    {
        var content = view with { UpperLeft = new Vector2(ScreenArea.X, ScreenArea.MaxY) };
        PlaceChildren(Area.Height - LeadingPadding.Y - TrailingPadding.Y, ClipsContent ? content with { ClipArea = ClipArea.Intersect(ScreenArea) } : content);
    }

    protected void PlaceChildren(float height, in GuiPlacementContext view)
    {
        if (Axis == 1)
            GuiLengthDistributor.Distribute(DrawnChildren, Axis, height);
        var at = LeadingPadding;
        foreach (var child in DrawnChildren)
        {
            if (child.FixedArea is { } place)
            {
                child.PlaceInArea(place, view);
                continue;
            }

            var margin = child.Style.Margin;
            if (Axis == 0)
                child.AssignedSize.Y = child.FixedHeight > 0 ? child.FixedHeight : height - margin * 2;
            child.PlaceInArea(new Rect(at.X + margin, at.Y + margin, child.AssignedSize.X, child.AssignedSize.Y), view);
            at[Axis] += child.AssignedSize[Axis] + margin * 2;
        }
    }

    private static float GetWidthInColumn(GuiNode child, float room)
        => child.SizeConstraints.Width > 0 ? child.SizeConstraints.Width : Math.Min(room, child.GetMaxLength(axis: 0));

    private void EnsureChildAt<T>(int index, int key) where T : GuiNode, new()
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
