using System.Runtime.InteropServices;

namespace Pavik.Desktop;

/// <summary>Makes Linux's C library return memory to the system as soon as graphics drivers free it. By default, the library keeps most of it.</summary>
internal static partial class AllocatorSettings
{
    private const int MmapThresholdOption = -3;

    // Pieces of at least this size are returned to the system one by one. Smaller ones are kept, because drivers need them again in every frame.
    private const int MmapThresholdBytes = 256 * 1024;

    public static void Apply()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetAllocatorOption(MmapThresholdOption, MmapThresholdBytes);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Some Linux systems use another C library, which does not have this function.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetAllocatorOption(int option, int value);
}
