namespace CommonGameModule.Debugger;

/// <summary>A window that waits until the console is switched on.</summary>
internal sealed record PendingDebuggerWindow(string Path, IDebuggerWindow DebuggerWindow, object[] InitializeArgs);
