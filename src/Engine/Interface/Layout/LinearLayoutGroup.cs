namespace Pavik.Engine;

/// <summary>Places the children one after the other along one axis.</summary>
public abstract class LinearLayoutGroup : LayoutGroup
{
    private readonly int mainAxis;

    private protected LinearLayoutGroup(int direction) => this.mainAxis = direction;

    [field: TemplateField]
    public float Spacing { get; set => SetAndInvalidateLayout(ref field, value); }

    /// <summary>Whether the group sets the children's width to the one for which they ask; if not, they keep their own.</summary>
    [field: TemplateField]
    public bool ControlsWidth { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public bool ControlsHeight { get; set => SetAndInvalidateLayout(ref field, value); }

    /// <summary>Whether all children share the width that is left over, also those that do not ask for it.</summary>
    [field: TemplateField]
    public bool ExpandsWidth { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public bool ExpandsHeight { get; set => SetAndInvalidateLayout(ref field, value); }

    /// <summary>Whether the children stand in reverse order, the last one first.</summary>
    [field: TemplateField]
    public bool IsReversed { get; set => SetAndInvalidateLayout(ref field, value); }

    internal override bool ControlsSize(int axis) => axis == 0 ? ControlsWidth : ControlsHeight;

    internal override void Arrange(int axis)
    {
        if (axis == mainAxis)
            ArrangeMainAxis(axis);
        else
            ArrangeCrossAxis(axis);
    }

    private protected override SizeRequest MeasureItems(int axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (ref var item in Items)
        {
            var request = GetChildSizeRequest(item.Child, axis);
            item.MinSize[axis] = request.Min;
            item.PreferredSize[axis] = request.Preferred;
            item.FlexibleSize[axis] = request.Flexible;
            min = axis == mainAxis ? min + request.Min : Math.Max(min, request.Min);
            preferred = axis == mainAxis ? preferred + request.Preferred : Math.Max(preferred, request.Preferred);
            flexible = axis == mainAxis ? flexible + request.Flexible : Math.Max(flexible, request.Flexible);
        }

        var around = GetTotalPadding(axis) + (axis == mainAxis ? Spacing * Math.Max(0, Items.Length - 1) : 0);
        return new SizeRequest(min + around, preferred + around, flexible);
    }

    // With too little room, all children shrink by the same share towards their minimum sizes; with room left over, the flexible ones grow.
    private void ArrangeMainAxis(int axis)
    {
        var space = RectTransform.Rect.Size[axis];
        var request = GetSizeRequest(axis);
        var free = Math.Max(0, space - request.Preferred);
        var growth = request.Flexible > 0 ? free / request.Flexible : 0;
        var fullness = request.Preferred > request.Min ? Math.Clamp((space - request.Min) / (request.Preferred - request.Min), 0, 1) : 1;
        var start = GetLeadingPadding(axis) + (request.Flexible > 0 ? 0 : free * GetLeadingSpaceShare(axis));
        var items = Items;
        for (var i = 0; i < items.Length; i++)
        {
            ref readonly var item = ref items[IsReversed ? items.Length - 1 - i : i];
            var size = float.Lerp(item.MinSize[axis], item.PreferredSize[axis], fullness) + growth * item.FlexibleSize[axis];
            PlaceChild(item, axis, start, size);
            start += size + Spacing;
        }
    }

    private void ArrangeCrossAxis(int axis)
    {
        var space = RectTransform.Rect.Size[axis] - GetTotalPadding(axis);
        foreach (ref readonly var item in Items)
        {
            var most = item.FlexibleSize[axis] > 0 ? space : item.PreferredSize[axis];
            var size = Math.Max(item.MinSize[axis], Math.Min(space, most));
            PlaceChild(item, axis, GetLeadingPadding(axis) + (space - size) * GetLeadingSpaceShare(axis), size);
        }
    }

    // A child that keeps its own size is aligned within its slot.
    private void PlaceChild(in LayoutChild item, int axis, float start, float slot)
    {
        var size = ControlsSize(axis) ? slot : item.PreferredSize[axis];
        item.Child.PlaceByLayout(axis, start + (slot - size) * GetLeadingSpaceShare(axis), size);
    }

    private SizeRequest GetChildSizeRequest(RectTransform child, int axis)
    {
        var size = child.Rect.Size[axis];
        var request = ControlsSize(axis) ? SizeRequest.Of(child, axis) : new SizeRequest(size, size, 0);
        var expands = axis == 0 ? ExpandsWidth : ExpandsHeight;
        return expands ? request with { Flexible = Math.Max(1, request.Flexible) } : request;
    }
}
