namespace Pavik.Engine;

/// <summary>Sizes set by hand, which go before those that the object's other components wish for; -1 leaves them the say.</summary>
public sealed class LayoutElement : LayoutComponent, ILayoutElement
{
    /// <summary>Lets the object stand where it is, without a place in its parent's group.</summary>
    [field: TemplateField]
    public bool IgnoresLayout
    {
        get;
        set
        {
            Set(ref field, value);
            Transform.Parent?.ChildrenChanged();
        }
    }

    [field: TemplateField]
    public float MinWidth { get; set => Set(ref field, value); } = -1;

    [field: TemplateField]
    public float PreferredWidth { get; set => Set(ref field, value); } = -1;

    [field: TemplateField]
    public float FlexibleWidth { get; set => Set(ref field, value); } = -1;

    [field: TemplateField]
    public float MinHeight { get; set => Set(ref field, value); } = -1;

    [field: TemplateField]
    public float PreferredHeight { get; set => Set(ref field, value); } = -1;

    [field: TemplateField]
    public float FlexibleHeight { get; set => Set(ref field, value); } = -1;

    [field: TemplateField]
    public int LayoutPriority { get; set => Set(ref field, value); } = 1;
}
