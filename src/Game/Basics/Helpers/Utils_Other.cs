namespace Proj_pavik;

/// <summary>Empties lists together with what they hold.</summary>
public static class Utils_Other
{
    public static void ClearItems<T>(List<T>? items) where T : BaseItem => items?.Dispose();

    /// <summary>Takes the components off their objects, which stay.</summary>
    public static void ClearBehaviourItem<T>(List<T>? components) where T : Component
    {
        if (components is null)
            return;
        foreach (var component in components)
            component.Destroy();
        components.Clear();
    }
}
