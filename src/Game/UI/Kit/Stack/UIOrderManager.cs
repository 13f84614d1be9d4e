namespace Proj_pavik;

/// <summary>
/// The stack of the game's screens. An entry that comes in closes all that weigh as much or more on its own layer and those above, and tells the
/// one that it covers; when it goes, the one below wakes.
/// </summary>
public sealed class UIOrderManager : SingletonComponent<UIOrderManager>
{
    /// <summary>Of the pages that home's tabs lead to.</summary>
    public const int WeightOfTabs = 1;

    // The last one is the top.
    private readonly List<IUIOrder> windows = [];
    private Action<string>? topChangedListeners;
    private Action<string>? openListeners;
    private Action<string>? closeListeners;

    // What the player uses now: strips may stand over it.
    private IUIOrder? Used => windows.FindLast(static window => window.IsCover);

    /// <summary>Begins with an empty stack.</summary>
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
        // Also one that is closing: windows stay on the stack until their animation is over.
        if (entry.IsCover)
            Used?.OnSleep(weight);

        windows.Add(entry);
        SpecialUIManager.Instance.AddIn(entry);
        openListeners?.Invoke(NameOf(entry));
        topChangedListeners?.Invoke(NameOf(entry));
    }

    /// <summary>Wakes the entry that the player uses now, also when another one went.</summary>
    public void Remove(IUIOrder entry)
    {
        if (RemoveFromStack(entry))
            closeListeners?.Invoke(NameOf(entry));
        if (windows.Count == 0)
            return;
        WakeTop();
        topChangedListeners?.Invoke(NameOf(windows[^1]));
    }

    /// <summary>Tells the entry that the player uses that what it shows may have changed, as if one above it had gone.</summary>
    public void WakeTop() => Used?.OnWakeup();

    /// <summary>Closes what stands before all pages, however light it is, so that the player sees the one that he is led to.</summary>
    public void ClearWayToPages()
    {
        foreach (var window in windows.Where(static window => window.GetUINode() > (int)EUINode.UIWindow).ToArray())
            window.CloseByWeight(WeightOfTabs);
    }

    /// <summary>Closes everything, from the bottom up; only entries that refuse to close stay.</summary>
    public void CloseAll()
    {
        foreach (var window in windows.ToArray())
            window.CloseByForce();
    }

    /// <param name="name">The full name of a window's class.</param>
    public bool isTop(string name) => windows.Count > 0 && NameOf(windows[^1]) == name;

    /// <summary>As <see cref="isTop"/>, also while a strip stands over it.</summary>
    public bool IsUsed(string name) => Used is { } window && NameOf(window) == name;

    /// <summary>Hears the full name of the class on top whenever that may have changed.</summary>
    public void AddEvent(Action<string> callback) => topChangedListeners += callback;

    public void RemoveEvent(Action<string> callback) => topChangedListeners -= callback;

    /// <summary>Hears of every entry that comes in.</summary>
    public void AddEvent_Open(Action<string> callback) => openListeners += callback;

    public void RemoveEvent_Open(Action<string> callback) => openListeners -= callback;

    /// <summary>Hears of every entry that goes.</summary>
    public void AddEvent_Close(Action<string> callback) => closeListeners += callback;

    public void RemoveEvent_Close(Action<string> callback) => closeListeners -= callback;

    private static string NameOf(IUIOrder entry) => entry.ToString()!;

    private bool RemoveFromStack(IUIOrder entry)
    {
        if (!windows.Remove(entry))
            return false;
        SpecialUIManager.Instance.Remove(entry);
        return true;
    }
}
