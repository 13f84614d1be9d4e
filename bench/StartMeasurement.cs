using System.Diagnostics;

namespace Pavik.Bench;

/// <summary>Starts the game as players do; the first call may still have to build it.</summary>
internal static class StartMeasurement
{
    public const string VisitOption = "--visit";

    private const string HomeAnswers = "The player is at home.";

    /// <summary>Ends with the first picture, for which fixed steps let the game wait.</summary>
    public static Action PrepareFirstPicture(string server) => () =>
    {
        using var game = Start(server, Path.Combine(AppContext.BaseDirectory, "data"), "--step", "60", "--frames", "1");
        game.StandardOutput.ReadToEnd();
    };

    /// <param name="save">The option with which this program leaves a player who has saved; a new one would begin in the first battle.</param>
    public static Action PrepareHome(string server, string save = VisitOption)
    {
        RunFresh(save);
        return () =>
        {
            using var game = Start(server, FlownGame.Saves, "--log");
            while (game.StandardOutput.ReadLine() is { } line && !line.Contains(HomeAnswers))
            {
            }

            game.Kill();
            game.WaitForExit();
        };
    }

    /// <summary>Games need a process of their own: starts this program with that option, and waits for its end.</summary>
    public static void RunFresh(string option)
    {
        using var program = Process.Start("dotnet", [typeof(StartMeasurement).Assembly.Location, option]);
        program.WaitForExit();
    }

    /// <summary>In the fresh process: a player comes home, and leaves.</summary>
    public static void VisitHome()
    {
        using (new FlownGame())
            Runtime.Current.Quit();
    }

    /// <summary>This program keeps to one core; what players start does not.</summary>
    public static Process Start(ProcessStartInfo program)
    {
        program.RedirectStandardOutput = true;
        var process = Process.Start(program)!;
        OwnCore.Free(process);
        return process;
    }

    private static Process Start(string server, string data, params string[] options)
    {
        var play = Path.GetFullPath("../../../../play", AppContext.BaseDirectory);
        return Start(new ProcessStartInfo(play, ["--server", server, "--data", data, .. options]));
    }
}
