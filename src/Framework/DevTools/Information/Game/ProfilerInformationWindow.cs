using System.Diagnostics;

namespace CommonGameModule.Debugger;

/// <summary>How much of the machine's memory the game uses.</summary>
public sealed class ProfilerInformationWindow() : InformationWindow(new InformationSection("Profiler Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        .. InformationRow.CreateConstantRows(false, "Supported", "Enabled", "Enable Binary Log"),
        .. InformationRow.CreateConstantRows(0, "Area Count"),
        CreateSizeRow("Max Used Memory", GetPeakMemory),
        CreateSizeRow("Managed Used Size", static () => AllocatedBytes),
        CreateSizeRow("Managed Heap Size", static () => GC.GetGCMemoryInfo().HeapSizeBytes),
        CreateSizeRow("Used Heap Size", static () => Environment.WorkingSet),
        CreateSizeRow("Total Allocated Memory", static () => AllocatedBytes),
        CreateSizeRow("Total Reserved Memory", static () => CommittedBytes),
        CreateSizeRow("Total Unused Reserved Memory", static () => Math.Max(0, CommittedBytes - AllocatedBytes)),
        CreateSizeRow("Allocated Memory For Graphics Driver", static () => LoadedObjects.Find<Texture>().Sum(LoadedObjects.GetSizeInBytes)),
        CreateSizeRow("Temp Allocator Size", static () => 0),
    ];

    private static long AllocatedBytes => GC.GetTotalMemory(forceFullCollection: false);

    private static long CommittedBytes => GC.GetGCMemoryInfo().TotalCommittedBytes;

    private static InformationRow CreateSizeRow(string title, Func<long> find) => new(title, () => GetByteLengthString(find()));

    private static long GetPeakMemory()
    {
        using var process = Process.GetCurrentProcess();
        return process.PeakWorkingSet64;
    }
}
