namespace Proj_pavik;

/// <summary>Clears lists of objects or components, and destroys what was in them.</summary>
public static class Utils_Other
{
    public static void ClearItems<T>(List<T>? items) where T : BaseItem => items?.Dispose();

    /// <summary>Removes the components from their objects; the objects stay.</summary>
    public static void ClearBehaviourItem<T>(List<T>? components) where T : Component
    {
        if (components is null)
            return;
        foreach (var component in components)
            component.Destroy();
        components.Clear();
    }
}
