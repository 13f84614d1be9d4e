using Proj_pavik;

namespace UIComponent;

/// <summary>
/// A cell of a <see cref="DynamicList"/>, which shows one entry after another. Its object goes back into a pool, so whoever listens
/// to its buttons does it with <see cref="ButtonExtension.AddRemoveListener(EngineEvent, Action)"/>.
/// </summary>
public abstract class DynamicBaseItem : BaseItem
{
    protected sealed override bool OwnsObject => false;

    /// <summary>Once, before there is an object: the place to keep the provider.</summary>
    public abstract void OnCreate(IDynamicListProvider provider);

    /// <summary>Shows the entry with that index.</summary>
    public abstract void OnRenderer(int index);
}
