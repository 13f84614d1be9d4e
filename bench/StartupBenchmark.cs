using System.Diagnostics;

namespace Pavik.Bench;

/// <summary>Measures how long the game takes to start with <c>./play</c>. The first start may also have to build the game.</summary>
internal static class StartupBenchmark
{
    public const string SaveNewPlayerOption = "--visit";

    private const string HomeLogLine = "The player is at home.";

    /// <summary>Measures the start up to the first frame. With fixed steps, it waits for everything that is loading, so it already shows a picture.</summary>
    public static Action PrepareFirstPicture(string server) => () =>
    {
        using var game = StartGame(server, Path.Combine(AppContext.BaseDirectory, "data"), "--step", "60", "--frames", "1");
        game.StandardOutput.ReadToEnd();
    };

    /// <param name="save">The option that saves a player's record first; without a record, the game would begin in a battle and not at home.</param>
    public static Action PrepareHome(string server, string save = SaveNewPlayerOption)
    {
        RunInNewProcess(save);
        return () =>
        {
            using var game = StartGame(server, HeadlessGame.SaveFolder, "--log");
            while (game.StandardOutput.ReadLine() is { } line && !line.Contains(HomeLogLine))
            {
            }

            game.Kill();
            game.WaitForExit();
        };
    }

    /// <summary>Starts this program again with an option, and waits for its end. This is needed because each game must have its own process.</summary>
    public static void RunInNewProcess(string option)
    {
        using var program = Process.Start("dotnet", [typeof(StartupBenchmark).Assembly.Location, option]);
        program.WaitForExit();
    }

    /// <summary>Brings a new player to the home screen and quits, which saves the player's record. This runs in a process of its own.</summary>
    public static void SaveNewPlayer()
    {
        using (new HeadlessGame())
            Runtime.Current.Quit();
    }

    /// <summary>Starts a program that may use all cores, as on players' machines, although this program keeps to one core.</summary>
    public static Process StartProcessOnAllCores(ProcessStartInfo program)
    {
        program.RedirectStandardOutput = true;
        var process = Process.Start(program)!;
        CpuAffinity.RestoreAllCores(process);
        return process;
    }

    private static Process StartGame(string server, string data, params string[] options)
    {
        var play = Path.GetFullPath("../../../../play", AppContext.BaseDirectory);
        return StartProcessOnAllCores(new ProcessStartInfo(play, ["--server", server, "--data", data, .. options]));
    }
}
