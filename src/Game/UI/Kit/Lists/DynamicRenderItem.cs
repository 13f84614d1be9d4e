using Proj_pavik;

namespace UIComponent;

/// <summary>Binds one cell of a <see cref="DynamicList"/> to the entry that it shows now.</summary>
public class DynamicRenderItem
{
    private IDynamicHidden? hiddenHandler;

    public required IDynamicListProvider dynamicListProvider { get; init; }

    /// <summary>None until there are entries enough to need the cell.</summary>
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

    /// <summary>None while the cell is free.</summary>
    public DynamicItemRect? rect { get; set; }

    public virtual void Render()
    {
        if (rect is not null)
            baseItem.OnRenderer(rect.Index);
    }

    public void OnHidden() => hiddenHandler?.OnHidden();

    protected virtual void OnBaseItemSet() { }
}
