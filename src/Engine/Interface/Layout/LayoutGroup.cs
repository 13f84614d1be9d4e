namespace Pavik.Engine;

/// <summary>Base class of components that place the active children of their object. If they are switched off, the children stay where they are.</summary>
public abstract class LayoutGroup : LayoutComponent, ILayoutElement
{
    private readonly SizeRequest[] sizeRequests = new SizeRequest[2];
    private LayoutChild[] items = [];
    private int itemCount;

    private protected LayoutGroup() { }

    [field: TemplateField]
    public float PaddingLeft { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public float PaddingRight { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public float PaddingTop { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public float PaddingBottom { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public Alignment ChildAlignment { get; set => SetAndInvalidateLayout(ref field, value); }

    public float MinWidth => GetSizeRequest(0).Min;

    public float PreferredWidth => GetSizeRequest(0).Preferred;

    public float FlexibleWidth => GetSizeRequest(0).Flexible;

    public float MinHeight => GetSizeRequest(1).Min;

    public float PreferredHeight => GetSizeRequest(1).Preferred;

    public float FlexibleHeight => GetSizeRequest(1).Flexible;

    /// <summary>The children that have a place, in their order.</summary>
    internal Span<LayoutChild> Items => items.AsSpan(0, itemCount);

    private protected RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>Whether the group decides its children's size along an axis.</summary>
    internal abstract bool ControlsSize(int axis);

    internal void CollectItems()
    {
        var before = itemCount;
        itemCount = 0;
        for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
        {
            if (child is not RectTransform { IsDestroyed: false, SceneObject.ActiveSelf: true, LayoutNode: not { IsIgnoredByParent: true } } rect)
                continue;
            if (itemCount == items.Length)
                Array.Resize(ref items, Math.Max(4, itemCount * 2));
            items[itemCount++].Child = rect;
        }

        if (itemCount < before)
            Array.Clear(items, itemCount, before - itemCount);
    }

    internal void Measure(int axis) => sizeRequests[axis] = MeasureItems(axis);

    /// <summary>Gives the children their place and size along one axis, within the size that the object has by now.</summary>
    internal abstract void Arrange(int axis);

    /// <summary>Finds the size that the children and the space around them need.</summary>
    private protected abstract SizeRequest MeasureItems(int axis);

    private protected SizeRequest GetSizeRequest(int axis)
    {
        Runtime.Current.LayoutQueue.ResolvePendingLayouts();
        return sizeRequests[axis];
    }

    private protected float GetLeadingPadding(int axis) => axis == 0 ? PaddingLeft : PaddingTop;

    private protected float GetTotalPadding(int axis) => axis == 0 ? PaddingLeft + PaddingRight : PaddingTop + PaddingBottom;

    /// <summary>The share of the free space that lies before the children: 0, a half or 1.</summary>
    private protected float GetLeadingSpaceShare(int axis) => axis == 0 ? ChildAlignment.GetLeftSpaceRatio() : ChildAlignment.GetTopSpaceRatio();
}
