using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>The memory that the game takes of the machine.</summary>
public static partial class MachineMemory
{
    /// <summary>Has Linux's C library give back what fonts, files and graphics drivers have freed; it keeps smaller pieces in case that they ask again. It takes a moment, which a window should hide.</summary>
    public static void GiveBackFreed()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            Trim(0);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Other C libraries have ways of their own.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
