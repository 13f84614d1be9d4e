namespace Proj_pavik;

/// <summary>Gives a button one listener in place of all others.</summary>
public static class ButtonExtension
{
    /// <summary>For cells that are used again, and would tell all whose cells they have been.</summary>
    public static void AddRemoveListener(this EngineEvent clicked, Action action)
    {
        clicked.RemoveAll();
        clicked.Add(action);
    }
}
