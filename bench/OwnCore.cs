using System.Diagnostics;

namespace Pavik.Bench;

/// <summary>Keeps this program to one core of the processor, so that nothing else moves its figures.</summary>
internal static class OwnCore
{
    // A bit for each core.
    private const nint Second = 2;

    private static nint? before;

    /// <summary>Not at the very start, because a process that begins on one core manages its memory in another way.</summary>
    public static void Take()
    {
        if (!OperatingSystem.IsLinux() && !OperatingSystem.IsWindows())
            return;
        using var program = Process.GetCurrentProcess();
        before ??= program.ProcessorAffinity;
        program.ProcessorAffinity = Second;
    }

    /// <summary>Gives a program, be it this one, the cores that this one had before.</summary>
    public static void Free(Process program)
    {
        if (before is { } cores && (OperatingSystem.IsLinux() || OperatingSystem.IsWindows()))
            program.ProcessorAffinity = cores;
    }
}
