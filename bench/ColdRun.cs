using System.Diagnostics;
using System.Globalization;

namespace Pavik.Bench;

/// <summary>Measures work in a new process, because the first calls in a process take longer. For this, the program starts itself again.</summary>
internal static class ColdRun
{
    public const string CommandLineOption = "--cold";

    private static readonly TimeSpan FrameDuration = TimeSpan.FromSeconds(1 / 60.0);

    public static BenchmarkResult MeasureInNewProcess(Benchmark measurement)
    {
        string[] arguments = [typeof(ColdRun).Assembly.Location, CommandLineOption, measurement.Name];
        var program = new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true };
        using var process = Process.Start(program)!;
        return new BenchmarkResult(double.Parse(process.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture), 0, 0, 0, 0);
    }

    /// <summary>Does the work in the new process, and writes the time of the longest call.</summary>
    public static void MeasureAndPrint(Benchmark measurement)
    {
        Task.Run(EngineWarmUp.Run).Wait();
        var call = measurement.Prepare();
        var longest = TimeSpan.Zero;
        for (var i = 0; i < measurement.CallsPerRun; i++)
        {
            var start = Stopwatch.GetTimestamp();
            call();
            var time = Stopwatch.GetElapsedTime(start);
            longest = time > longest ? time : longest;

            // Waits for the next frame, so that work in the background has as much time as in the game.
            if (time < FrameDuration)
                Thread.Sleep(FrameDuration - time);
        }

        Console.WriteLine(longest.TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
    }
}
