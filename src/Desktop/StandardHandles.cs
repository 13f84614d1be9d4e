using System.Runtime.InteropServices;

namespace Pavik.Desktop;

/// <summary>
/// Keeps programs that the game starts from inheriting its standard input and output on Windows.
/// Otherwise a program that reads the game's output would have to wait until those programs end, too.
/// </summary>
internal static partial class StandardHandles
{
    // The numbers by which Windows knows the standard error output and the standard input. The standard output, -11, lies between them.
    private const int StandardErrorId = -12;
    private const int StandardInputId = -10;

    private const int InheritFlag = 1;

    public static void PreventInheritance()
    {
        if (!OperatingSystem.IsWindows())
            return;
        for (var number = StandardErrorId; number <= StandardInputId; number++)
            SetHandleFlags(GetHandle(number), InheritFlag, 0);
    }

    [LibraryImport("kernel32.dll", EntryPoint = "GetStdHandle")]
    private static partial nint GetHandle(int number);

    [LibraryImport("kernel32.dll", EntryPoint = "SetHandleInformation")]
    private static partial int SetHandleFlags(nint handle, int mask, int flags);
}
