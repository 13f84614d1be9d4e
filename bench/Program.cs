using System.Diagnostics;
using System.Globalization;
using Pavik.Bench;
using Pavik.Desktop.Tests;

const int Runs = 5;
const int MostBytesKept = 1_000_000;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
// Some figures need a process of their own. For them, this program starts itself again with one of these options.
switch (args)
{
    case [ColdRun.CommandLineOption, var name]:
        ColdRun.Answer(Measurements.All.First(one => one.Name == name));
        return 0;
    case [LongPlayMeasurement.CommandLineOption]:
        CpuAffinity.Take();
        return LongPlayMeasurement.Write();
    case [AllWindowsMeasurement.CommandLineOption, .. var windows]:
        CpuAffinity.Take();
        return AllWindowsMeasurement.Write(windows);
    case [ExplorationMemoryMeasurement.CommandLineOption]:
        CpuAffinity.Take();
        return ExplorationMemoryMeasurement.Write();
    case [StartMeasurement.SaveNewPlayerOption]:
        StartMeasurement.SaveNewPlayer();
        return 0;
    case [WaitTimeMeasurement.CommandLineOption]:
        WaitTimeMeasurement.Play();
        return 0;
    case [ProcessMemoryMeasurement.CommandLineOption]:
        ProcessMemoryMeasurement.Play();
        return 0;
    case [ProcessMemoryMeasurement.EndgameOption]:
        ProcessMemoryMeasurement.PlayEndgame();
        return 0;
    case [EndgamePlayer.CommandLineOption]:
        EndgamePlayer.Save();
        return 0;
}

// The virtual screen is started before this program keeps to one core, so that it can use the others and doesn't slow the measurements.
using var screen = new VirtualScreen();
WindowLoadingMeasurement.BuildContent();

Console.WriteLine($"{"what",-60} {"ms",8} {"most",6} {"bytes",8} {"draws",6} {"no card",7}");
var failed = 0;
CpuAffinity.Take();
foreach (var measurement in Measurements.All.Where(one => args.Length == 0 || args.Any(word => one.Name.Contains(word, StringComparison.OrdinalIgnoreCase))))
{
    var runs = Enumerable.Range(0, Runs).Select(_ => measurement.RunsInNewProcess ? ColdRun.Take(measurement) : WarmRun.Take(measurement)).ToList();
    var (time, bytes, kept, draws, softwareDraws) = runs.OrderBy(run => run.Milliseconds).ElementAt(Runs / 2);
    var verdict = (time > measurement.MostMilliseconds ? "  too slow" : "")
        + (bytes > 0 && !measurement.AllowsAllocations ? "  makes garbage" : "")
        + (kept > MostBytesKept ? "  keeps memory" : "")
        + (draws > Measurement.MaxDrawCalls ? "  too many draws" : "");
    failed += verdict.Length > 0 ? 1 : 0;
    Console.WriteLine($"{measurement.Name,-60} {time,8:0.000} {measurement.MostMilliseconds,6:0.##} {bytes,8} {draws,6} {softwareDraws,7}{verdict}");
}

// Long play comes last, because for minutes after it, measurements with much memory are slower, such as the one with 40,000 bullets.
CpuAffinity.Free(Process.GetCurrentProcess());
failed += LongPlayMeasurement.MatchesFilter(args) ? LongPlayMeasurement.RunInNewProcess() : 0;
failed += AllWindowsMeasurement.MatchesFilter(args) ? AllWindowsMeasurement.RunInNewProcess() : 0;
failed += WaitTimeMeasurement.MatchesFilter(args) ? WaitTimeMeasurement.Write() : 0;
failed += ProcessMemoryMeasurement.MatchesFilter(args) ? ProcessMemoryMeasurement.Write() : 0;
failed += ExplorationMemoryMeasurement.MatchesFilter(args) ? ExplorationMemoryMeasurement.RunInNewProcess() : 0;
return failed;
