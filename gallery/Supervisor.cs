using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Pavik.Gallery;

/// <summary>Lets a second process take the pictures, so that what never ends, or takes the program down, costs its own picture only.</summary>
internal static class Supervisor
{
    private const int SecondsOfPatience = 90;

    private static readonly TimeSpan TimeToEnd = TimeSpan.FromSeconds(5);

    public static int Run(string[] args)
    {
        if (Request.Read(args) is not { } request)
        {
            Console.Error.WriteLine(Request.Help);
            return Worker.CannotWork;
        }

        var results = new ConcurrentBag<int>();
        var measured = new ConcurrentBag<BattleMeasures>();
        var shares = request.HasBattles ? Environment.ProcessorCount : 1;
        var threads = Enumerable.Range(0, shares).Select(share => new Thread(() => results.Add(TakePictures($"{share}/{shares}", args, measured)))).ToList();
        threads.ForEach(static thread => thread.Start());
        threads.ForEach(static thread => thread.Join());
        MeasureTable.Print(measured);
        return results.Max();
    }

    private static int TakePictures(string share, string[] args, ConcurrentBag<BattleMeasures> measured)
    {
        var dataFolder = Directory.CreateTempSubdirectory("pavik").FullName;
        try
        {
            return TakePictures(dataFolder, share, args, measured);
        }
        finally
        {
            Directory.Delete(dataFolder, recursive: true);
        }
    }

    private static int TakePictures(string dataFolder, string share, string[] args, ConcurrentBag<BattleMeasures> measured)
    {
        var finished = 0;
        var broken = new List<string>();
        var told = new HashSet<string>();
        while (true)
        {
            using var worker = Worker.Start(dataFolder, share, finished, broken, args);
            var busy = "";
            while (NextLine(worker) is { } line)
            {
                if (line.StartsWith(Worker.BeginsExhibit))
                    busy = line[1..];
                else if (line.StartsWith(Worker.EndsSheet))
                    finished++;
                else if (line.StartsWith(Worker.TellsMeasures))
                    measured.Add(JsonSerializer.Deserialize<BattleMeasures>(line[1..])!);
                else if (told.Add(line))
                    Console.WriteLine(line);
            }

            var hangs = !worker.WaitForExit(TimeToEnd);
            if (hangs)
                worker.Kill(entireProcessTree: true);
            else if (worker.ExitCode is Worker.Done or Worker.FoundFaults or Worker.CannotWork)
                return broken.Count > 0 ? Worker.FoundFaults : worker.ExitCode;
            if (busy.Length == 0)
            {
                Console.Error.WriteLine("The game does not start; './play' may tell why.");
                return Worker.CannotWork;
            }

            Console.WriteLine($"{busy} {(hangs ? "never ends" : "takes the program down")}; it is left out.");
            broken.Add(busy);
        }
    }

    // None at the end, and when nothing has come for too long.
    private static string? NextLine(Process worker)
    {
        var line = worker.StandardOutput.ReadLineAsync();
        // A machine that slept meanwhile takes one second of it, not all.
        for (var second = 0; second < SecondsOfPatience; second++)
            if (line.Wait(TimeSpan.FromSeconds(1)))
                return line.Result;
        return null;
    }
}
