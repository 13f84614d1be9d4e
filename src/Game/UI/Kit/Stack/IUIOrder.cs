namespace Proj_pavik;

/// <summary>A window, or another entry, on the window stack of <see cref="UIOrderManager"/>.</summary>
public interface IUIOrder
{
    /// <summary>Whether the window covers those below it. A small strip doesn't, so the player can go on using the window below.</summary>
    bool CoversLowerWindows => true;

    /// <summary>Called when another window covers this one. Gets the weight of the other window.</summary>
    void OnSleep(int weight);

    /// <summary>
    /// Called when what the window shows may have changed, for instance because a window above it was closed or a new day has begun. The window may
    /// have been on top before.
    /// </summary>
    void OnWakeup();

    int GetUIWeight();

    /// <summary>Called when another window replaces this one. Gets the weight of the other window.</summary>
    void CloseByWeight(int weight);

    /// <summary>Called when the whole stack is closed.</summary>
    void CloseByForce();

    /// <summary>Returns the layer, as a number of <see cref="EUINode"/>.</summary>
    int GetUINode();

    /// <summary>How the home screen's status panel and tab bar have to look while this window is on top; null if the window doesn't care.</summary>
    SpecialUIState? GetSpecialUIState();
}
