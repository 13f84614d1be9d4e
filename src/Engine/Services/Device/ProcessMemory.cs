using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>The memory that the game takes of the machine.</summary>
public static partial class ProcessMemory
{
    /// <summary>
    /// Makes Linux's C library return the memory that fonts, files and graphics drivers have freed. By default, the library keeps smaller pieces.
    /// This takes a moment, so call it while a loading screen or another window covers the game.
    /// </summary>
    public static void TrimNativeHeap()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            MallocTrim(0);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Some Linux systems use another C library, which does not have this function.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int MallocTrim(nint kept);
}
