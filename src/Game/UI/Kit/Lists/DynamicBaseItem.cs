using Proj_pavik;

namespace UIComponent;

/// <summary>
/// The base of cells in a <see cref="DynamicList"/>. A cell shows one entry after another, and its object comes from a pool, so listeners
/// have to be added to its buttons with <see cref="ButtonExtension.AddRemoveListener(EngineEvent, Action)"/>, which removes the old ones.
/// </summary>
public abstract class DynamicBaseItem : BaseItem
{
    protected sealed override bool OwnsObject => false;

    /// <summary>Called once, before the cell has an object. Subclasses store the provider here.</summary>
    public abstract void OnCreate(IDynamicListProvider provider);

    /// <summary>Shows the entry with that index.</summary>
    public abstract void OnRenderer(int index);
}
