namespace Ferrox;

/// <summary>A window that holds others and has one of them selected; paths name them, with a slash below each group.</summary>
public interface IDebuggerWindowGroup : IDebuggerWindow
{
    int DebuggerWindowCount { get; }

    int SelectedIndex { get; set; }

    /// <summary>None when the index lies beyond the windows.</summary>
    IDebuggerWindow? SelectedWindow { get; }

    /// <summary>In the order of registration; another array after every change.</summary>
    string[] GetDebuggerWindowNames();

    IDebuggerWindow? GetDebuggerWindow(string path);

    void RegisterDebuggerWindow(string path, IDebuggerWindow debuggerWindow);
}
