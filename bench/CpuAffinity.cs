using System.Diagnostics;

namespace Pavik.Bench;

/// <summary>Keeps this program to one core of the processor, so that other programs don't disturb the measurements.</summary>
internal static class CpuAffinity
{
    // A mask with a bit for each core; this one stands for the second core.
    private const nint SecondCoreMask = 2;

    private static nint? originalAffinity;

    /// <summary>Keeps this program to one core from now on. If the program had started on one core, .NET would manage its memory in another way.</summary>
    public static void PinToOneCore()
    {
        if (!OperatingSystem.IsLinux() && !OperatingSystem.IsWindows())
            return;
        using var program = Process.GetCurrentProcess();
        originalAffinity ??= program.ProcessorAffinity;
        program.ProcessorAffinity = SecondCoreMask;
    }

    /// <summary>Lets a process run on all cores that this program had at first. It may also be the process of this program.</summary>
    public static void RestoreAllCores(Process program)
    {
        if (originalAffinity is { } cores && (OperatingSystem.IsLinux() || OperatingSystem.IsWindows()))
            program.ProcessorAffinity = cores;
    }
}
