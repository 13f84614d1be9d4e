namespace Pavik.Engine;

/// <summary>The transform of an interface object: a rectangle whose place and size follow from anchors in the parent's rectangle.</summary>
public sealed class RectTransform : Transform
{
    private static readonly Vector2 Middle = new(0.5f, 0.5f);

    private Vector2 anchorMin = Middle;
    private Vector2 anchorMax = Middle;
    private Vector2 pivot = Middle;
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(100, 100);
    private Rect rect;
    private bool isRectStale = true;
    private bool isPositionStale = true;

    /// <summary>The lower left anchor as a share of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => SetAndInvalidateRect(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => SetAndInvalidateRect(ref anchorMax, value);
    }

    /// <summary>The point that the position refers to and about which the object turns, as a share of its own rectangle.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => SetAndInvalidateRect(ref pivot, value);
    }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get
        {
            Runtime.Current.LayoutQueue.ResolvePendingLayouts();
            return sizeDelta;
        }

        set => SetAndInvalidateRect(ref sizeDelta, value);
    }

    /// <summary>The pivot's place, measured from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            Runtime.Current.LayoutQueue.ResolvePendingLayouts();
            return anchoredPosition;
        }

        set
        {
            if (anchoredPosition == value)
                return;
            anchoredPosition = value;
            InvalidatePosition();
        }
    }

    public Vector3 AnchoredPosition3D
    {
        get => new(AnchoredPosition, LocalPosition.Z);
        set
        {
            LocalPosition = LocalPosition with { Z = value.Z };
            AnchoredPosition = new Vector2(value.X, value.Y);
        }
    }

    /// <summary>The way from the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - SizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>The way from the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + SizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    /// <summary>The rectangle around the pivot in the object's own space; always up to date, layouts included.</summary>
    public Rect Rect
    {
        get
        {
            UpdateLocalPosition();
            return rect;
        }
    }

    public float Width
    {
        get => Rect.Width;
        set => SizeDelta += new Vector2(value - Width, 0);
    }

    public float Height
    {
        get => Rect.Height;
        set => SizeDelta += new Vector2(0, value - Height);
    }

    // The size that the components were last told, and whether this rectangle is queued to be checked for a new one.
    internal Vector2 LastNotifiedSize { get; set; }

    internal bool IsSizeCheckQueued { get; set; }

    /// <summary>The layout data of this rectangle; null until the object has its first layout component.</summary>
    internal LayoutNode? LayoutNode { get; set; }

    /// <summary>The parent, if it has a group that places this rectangle.</summary>
    internal RectTransform? LayoutParent
        => Parent is RectTransform { LayoutNode.Group: not null } above && LayoutNode is not { IsIgnoredByParent: true } ? above : null;

    /// <summary>Makes the rectangle fill that of the parent.</summary>
    public void Stretch()
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = Vector2.Zero;
        AnchoredPosition = Vector2.Zero;
    }

    /// <summary>To be called by a component that is an <see cref="ILayoutElement"/> when the sizes that it wishes for have changed.</summary>
    public void InvalidateLayout() => Runtime.Current.LayoutQueue.InvalidateLayout(this);

    /// <summary>Writes the corners in the world: lower left, upper left, upper right and lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var local = Rect;
        var matrix = WorldMatrix;
        corners[0] = Vector3.Transform(new Vector3(local.X, local.Y, 0), matrix);
        corners[1] = Vector3.Transform(new Vector3(local.X, local.MaxY, 0), matrix);
        corners[2] = Vector3.Transform(new Vector3(local.MaxX, local.MaxY, 0), matrix);
        corners[3] = Vector3.Transform(new Vector3(local.MaxX, local.Y, 0), matrix);
    }

    /// <summary>Finds the point of this rectangle's plane that is seen at a point of the screen, in the object's own space.</summary>
    /// <param name="camera">The camera that sees the object; null on an overlay.</param>
    /// <returns>False when the plane cannot be seen: turned edge-on, squeezed to nothing or behind the camera.</returns>
    public bool TryGetLocalPoint(Vector2 screenPoint, Camera? camera, out Vector2 point)
        => new ScreenRay(screenPoint, camera).TryIntersect(this, out point);

    internal override void CopyPlacement(Transform source)
    {
        base.CopyPlacement(source);
        if (source is not RectTransform from)
            return;
        anchorMin = from.anchorMin;
        anchorMax = from.anchorMax;
        pivot = from.pivot;
        anchoredPosition = from.anchoredPosition;
        sizeDelta = from.sizeDelta;
        isRectStale = isPositionStale = true;
    }

    internal override void OnChildrenChanged()
    {
        if (LayoutNode is not null)
            InvalidateLayout();
    }

    /// <summary>Marks this rectangle and everything below it as out of date, so that they are measured again when they are next read.</summary>
    internal void InvalidateRect()
    {
        if (isRectStale)
            return;
        isRectStale = isPositionStale = true;
        if (!IsSizeCheckQueued)
            LastNotifiedSize = rect.Size;
        Runtime.Current.LayoutQueue.QueueSizeCheck(this);
        if (LayoutNode is not null)
            Runtime.Current.LayoutQueue.Add(LayoutNode);
        MarkMoved();
        for (var child = FirstChild; child is not null; child = child.NextSibling)
            if (child is RectTransform below)
                below.InvalidateRect();
    }

    /// <summary>Sets the place and size along one axis; <paramref name="start"/> is the distance from the parent's left or upper edge.</summary>
    internal void PlaceByLayout(int axis, float start, float size)
    {
        var anchor = (float)axis;
        var place = axis == 0 ? start + size * pivot.X : size * (pivot.Y - 1) - start;
        var isResized = sizeDelta[axis] != size || anchorMin[axis] != anchor || anchorMax[axis] != anchor;
        if (!isResized && anchoredPosition[axis] == place)
            return;
        anchorMin[axis] = anchorMax[axis] = anchor;
        sizeDelta[axis] = size;
        anchoredPosition[axis] = place;
        InvalidatePosition();
        if (isResized)
            InvalidateRect();
    }

    /// <summary>Changes the size along one axis. The anchors and the place of the pivot stay as they are.</summary>
    internal void ResizeByLayout(int axis, float size)
    {
        var change = size - Rect.Size[axis];
        // Ignores tiny changes from rounding; otherwise everything below would be laid out again each time.
        if (MathF.Abs(change) < 0.001f)
            return;
        sizeDelta[axis] += change;
        InvalidateRect();
    }

    internal override void UpdateLocalPosition()
    {
        Runtime.Current.LayoutQueue.ResolvePendingLayouts();
        if (!isPositionStale)
            return;
        var space = Parent is RectTransform above ? above.Rect : default;
        if (isRectStale)
        {
            var size = space.Size * (anchorMax - anchorMin) + sizeDelta;
            rect = new Rect(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
            isRectStale = false;
        }

        SetLocalXY(space.Min + space.Size * (anchorMin + (anchorMax - anchorMin) * pivot) + anchoredPosition);
        isPositionStale = false;
    }

    private protected override void OnLocalPositionSet(Vector3 value)
    {
        var now = LocalPosition;
        anchoredPosition += new Vector2(value.X - now.X, value.Y - now.Y);
    }

    private protected override void OnParentChanged()
    {
        isRectStale = false;
        InvalidateRect();
    }

    private void SetAndInvalidateRect(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        if (SceneObject.ActiveInHierarchy)
            InvalidateLayout();
        InvalidateRect();
    }

    private void InvalidatePosition()
    {
        isPositionStale = true;
        MarkMoved();
    }
}
