namespace Proj_pavik;

/// <summary>Something that adds to the player's attributes.</summary>
public interface IPlayerPropertiesListener
{
    /// <summary>Counts for the first time and registers with <see cref="PlayerPropertiesManager"/>.</summary>
    void InitPlayerPropertiesListener();

    /// <summary>Its own attributes, counted anew when that is forced or due.</summary>
    PropertiesDic GetCount(bool force);

    void ReCount();

    /// <summary>Something has changed since the last count.</summary>
    bool IsDirty();
}
