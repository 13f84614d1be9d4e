/*
 * Runs one thread per share of the work, and each thread keeps starting workers until one ends by
 * itself with a known exit code. SuperviseWorkers reads a worker's output: marked lines carry
 * progress and battle metrics, the others are printed. After a hang or crash, the exhibit named
 * last joins the broken list, and the next worker gets that list and the number of finished
 * sheets. The threads hand over their results in two concurrent bags, which Run reads after
 * joining them.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Pavik.Gallery;

/// <summary>Starts processes that take the pictures. If an exhibit never ends or crashes its process, only its own pictures are missing.</summary>
internal static class Supervisor
{
    private const int OutputTimeoutSeconds = 90;

    private static readonly TimeSpan ExitTimeout = TimeSpan.FromSeconds(5);

    public static int Run(string[] args)
    {
        if (GalleryOptions.Parse(args) is not { } request)
        {
            Console.Error.WriteLine(GalleryOptions.Help);
            return Worker.StartFailedExitCode;
        }

        var results = new ConcurrentBag<int>();
        var measured = new ConcurrentBag<BattleMetrics>();
        var shares = request.IncludesBattles ? Environment.ProcessorCount : 1;
        var threads = Enumerable.Range(0, shares).Select(share => new Thread(() => ProcessShare(share))).ToList();
        threads.ForEach(static thread => thread.Start());
        threads.ForEach(static thread => thread.Join());
        BattleMetricsTable.Print(measured);
        // The highest exit code of the shares wins. There is at least one share, so Max has
        // something to compare.
        return results.Max();

        void ProcessShare(int share) => results.Add(TakePictures($"{share}/{shares}", args, measured));
    }

    private static int TakePictures(string share, string[] args, ConcurrentBag<BattleMetrics> measured)
    {
        var dataFolder = Directory.CreateTempSubdirectory("pavik").FullName;
        try
        {
            return SuperviseWorkers(dataFolder, share, args, measured);
        }
        finally
        {
            Directory.Delete(dataFolder, recursive: true);
        }
    }

    private static int SuperviseWorkers(string dataFolder, string share, string[] args, ConcurrentBag<BattleMetrics> measured)
    {
        var finished = 0;
        var broken = new List<string>();
        // Outlives the single worker, so a line that a restarted worker repeats is printed only
        // once per share.
        var told = new HashSet<string>();
        while (true)
        {
            using var worker = Worker.Start(dataFolder, share, finished, broken, args);
            var busy = "";
            while (ReadLineWithTimeout(worker) is { } line)
            {
                if (line.StartsWith(Worker.ExhibitMarker))
                    busy = line[1..];
                else if (line.StartsWith(Worker.SheetEndMarker))
                    finished++;
                else if (line.StartsWith(Worker.MetricsMarker))
                    measured.Add(JsonSerializer.Deserialize<BattleMetrics>(line[1..])!);
                else if (told.Add(line))
                    Console.WriteLine(line);
            }

            // The loop above ends in the same way at a timeout and at the end of the output, so
            // this wait tells them apart: a worker that falls silent is killed after about 90 + 5
            // seconds.
            var hangs = !worker.WaitForExit(ExitTimeout);
            // Once an exhibit is broken, even a successful last worker makes the share return
            // ErrorsFoundExitCode.
            if (hangs)
                worker.Kill(entireProcessTree: true);
            else if (worker.ExitCode is Worker.SuccessExitCode or Worker.ErrorsFoundExitCode or Worker.StartFailedExitCode)
                return broken.Count > 0 ? Worker.ErrorsFoundExitCode : worker.ExitCode;
            // Without a named exhibit there is nothing to leave out, so the next worker would
            // start with the same orders and the loop might never end.
            if (busy.Length == 0)
            {
                Console.Error.WriteLine("The game does not start; './play' may show why.");
                return Worker.StartFailedExitCode;
            }

            Console.WriteLine($"{busy} {(hangs ? "never ends" : "crashes the program")}, so the gallery leaves it out.");
            broken.Add(busy);
        }
    }

    // Null at the end of the output, or if the process has written nothing for too long.
    private static string? ReadLineWithTimeout(Process worker)
    {
        var line = worker.StandardOutput.ReadLineAsync();
        // Waits second by second: if the machine sleeps meanwhile, that uses up only one of these seconds, not all.
        for (var second = 0; second < OutputTimeoutSeconds; second++)
            if (line.Wait(TimeSpan.FromSeconds(1)))
                return line.Result;
        // The read is still pending here, so the caller must not read from this worker again.
        return null;
    }
}
