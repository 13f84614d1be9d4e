using System.Diagnostics;

namespace CommonGameModule.Debugger;

/// <summary>How much of the machine's memory the game uses.</summary>
public sealed class ProfilerInformationWindow() : InformationWindow(new InformationSection("Profiler Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        .. InformationRow.CreateConstantRows(false, "Supported", "Enabled", "Enable Binary Log"),
        .. InformationRow.CreateConstantRows(0, "Area Count"),
        Size("Max Used Memory", GetPeakMemory),
        Size("Managed Used Size", static () => Allocated),
        Size("Managed Heap Size", static () => GC.GetGCMemoryInfo().HeapSizeBytes),
        Size("Used Heap Size", static () => Environment.WorkingSet),
        Size("Total Allocated Memory", static () => Allocated),
        Size("Total Reserved Memory", static () => Reserved),
        Size("Total Unused Reserved Memory", static () => Math.Max(0, Reserved - Allocated)),
        Size("Allocated Memory For Graphics Driver", static () => LoadedObjects.Find<Texture>().Sum(LoadedObjects.GetSizeInBytes)),
        Size("Temp Allocator Size", static () => 0),
    ];

    private static long Allocated => GC.GetTotalMemory(forceFullCollection: false);

    private static long Reserved => GC.GetGCMemoryInfo().TotalCommittedBytes;

    private static InformationRow Size(string title, Func<long> find) => new(title, () => GetByteLengthString(find()));

    private static long GetPeakMemory()
    {
        using var process = Process.GetCurrentProcess();
        return process.PeakWorkingSet64;
    }
}
