namespace Proj_pavik;

/// <summary>
/// The stack of the game's windows. A new window closes all windows on its own layer and on higher layers whose weight isn't lower than its own, and tells
/// the window that it covers. When the new window is closed, the covered one is told again (OnWakeup).
/// </summary>
public sealed class UIOrderManager : SingletonComponent<UIOrderManager>
{
    /// <summary>The weight of the pages that the tabs of the home screen open.</summary>
    public const int TabPageWeight = 1;

    // The last window in the list is the topmost.
    private readonly List<IUIOrder> windows = [];
    private Action<string>? topChangedListeners;
    private Action<string>? openListeners;
    private Action<string>? closeListeners;

    // The window that the player uses now; only windows that cover nothing may stand above it.
    private IUIOrder? TopCoveringWindow => windows.FindLast(static window => window.CoversLowerWindows);

    /// <summary>Clears the stack, at the start of the game.</summary>
    public void Init() => windows.Clear();

    public void AddIn(IUIOrder entry)
    {
        if (windows.Count > 0 && windows[^1] == entry)
            return;
        var weight = entry.GetUIWeight();
        RemoveFromStack(entry);
        foreach (var covered in windows.Where(window => window.GetUIWeight() >= weight).ToArray())
            if (covered.GetUINode() >= entry.GetUINode())
                covered.CloseByWeight(weight);
        // The covered window may already be closing, because windows stay on the stack until their closing animation is over.
        if (entry.CoversLowerWindows)
            TopCoveringWindow?.OnSleep(weight);

        windows.Add(entry);
        SpecialUIManager.Instance.AddIn(entry);
        openListeners?.Invoke(GetName(entry));
        topChangedListeners?.Invoke(GetName(entry));
    }

    /// <summary>Removes a window from the stack, and calls OnWakeup on the window that the player uses now.</summary>
    public void Remove(IUIOrder entry)
    {
        if (RemoveFromStack(entry))
            closeListeners?.Invoke(GetName(entry));
        if (windows.Count == 0)
            return;
        WakeTopWindow();
        topChangedListeners?.Invoke(GetName(windows[^1]));
    }

    /// <summary>Calls OnWakeup on the window that the player uses now, because its contents may have changed.</summary>
    public void WakeTopWindow() => TopCoveringWindow?.OnWakeup();

    /// <summary>Closes the windows on the layers above all pages, whatever their weight, so that the player sees the page that opens next.</summary>
    public void CloseWindowsAbovePages()
    {
        foreach (var window in windows.Where(static window => window.GetUINode() > (int)EUINode.UIWindow).ToArray())
            window.CloseByWeight(TabPageWeight);
    }

    /// <summary>Closes all windows, from the bottom to the top. Only windows that refuse to close stay open.</summary>
    public void CloseAll()
    {
        foreach (var window in windows.ToArray())
            window.CloseByForce();
    }

    /// <param name="name">The full name of a window's class.</param>
    public bool isTop(string name) => windows.Count > 0 && GetName(windows[^1]) == name;

    /// <summary>Returns whether the window is the topmost one. Windows that cover nothing, such as a small strip, are ignored.</summary>
    public bool IsTopCoveringWindow(string name) => TopCoveringWindow is { } window && GetName(window) == name;

    /// <summary>Adds a listener that gets the full class name of the top window whenever that may have changed.</summary>
    public void AddEvent(Action<string> callback) => topChangedListeners += callback;

    public void RemoveEvent(Action<string> callback) => topChangedListeners -= callback;

    /// <summary>Adds a listener that is called for every window that is put on the stack.</summary>
    public void AddEvent_Open(Action<string> callback) => openListeners += callback;

    public void RemoveEvent_Open(Action<string> callback) => openListeners -= callback;

    /// <summary>Adds a listener that is called for every window that is removed from the stack.</summary>
    public void AddEvent_Close(Action<string> callback) => closeListeners += callback;

    public void RemoveEvent_Close(Action<string> callback) => closeListeners -= callback;

    private static string GetName(IUIOrder entry) => entry.ToString()!;

    private bool RemoveFromStack(IUIOrder entry)
    {
        if (!windows.Remove(entry))
            return false;
        SpecialUIManager.Instance.Remove(entry);
        return true;
    }
}
