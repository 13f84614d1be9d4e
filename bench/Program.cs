using System.Diagnostics;
using System.Globalization;
using Pavik.Bench;
using Pavik.Desktop.Tests;

const int Runs = 5;
const int MaxBytesKept = 1_000_000;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
// Some figures need a process of their own. For them, this program starts itself again with one of these options.
switch (args)
{
    case [ColdRun.CommandLineOption, var name]:
        ColdRun.MeasureAndPrint(Benchmarks.All.First(one => one.Name == name));
        return 0;
    case [LongPlayBenchmark.CommandLineOption]:
        CpuAffinity.PinToOneCore();
        return LongPlayBenchmark.MeasureAndPrint();
    case [AllWindowsBenchmark.CommandLineOption, .. var windows]:
        CpuAffinity.PinToOneCore();
        return AllWindowsBenchmark.MeasureAndPrint(windows);
    case [ExplorationMemoryBenchmark.CommandLineOption]:
        CpuAffinity.PinToOneCore();
        return ExplorationMemoryBenchmark.MeasureAndPrint();
    case [StartupBenchmark.SaveNewPlayerOption]:
        StartupBenchmark.SaveNewPlayer();
        return 0;
    case [WaitTimeBenchmark.CommandLineOption]:
        WaitTimeBenchmark.PlayAndPrintWaitTimes();
        return 0;
    case [ProcessMemoryBenchmark.CommandLineOption]:
        ProcessMemoryBenchmark.PlayFirstBattlesAndPrintMemory();
        return 0;
    case [ProcessMemoryBenchmark.EndgameOption]:
        ProcessMemoryBenchmark.PlayEndgameBattleAndPrintMemory();
        return 0;
    case [EndgamePlayer.CommandLineOption]:
        EndgamePlayer.SimulateAndSave();
        return 0;
}

// The virtual screen is started before this program keeps to one core, so that it can use the others and doesn't slow the measurements.
using var screen = new VirtualScreen();
WindowLoadingBenchmark.BuildContent();

Console.WriteLine($"{"what",-60} {"ms",8} {"most",6} {"bytes",8} {"draws",6} {"no card",7}");
var failed = 0;
CpuAffinity.PinToOneCore();
foreach (var measurement in Benchmarks.All.Where(one => args.Length == 0 || args.Any(word => one.Name.Contains(word, StringComparison.OrdinalIgnoreCase))))
{
    var runs = Enumerable.Range(0, Runs)
        .Select(_ => measurement.RunsInNewProcess ? ColdRun.MeasureInNewProcess(measurement) : WarmRun.Measure(measurement))
        .ToList();
    var (time, bytes, kept, draws, softwareDraws) = runs.OrderBy(run => run.Milliseconds).ElementAt(Runs / 2);
    var verdict = (time > measurement.MaxMilliseconds ? "  too slow" : "")
        + (bytes > 0 && !measurement.AllowsAllocations ? "  makes garbage" : "")
        + (kept > MaxBytesKept ? "  keeps memory" : "")
        + (draws > Benchmark.MaxDrawCalls ? "  too many draws" : "");
    failed += verdict.Length > 0 ? 1 : 0;
    Console.WriteLine($"{measurement.Name,-60} {time,8:0.000} {measurement.MaxMilliseconds,6:0.##} {bytes,8} {draws,6} {softwareDraws,7}{verdict}");
}

// Long play comes last, because for minutes after it, measurements with much memory are slower, such as the one with 40,000 bullets.
CpuAffinity.RestoreAllCores(Process.GetCurrentProcess());
failed += LongPlayBenchmark.MatchesFilter(args) ? LongPlayBenchmark.RunInNewProcess() : 0;
failed += AllWindowsBenchmark.MatchesFilter(args) ? AllWindowsBenchmark.RunInNewProcess() : 0;
failed += WaitTimeBenchmark.MatchesFilter(args) ? WaitTimeBenchmark.MeasureAndPrint() : 0;
failed += ProcessMemoryBenchmark.MatchesFilter(args) ? ProcessMemoryBenchmark.MeasureAndPrint() : 0;
failed += ExplorationMemoryBenchmark.MatchesFilter(args) ? ExplorationMemoryBenchmark.RunInNewProcess() : 0;
return failed;
