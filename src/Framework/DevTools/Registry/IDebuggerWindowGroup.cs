namespace Ferrox;

/// <summary>A window with other windows as tabs, one of which is selected. Paths such as "Information/Screen" name these windows.</summary>
public interface IDebuggerWindowGroup : IDebuggerWindow
{
    int DebuggerWindowCount { get; }

    int SelectedIndex { get; set; }

    /// <summary>The window of the selected tab; null if the selected index is higher than that of the last window.</summary>
    IDebuggerWindow? SelectedWindow { get; }

    /// <summary>The names in the order of registration. After every change this is a new array.</summary>
    string[] GetDebuggerWindowNames();

    IDebuggerWindow? GetDebuggerWindow(string path);

    void RegisterDebuggerWindow(string path, IDebuggerWindow debuggerWindow);
}
