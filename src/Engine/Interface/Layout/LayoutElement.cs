namespace Pavik.Engine;

/// <summary>Asks for sizes in place of those for which its object's other components ask. Where a size is -1, the other components decide.</summary>
public sealed class LayoutElement : LayoutComponent, ILayoutElement
{
    /// <summary>Whether the parent's layout group ignores this object, which then stays where it is.</summary>
    [field: TemplateField]
    public bool IgnoresLayout
    {
        get;
        set
        {
            SetAndInvalidateLayout(ref field, value);
            Transform.Parent?.OnChildrenChanged();
        }
    }

    [field: TemplateField]
    public float MinWidth { get; set => SetAndInvalidateLayout(ref field, value); } = -1;

    [field: TemplateField]
    public float PreferredWidth { get; set => SetAndInvalidateLayout(ref field, value); } = -1;

    [field: TemplateField]
    public float FlexibleWidth { get; set => SetAndInvalidateLayout(ref field, value); } = -1;

    [field: TemplateField]
    public float MinHeight { get; set => SetAndInvalidateLayout(ref field, value); } = -1;

    [field: TemplateField]
    public float PreferredHeight { get; set => SetAndInvalidateLayout(ref field, value); } = -1;

    [field: TemplateField]
    public float FlexibleHeight { get; set => SetAndInvalidateLayout(ref field, value); } = -1;

    [field: TemplateField]
    public int LayoutPriority { get; set => SetAndInvalidateLayout(ref field, value); } = 1;
}
