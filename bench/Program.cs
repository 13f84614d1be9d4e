using System.Diagnostics;
using System.Globalization;
using Pavik.Bench;

const int Runs = 5;
const int WarmUpCalls = 120;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (OperatingSystem.IsLinux() || OperatingSystem.IsWindows())
    Process.GetCurrentProcess().ProcessorAffinity = 2;

var wanted = Measurements.All.Where(one => args.Length == 0 || args.Any(word => one.Name.Contains(word, StringComparison.OrdinalIgnoreCase))).ToList();
Console.WriteLine($"{"what",-60} {"ms",8} {"most",6} {"bytes",8} {"draws",6}");
var tooSlow = 0;
foreach (var measurement in wanted)
{
    var times = new List<double>();
    var bytes = 0L;
    for (var run = 0; run < Runs; run++)
    {
        if (Runtime.HasCurrent)
            Runtime.Current.Dispose();
        var call = measurement.Prepare();
        for (var i = 0; i < Math.Min(WarmUpCalls, measurement.Frames); i++)
            call();
        GC.Collect();
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < measurement.Frames; i++)
            call();
        times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds / measurement.Frames);
        bytes = (GC.GetAllocatedBytesForCurrentThread() - allocated) / measurement.Frames;
    }

    times.Sort();
    var median = times[Runs / 2];
    var verdict = median <= measurement.MostMilliseconds ? "" : "  too slow";
    tooSlow += verdict.Length > 0 ? 1 : 0;
    var draws = Runtime.HasCurrent ? Runtime.Current.RunFrame([]).Commands.Count : 0;
    Console.WriteLine($"{measurement.Name,-60} {median,8:0.000} {measurement.MostMilliseconds,6:0.##} {bytes,8} {draws,6}{verdict}");
}

return tooSlow;
