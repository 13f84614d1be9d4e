namespace Proj_pavik;

/// <summary>A feature that adds to the player's attributes, such as equipment or pilots.</summary>
public interface IPlayerPropertiesListener
{
    /// <summary>Calculates the attributes for the first time, and registers with <see cref="PlayerPropertiesManager"/>.</summary>
    void InitPlayerPropertiesListener();

    /// <summary>Returns this feature's attributes, calculated again if <paramref name="force"/> is true or something has changed.</summary>
    PropertiesDic GetCount(bool force);

    void ReCount();

    /// <summary>Whether something has changed since the attributes were last calculated.</summary>
    bool IsDirty();
}
