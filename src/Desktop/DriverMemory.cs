using System.Runtime.InteropServices;

namespace Pavik.Desktop;

/// <summary>Has Linux's C library give back at once what graphics drivers free; it would keep most of it in case that they ask again.</summary>
internal static partial class DriverMemory
{
    private const int MapThreshold = -3;

    // From here on pieces are taken from the system and returned one by one. Drivers need smaller ones anew in every frame.
    private const int LargePiece = 256 * 1024;

    public static void GiveBackFreed()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetOption(MapThreshold, LargePiece);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Other C libraries have ways of their own.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
