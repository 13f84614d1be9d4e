using System.Diagnostics;

namespace Pavik.Gallery;

/// <summary>Lets a second process take the pictures, so that what never ends, or takes the program down, costs its own picture only.</summary>
internal static class Supervisor
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);
    private static readonly TimeSpan TimeToEnd = TimeSpan.FromSeconds(5);

    public static int Run(string[] args)
    {
        if (Request.Read(args) is null)
        {
            Console.Error.WriteLine(Request.Help);
            return Worker.CannotWork;
        }

        var dataFolder = Directory.CreateTempSubdirectory("pavik").FullName;
        try
        {
            return TakePictures(dataFolder, args);
        }
        finally
        {
            Directory.Delete(dataFolder, recursive: true);
        }
    }

    private static int TakePictures(string dataFolder, string[] args)
    {
        var finished = 0;
        var broken = new List<string>();
        var told = new HashSet<string>();
        while (true)
        {
            using var worker = Worker.Start(dataFolder, finished, broken, args);
            var busy = "";
            while (NextLine(worker) is { } line)
            {
                if (line.StartsWith(Worker.BeginsExhibit))
                    busy = line[1..];
                else if (line.StartsWith(Worker.EndsSheet))
                    finished++;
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
        return line.Wait(Patience) ? line.Result : null;
    }
}
