using System.Diagnostics;

namespace Pavik.Bench;

/// <summary>Measures how long players wait for a battle and for home, in the game's own window and by the clock.</summary>
internal static class WaitTimeBenchmark
{
    public const string CommandLineOption = "--waits";

    private const string BattleWaitLabel = "ms from a mission's button to a ship that obeys";
    private const string HomeWaitLabel = "ms from a battle's result to the home screen";

    private const double MaxBattleWaitMilliseconds = 2500;
    private const double MaxHomeWaitMilliseconds = 400;

    private const int MissionId = 1001;
    private const int RunCount = 5;
    private const float PauseSeconds = 1;

    public static bool MatchesFilter(string[] words)
        => words.Length == 0 || words.Any(static word => $"{BattleWaitLabel} {HomeWaitLabel}".Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Writes the figures and returns how many of them are above their limits.</summary>
    public static int MeasureAndPrint()
    {
        StartupBenchmark.RunInNewProcess(StartupBenchmark.SaveNewPlayerOption);
        var runs = Enumerable.Range(0, RunCount).Select(static _ => WindowedGame.PlayInNewProcess(CommandLineOption)).ToList();
        return LongPlayBenchmark.PrintAndCheckLimit(BattleWaitLabel, GetMedian(runs, 0), MaxBattleWaitMilliseconds)
            + LongPlayBenchmark.PrintAndCheckLimit(HomeWaitLabel, GetMedian(runs, 1), MaxHomeWaitMilliseconds);
    }

    /// <summary>Lets the player enter a battle and go home again, right after the start of the game. This runs in a process of its own.</summary>
    public static void PlayAndPrintWaitTimes() => WindowedGame.Play(static async () =>
    {
        await WindowedGame.AwaitHome();
        await Wait.RealSeconds(PauseSeconds);
        var toBattle = Stopwatch.StartNew();
        WindowedGame.EnterBattle(MissionId);
        await WindowedGame.AwaitBattleStart();
        toBattle.Stop();
        await Wait.RealSeconds(PauseSeconds);
        var toHome = Stopwatch.StartNew();
        WindowedGame.GoHome();
        await WindowedGame.AwaitHome();
        Console.WriteLine($"{toBattle.ElapsedMilliseconds} {toHome.ElapsedMilliseconds}");
    });

    private static double GetMedian(List<double[]> runs, int figure) => runs.Select(run => run[figure]).Order().ElementAt(RunCount / 2);
}
