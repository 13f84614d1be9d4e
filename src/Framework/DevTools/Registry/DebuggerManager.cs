namespace Ferrox;

/// <summary>The windows of the developers' console, as a tree of tabs.</summary>
public sealed class DebuggerManager
{
    private readonly DebuggerWindowGroup rootGroup = new();

    /// <summary>Whether the console is on. While it is off, no window is updated.</summary>
    public bool ActiveWindow { get; set; }

    public IDebuggerWindowGroup DebuggerWindowRoot => rootGroup;

    /// <summary>Adds the window at the path, creates the missing groups of tabs on the way, and initialises the window.</summary>
    public void RegisterDebuggerWindow(string path, IDebuggerWindow debuggerWindow, params object[] args)
    {
        rootGroup.RegisterDebuggerWindow(path, debuggerWindow);
        debuggerWindow.Initialize(args);
    }

    /// <summary>Removes the window or group at the path, and shuts it down. Returns false if there is none.</summary>
    public bool UnregisterDebuggerWindow(string path) => rootGroup.UnregisterDebuggerWindow(path);

    public IDebuggerWindow? GetDebuggerWindow(string path) => rootGroup.GetDebuggerWindow(path);

    /// <summary>Selects the window or group at the path, and every group on the way to it. Returns false if a part of the path does not exist.</summary>
    public bool SelectDebuggerWindow(string path) => rootGroup.SelectDebuggerWindow(path);

    /// <summary>To be called once in each frame, with the frame's time in scaled and in real seconds.</summary>
    public void Update(float elapsed, float realElapsed)
    {
        if (ActiveWindow)
            rootGroup.OnUpdate(elapsed, realElapsed);
    }

    public void Shutdown()
    {
        ActiveWindow = false;
        rootGroup.Shutdown();
    }
}
