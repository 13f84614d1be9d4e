namespace Ferrox;

/// <summary>The tree of the debug console's windows.</summary>
public sealed class DebuggerManager
{
    private readonly DebuggerWindowGroup root = new();

    /// <summary>While it is off, no window is updated.</summary>
    public bool ActiveWindow { get; set; }

    public IDebuggerWindowGroup DebuggerWindowRoot => root;

    /// <summary>Places the window at the path, whose groups are made on the way, and initialises it.</summary>
    public void RegisterDebuggerWindow(string path, IDebuggerWindow debuggerWindow, params object[] args)
    {
        root.RegisterDebuggerWindow(path, debuggerWindow);
        debuggerWindow.Initialize(args);
    }

    /// <summary>Shuts down the window or group at the path; false when there is none.</summary>
    public bool UnregisterDebuggerWindow(string path) => root.UnregisterDebuggerWindow(path);

    public IDebuggerWindow? GetDebuggerWindow(string path) => root.GetDebuggerWindow(path);

    /// <summary>Selects every part of the path in its group; false when one is missing.</summary>
    public bool SelectDebuggerWindow(string path) => root.SelectDebuggerWindow(path);

    /// <summary>One frame; seconds, scaled and unscaled.</summary>
    public void Update(float elapsed, float realElapsed)
    {
        if (ActiveWindow)
            root.OnUpdate(elapsed, realElapsed);
    }

    public void Shutdown()
    {
        ActiveWindow = false;
        root.Shutdown();
    }
}
