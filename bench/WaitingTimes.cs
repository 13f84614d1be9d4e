using System.Diagnostics;

namespace Pavik.Bench;

/// <summary>Measures how long players wait for a battle and for home, in the game's own window and by the clock.</summary>
internal static class WaitingTimes
{
    public const string Option = "--waits";

    private const string ToBattle = "ms from a mission's button to a ship that obeys";
    private const string ToHome = "ms from a battle's result to the home screen";

    private const double MostToBattle = 2500;
    private const double MostToHome = 400;

    private const int Mission = 1001;
    private const int Runs = 5;
    private const float SecondsBetween = 1;

    public static bool IsWanted(string[] words)
        => words.Length == 0 || words.Any(static word => $"{ToBattle} {ToHome}".Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Writes the figures and returns how many of them are above their limits.</summary>
    public static int Write()
    {
        StartMeasurement.RunFresh(StartMeasurement.VisitOption);
        var runs = Enumerable.Range(0, Runs).Select(static _ => ShownGame.PlayFresh(Option)).ToList();
        return LongPlay.Write(ToBattle, Median(runs, 0), MostToBattle) + LongPlay.Write(ToHome, Median(runs, 1), MostToHome);
    }

    /// <summary>Lets the player enter a battle and go home again, right after the start of the game. This runs in a process of its own.</summary>
    public static void Play() => ShownGame.Play(static async () =>
    {
        await ShownGame.AwaitHome();
        await Wait.RealSeconds(SecondsBetween);
        var toBattle = Stopwatch.StartNew();
        ShownGame.EnterBattle(Mission);
        await ShownGame.AwaitFight();
        toBattle.Stop();
        await Wait.RealSeconds(SecondsBetween);
        var toHome = Stopwatch.StartNew();
        ShownGame.GoHome();
        await ShownGame.AwaitHome();
        Console.WriteLine($"{toBattle.ElapsedMilliseconds} {toHome.ElapsedMilliseconds}");
    });

    private static double Median(List<double[]> runs, int figure) => runs.Select(run => run[figure]).Order().ElementAt(Runs / 2);
}
