/*
 * Keeps an ordered list of named windows and finds them by paths with slashes. Each level takes
 * the first name off the path and hands the rest to the nested group of that name; groups are
 * windows themselves, which makes the tree. Enter, leave and update calls go down to the selected
 * tab only, while Shutdown reaches every tab.
 */
namespace Ferrox;

/// <summary>A row of tabs in the debug console.</summary>
internal sealed class DebuggerWindowGroup : IDebuggerWindowGroup
{
    private readonly List<(string Name, IDebuggerWindow Window)> entries = [];
    /// <summary>
    /// GetDebuggerWindowNames hands out this array itself, so RefreshNames must run after each
    /// change to entries.
    /// </summary>
    private string[] names = [];

    public int DebuggerWindowCount => entries.Count;

    /// <summary>
    /// Must be zero or more, as SelectedWindow checks only the upper bound. Setting it calls
    /// neither OnEnter nor OnLeave.
    /// </summary>
    public int SelectedIndex { get; set; }

    public IDebuggerWindow? SelectedWindow => SelectedIndex < entries.Count ? entries[SelectedIndex].Window : null;

    public string[] GetDebuggerWindowNames() => names;

    public IDebuggerWindow? GetDebuggerWindow(string path)
    {
        if (string.IsNullOrEmpty(path))
            return null;
        var (name, below) = SplitPath(path);
        return below is null ? FindWindow(name) : FindGroup(name)?.GetDebuggerWindow(below);
    }

    public void RegisterDebuggerWindow(string path, IDebuggerWindow debuggerWindow)
    {
        if (string.IsNullOrEmpty(path))
            throw new FerroxException("Path is invalid.");
        if (debuggerWindow is null)
            throw new FerroxException("Debugger window is invalid.");
        var (name, below) = SplitPath(path);
        var present = FindWindow(name);
        if (below is null)
        {
            if (present is not null)
                throw new FerroxException("Debugger window has been registered.");
            Add(name, debuggerWindow);
            return;
        }

        if (present is null)
        {
            // Registering in this new group cannot be refused: the window is not null, the rest of
            // the path is not empty, and there is no name to clash with. So no empty group stays
            // behind.
            present = new DebuggerWindowGroup();
            Add(name, present);
        }

        if (present is not DebuggerWindowGroup group)
            throw new FerroxException("Debugger window has been registered, can not create debugger window group.");
        group.RegisterDebuggerWindow(below, debuggerWindow);
    }

    public bool UnregisterDebuggerWindow(string path)
    {
        if (string.IsNullOrEmpty(path))
            return false;
        var (name, below) = SplitPath(path);
        if (below is not null)
            return FindGroup(name)?.UnregisterDebuggerWindow(below) ?? false;
        var index = entries.FindIndex(entry => entry.Name == name);
        if (index < 0)
            return false;
        var window = entries[index].Window;
        // This moves the later tabs down by one, which the index check below makes up for. With
        // tabs 0 to 2 and 2 selected, removing 0 gives index 1; removing a selected 1 keeps 1, now
        // the former tab 2.
        entries.RemoveAt(index);
        RefreshNames();
        // The selection stays on the same window; if this was the removed one, the next window is selected, or else the last.
        if (index < SelectedIndex || SelectedIndex == entries.Count)
            SelectedIndex = Math.Max(0, SelectedIndex - 1);
        window.Shutdown();
        return true;
    }

    public bool SelectDebuggerWindow(string path)
    {
        if (string.IsNullOrEmpty(path))
            return false;
        var (name, below) = SplitPath(path);
        var index = entries.FindIndex(entry => entry.Name == name);
        if (index < 0)
            return false;
        SelectedIndex = index;
        return below is null || FindGroup(name)!.SelectDebuggerWindow(below);
    }

    public void Initialize(object[] args) { }

    public void Shutdown()
    {
        // List.ForEach throws if the list changes meanwhile, so a window must not add or remove
        // tabs of this group in its Shutdown.
        entries.ForEach(static entry => entry.Window.Shutdown());
        entries.Clear();
        RefreshNames();
    }

    public void OnEnter() => SelectedWindow?.OnEnter();

    public void OnLeave() => SelectedWindow?.OnLeave();

    public void OnUpdate(float elapsed, float realElapsed) => SelectedWindow?.OnUpdate(elapsed, realElapsed);

    /// <summary>Does nothing, because the console draws the tabs itself.</summary>
    public void OnDraw() { }

    // A slash at the end belongs to the name.
    private static (string Name, string? Below) SplitPath(string path)
    {
        // Only the first slash splits: "a/b/c" gives "a" and "b/c", and "a/" stays whole. The part
        // below is therefore null or has at least one letter.
        var slash = path.IndexOf('/');
        return slash < 0 || slash == path.Length - 1 ? (path, null) : (path[..slash], path[(slash + 1)..]);
    }

    /// <summary>
    /// Without a match, Find returns the default tuple, whose Window is null.
    /// </summary>
    private IDebuggerWindow? FindWindow(string name) => entries.Find(entry => entry.Name == name).Window;

    // The cast throws if the path names a plain window where there should be a group. That is a mistake of the caller.
    private DebuggerWindowGroup? FindGroup(string name) => (DebuggerWindowGroup?)FindWindow(name);

    private void Add(string name, IDebuggerWindow window)
    {
        entries.Add((name, window));
        RefreshNames();
    }

    private void RefreshNames() => names = [.. entries.Select(static entry => entry.Name)];
}
