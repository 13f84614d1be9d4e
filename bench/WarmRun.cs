/*
 * Runs one benchmark: it prepares the scene, makes unmeasured calls to warm up, and then measures
 * a run of calls. Time and allocated bytes are averages per call, while the kept memory is the
 * growth over the whole run.
 */
using System.Diagnostics;
using Pavik.Desktop;

namespace Pavik.Bench;

/// <summary>Measures the time of calls when everything that they need is already compiled and in memory.</summary>
internal static class WarmRun
{
    private const int WarmUpCalls = 120;

    public static BenchmarkResult Measure(Benchmark measurement)
    {
        // Prepare may start a runtime of its own, so the one from the benchmark before has to go
        // first.
        if (Runtime.HasCurrent)
            Runtime.Current.Dispose();
        var call = measurement.Prepare();
        for (var i = 0; i < Math.Min(WarmUpCalls, measurement.CallsPerRun); i++)
            call();
        var memory = GC.GetTotalMemory(forceFullCollection: true);
        // Counts this thread only; allocations on other threads don't show.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < measurement.CallsPerRun; i++)
            call();
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds / measurement.CallsPerRun;
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - allocated) / measurement.CallsPerRun;
        var kept = GC.GetTotalMemory(forceFullCollection: true) - memory;
        // This extra frame comes after all readings, so counting draw calls doesn't affect them.
        var frame = Runtime.HasCurrent ? Runtime.Current.RunFrame([]) : new FrameData();
        return new BenchmarkResult(
            time, bytes, kept, BatchingStrategy.MultiTexture.CountDrawCalls(frame), BatchingStrategy.SingleTexture.CountDrawCalls(frame));
    }
}
