namespace Pavik.Engine;

/// <summary>The transform of an interface object: a rectangle held by anchors in its parent's.</summary>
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
    private bool isPlaceStale = true;

    /// <summary>The lower left anchor as a share of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    /// <summary>The point that the position speaks of and the object turns about, as a share of its own rectangle.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(ref sizeDelta, value);
    }

    /// <summary>The pivot's place, measured from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value)
                return;
            anchoredPosition = value;
            isPlaceStale = true;
            MarkMoved();
        }
    }

    public Vector3 AnchoredPosition3D
    {
        get => new(anchoredPosition, LocalPosition.Z);
        set
        {
            LocalPosition = LocalPosition with { Z = value.Z };
            AnchoredPosition = new Vector2(value.X, value.Y);
        }
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    /// <summary>The rectangle around the pivot in the object's own space; right at any time, layouts included.</summary>
    public Rect Rect
    {
        get
        {
            PlaceInParent();
            return rect;
        }
    }

    public float Width
    {
        get => Rect.Width;
        set => SizeDelta = sizeDelta with { X = sizeDelta.X + value - Width };
    }

    public float Height
    {
        get => Rect.Height;
        set => SizeDelta = sizeDelta with { Y = sizeDelta.Y + value - Height };
    }

    // The size that the components were last told of, and whether this stands in the queue to be looked at.
    internal Vector2 ToldSize { get; set; }

    internal bool IsQueuedForSize { get; set; }

    /// <summary>Fills the parent's rectangle.</summary>
    public void Stretch()
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = Vector2.Zero;
        AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Lower left, upper left, upper right and lower right in the world.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var local = Rect;
        ref readonly var matrix = ref World;
        corners[0] = Vector3.Transform(new Vector3(local.X, local.Y, 0), matrix);
        corners[1] = Vector3.Transform(new Vector3(local.X, local.Top, 0), matrix);
        corners[2] = Vector3.Transform(new Vector3(local.Right, local.Top, 0), matrix);
        corners[3] = Vector3.Transform(new Vector3(local.Right, local.Y, 0), matrix);
    }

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
        isRectStale = isPlaceStale = true;
    }

    /// <summary>Everything below must be measured again when next asked for.</summary>
    internal void MarkRectStale()
    {
        if (isRectStale)
            return;
        isRectStale = isPlaceStale = true;
        Runtime.Current.Layout.QueueForSize(this);
        MarkMoved();
        for (var child = FirstChild; child is not null; child = child.NextSibling)
            if (child is RectTransform below)
                below.MarkRectStale();
    }

    private protected override void PlaceInParent()
    {
        Runtime.Current.Layout.ResolvePending();
        if (!isPlaceStale)
            return;
        var space = Parent is RectTransform above ? above.Rect : default;
        if (isRectStale)
        {
            var size = space.Size * (anchorMax - anchorMin) + sizeDelta;
            rect = new Rect(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
            isRectStale = false;
        }

        PlaceLocally(space.Min + space.Size * (anchorMin + (anchorMax - anchorMin) * pivot) + anchoredPosition);
        isPlaceStale = false;
    }

    private protected override void LocalPositionSet(Vector3 value)
    {
        var now = LocalPosition;
        anchoredPosition += new Vector2(value.X - now.X, value.Y - now.Y);
    }

    private protected override void ParentChanged()
    {
        isRectStale = false;
        MarkRectStale();
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        MarkRectStale();
    }
}
