namespace CommonGameModule.Debugger;

/// <summary>The windows that the console always has, in the order of their tabs.</summary>
internal static class BuiltInWindows
{
    public static (string Path, IDebuggerWindow Window)[] Make() =>
    [
    ];
}
