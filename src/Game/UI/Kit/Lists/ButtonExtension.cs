namespace Proj_pavik;

/// <summary>Replaces all listeners of a button by a new one.</summary>
public static class ButtonExtension
{
    /// <summary>Replaces the listeners of a button. Needed in cells that are reused: otherwise a click would also call the listeners of entries that the cell has shown before.</summary>
    public static void AddRemoveListener(this EngineEvent clicked, Action action)
    {
        clicked.RemoveAllListeners();
        clicked.Add(action);
    }
}
