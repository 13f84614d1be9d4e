namespace Proj_pavik;

/// <summary>Replaces all listeners of a button by a new one.</summary>
public static class ButtonExtension
{
    /// <summary>Replaces the listeners of a button. Cells that are reused need this: a click would also call the listeners of earlier entries.</summary>
    public static void AddRemoveListener(this EngineEvent clicked, Action action)
    {
        clicked.RemoveAllListeners();
        clicked.Add(action);
    }
}
