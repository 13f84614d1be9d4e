using System.Diagnostics;

namespace Pavik.Bench;

/// <summary>Starts the game as players do and ends it after its first picture, for which fixed steps let it wait; the first call may still have to build it.</summary>
internal static class StartMeasurement
{
    public static Action Prepare()
    {
        var play = Path.GetFullPath("../../../../play", AppContext.BaseDirectory);
        var data = Path.Combine(AppContext.BaseDirectory, "data");
        return () =>
        {
            using var game = Process.Start(new ProcessStartInfo(play, ["--step", "60", "--frames", "1", "--data", data]) { RedirectStandardOutput = true })!;
            // This program keeps to one core; players do not.
            if (OperatingSystem.IsLinux() || OperatingSystem.IsWindows())
                game.ProcessorAffinity = (nint)((1L << Environment.ProcessorCount) - 1);
            game.StandardOutput.ReadToEnd();
        };
    }
}
