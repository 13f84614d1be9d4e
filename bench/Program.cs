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
    case [ColdRun.Option, var name]:
        ColdRun.Answer(Measurements.All.First(one => one.Name == name));
        return 0;
    case [LongPlay.Option]:
        OwnCore.Take();
        return LongPlay.Write();
    case [OpenedWindows.Option, .. var windows]:
        OwnCore.Take();
        return OpenedWindows.Write(windows);
    case [ExploredMemory.Option]:
        OwnCore.Take();
        return ExploredMemory.Write();
    case [StartMeasurement.VisitOption]:
        StartMeasurement.VisitHome();
        return 0;
    case [WaitingTimes.Option]:
        WaitingTimes.Play();
        return 0;
    case [PlayedMemory.Option]:
        PlayedMemory.Play();
        return 0;
    case [PlayedMemory.LateOption]:
        PlayedMemory.PlayAfterMonth();
        return 0;
    case [LatePlayer.Option]:
        LatePlayer.Save();
        return 0;
}

// The virtual screen is started before this program keeps to one core, so it runs on the other cores and its work isn't measured.
using var screen = new VirtualScreen();
OpeningMeasurement.BuildContent();

Console.WriteLine($"{"what",-60} {"ms",8} {"most",6} {"bytes",8} {"draws",6} {"no card",7}");
var failed = 0;
OwnCore.Take();
foreach (var measurement in Measurements.All.Where(one => args.Length == 0 || args.Any(word => one.Name.Contains(word, StringComparison.OrdinalIgnoreCase))))
{
    var runs = Enumerable.Range(0, Runs).Select(_ => measurement.IsCold ? ColdRun.Take(measurement) : WarmRun.Take(measurement)).ToList();
    var (time, bytes, kept, draws, softwareDraws) = runs.OrderBy(run => run.Milliseconds).ElementAt(Runs / 2);
    var verdict = (time > measurement.MostMilliseconds ? "  too slow" : "")
        + (bytes > 0 && !measurement.MakesGarbage ? "  makes garbage" : "")
        + (kept > MostBytesKept ? "  keeps memory" : "")
        + (draws > Measurement.MostDraws ? "  too many draws" : "");
    failed += verdict.Length > 0 ? 1 : 0;
    Console.WriteLine($"{measurement.Name,-60} {time,8:0.000} {measurement.MostMilliseconds,6:0.##} {bytes,8} {draws,6} {softwareDraws,7}{verdict}");
}

// Long play comes last, because for minutes after it, measurements with much memory are slower, such as the one with 40,000 bullets.
OwnCore.Free(Process.GetCurrentProcess());
failed += LongPlay.IsWanted(args) ? LongPlay.WriteFresh() : 0;
failed += OpenedWindows.IsWanted(args) ? OpenedWindows.WriteFresh() : 0;
failed += WaitingTimes.IsWanted(args) ? WaitingTimes.Write() : 0;
failed += PlayedMemory.IsWanted(args) ? PlayedMemory.Write() : 0;
failed += ExploredMemory.IsWanted(args) ? ExploredMemory.WriteFresh() : 0;
return failed;
