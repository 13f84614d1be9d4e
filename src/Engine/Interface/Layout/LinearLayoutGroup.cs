namespace Pavik.Engine;

/// <summary>Places the children one after the other along one axis.</summary>
public abstract class LinearLayoutGroup : LayoutGroup
{
    private readonly int direction;

    private protected LinearLayoutGroup(int direction) => this.direction = direction;

    [field: TemplateField]
    public float Spacing { get; set => Set(ref field, value); }

    /// <summary>Whether the group sets the children's width to the one for which they ask; if not, they keep their own.</summary>
    [field: TemplateField]
    public bool ControlsWidth { get; set => Set(ref field, value); }

    [field: TemplateField]
    public bool ControlsHeight { get; set => Set(ref field, value); }

    /// <summary>Whether all children share the width that is left over, also those that do not ask for it.</summary>
    [field: TemplateField]
    public bool ExpandsWidth { get; set => Set(ref field, value); }

    [field: TemplateField]
    public bool ExpandsHeight { get; set => Set(ref field, value); }

    /// <summary>Whether the children stand in reverse order, the last one first.</summary>
    [field: TemplateField]
    public bool IsReversed { get; set => Set(ref field, value); }

    internal override bool Controls(int axis) => axis == 0 ? ControlsWidth : ControlsHeight;

    internal override void Arrange(int axis)
    {
        if (axis == direction)
            ArrangeAlong(axis);
        else
            ArrangeAcross(axis);
    }

    private protected override LayoutWish MeasureItems(int axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (ref var item in Items)
        {
            var wish = WishOf(item.Child, axis);
            item.Min[axis] = wish.Min;
            item.Preferred[axis] = wish.Preferred;
            item.Flexible[axis] = wish.Flexible;
            min = axis == direction ? min + wish.Min : Math.Max(min, wish.Min);
            preferred = axis == direction ? preferred + wish.Preferred : Math.Max(preferred, wish.Preferred);
            flexible = axis == direction ? flexible + wish.Flexible : Math.Max(flexible, wish.Flexible);
        }

        var around = Padding(axis) + (axis == direction ? Spacing * Math.Max(0, Items.Length - 1) : 0);
        return new LayoutWish(min + around, preferred + around, flexible);
    }

    // With too little room, all children shrink by the same share towards their minimum sizes; with room left over, the flexible ones grow.
    private void ArrangeAlong(int axis)
    {
        var space = RectTransform.Rect.Size[axis];
        var wish = WishFor(axis);
        var free = Math.Max(0, space - wish.Preferred);
        var growth = wish.Flexible > 0 ? free / wish.Flexible : 0;
        var fullness = wish.Preferred > wish.Min ? Math.Clamp((space - wish.Min) / (wish.Preferred - wish.Min), 0, 1) : 1;
        var start = PaddingBefore(axis) + (wish.Flexible > 0 ? 0 : free * ShareBefore(axis));
        var items = Items;
        for (var i = 0; i < items.Length; i++)
        {
            ref readonly var item = ref items[IsReversed ? items.Length - 1 - i : i];
            var size = float.Lerp(item.Min[axis], item.Preferred[axis], fullness) + growth * item.Flexible[axis];
            Place(item, axis, start, size);
            start += size + Spacing;
        }
    }

    private void ArrangeAcross(int axis)
    {
        var space = RectTransform.Rect.Size[axis] - Padding(axis);
        foreach (ref readonly var item in Items)
        {
            var most = item.Flexible[axis] > 0 ? space : item.Preferred[axis];
            var size = Math.Max(item.Min[axis], Math.Min(space, most));
            Place(item, axis, PaddingBefore(axis) + (space - size) * ShareBefore(axis), size);
        }
    }

    // A child that keeps its own size is aligned within its slot.
    private void Place(in LayoutChild item, int axis, float start, float slot)
    {
        var size = Controls(axis) ? slot : item.Preferred[axis];
        item.Child.PlaceByLayout(axis, start + (slot - size) * ShareBefore(axis), size);
    }

    private LayoutWish WishOf(RectTransform child, int axis)
    {
        var size = child.Rect.Size[axis];
        var wish = Controls(axis) ? LayoutWish.Of(child, axis) : new LayoutWish(size, size, 0);
        var expands = axis == 0 ? ExpandsWidth : ExpandsHeight;
        return expands ? wish with { Flexible = Math.Max(1, wish.Flexible) } : wish;
    }
}
