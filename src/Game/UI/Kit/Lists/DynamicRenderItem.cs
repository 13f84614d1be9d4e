using Proj_pavik;

namespace UIComponent;

/// <summary>Connects one cell of a <see cref="DynamicList"/> with the entry that it shows at present.</summary>
public class DynamicRenderItem
{
    private IDynamicHidden? hiddenHandler;

    public required IDynamicListProvider dynamicListProvider { get; init; }

    /// <summary>The object of the cell; null until the list has enough entries to need it.</summary>
    public SceneObject? gameObject { get; set; }

    public DynamicBaseItem baseItem
    {
        get;
        set
        {
            field = value;
            hiddenHandler = value as IDynamicHidden;
            OnBaseItemSet();
        }
    } = null!;

    /// <summary>The position of the entry that the cell shows; null while the cell is free.</summary>
    public DynamicItemRect? rect { get; set; }

    public virtual void Render()
    {
        if (rect is not null)
            baseItem.OnRenderer(rect.Index);
    }

    public void OnHidden() => hiddenHandler?.OnHidden();

    protected virtual void OnBaseItemSet() { }
}
