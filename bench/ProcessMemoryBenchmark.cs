using System.Globalization;
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures how much of the machine's memory the game takes in its own window, where drivers and machine code count as well.</summary>
internal static class ProcessMemoryBenchmark
{
    public const string CommandLineOption = "--memory";
    public const string EndgameOption = "--late-memory";

    private const string FirstBattleLabel = "MB of the machine in the first battle, once it goes on";
    private const string HomeLabel = "MB of the machine at home after ten battles";

    private const string EndgameBattleLabel = "MB of the machine in the heaviest battle after a month";
    private const string EndgameHomeLabel = "MB of the machine at home after it";

    private const double MaxFirstBattleMegabytes = 400;
    private const double MaxHomeMegabytes = 500;
    private const double MaxEndgameMegabytes = 600;

    private const int StepsPerSecond = 60;
    private const int BattleSeconds = 15;

    // The first seconds of a battle are not measured, because the title's pictures may still be in memory.
    private const int WarmUpSeconds = 6;
    private const int HeaviestBattleSeconds = 130;

    // The nine battles after the first one. Their places look different, so that the game has to load other pictures.
    private static readonly int[] LaterMissionIds = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 2001, 2002];

    public static bool MatchesFilter(string[] words)
    {
        const string Names = $"{FirstBattleLabel} {HomeLabel} {EndgameBattleLabel} {EndgameHomeLabel}";
        return words.Length == 0 || words.Any(static word => Names.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Writes the figures and returns how many of them are above their limits.</summary>
    public static int MeasureAndPrint()
    {
        var figures = WindowedGame.PlayInNewProcess(CommandLineOption);
        StartupBenchmark.RunInNewProcess(EndgamePlayer.CommandLineOption);
        var endgame = WindowedGame.PlayInNewProcess(EndgameOption);
        return LongPlayBenchmark.PrintAndCheckLimit(FirstBattleLabel, figures[0], MaxFirstBattleMegabytes)
            + LongPlayBenchmark.PrintAndCheckLimit(HomeLabel, figures[1], MaxHomeMegabytes)
            + LongPlayBenchmark.PrintAndCheckLimit(EndgameBattleLabel, endgame[0], MaxEndgameMegabytes)
            + LongPlayBenchmark.PrintAndCheckLimit(EndgameHomeLabel, endgame[1], MaxEndgameMegabytes);
    }

    /// <summary>Plays the first ten battles of a new player. This runs in a process of its own.</summary>
    public static void PlayFirstBattlesAndPrintMemory()
    {
        if (Directory.Exists(HeadlessGame.SaveFolder))
            Directory.Delete(HeadlessGame.SaveFolder, recursive: true);
        WindowedGame.Play(static async () =>
        {
            var inFirstBattle = await MeasureBattleMemoryAndGoHome();
            foreach (var mission in LaterMissionIds)
            {
                WindowedGame.EnterBattle(mission);
                await MeasureBattleMemoryAndGoHome();
            }

            await PrintMemory(inFirstBattle);
        }, StepsPerSecond);
    }

    /// <summary>Flies the heaviest mission as a player who has played for a month. This runs in a process of its own.</summary>
    public static void PlayEndgameBattleAndPrintMemory() => WindowedGame.Play(static async () =>
    {
        await WindowedGame.AwaitHome();
        WindowedGame.EnterBattle(LongPlayBenchmark.HeaviestMissionId);
        await WindowedGame.AwaitBattleStart();
        // Nobody steers the ship here, so it is made invulnerable. Nobody answers offers either, so they are switched off.
        StageDataManager.RuntimePlayer!.SwitchDivineShield(true);
        StageConstData.ShowBF = false;
        await PrintMemory(await MeasureBattleMemoryAndGoHome(HeaviestBattleSeconds));
    }, StepsPerSecond);

    // Writes two figures: the memory used in the battle, and then the memory used on the home screen a second later.
    private static async Task PrintMemory(double inBattle)
    {
        await Wait.Seconds(1);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{inBattle} {GetWorkingSetMegabytes()}"));
    }

    /// <returns>The most megabytes during the battle.</returns>
    private static async Task<double> MeasureBattleMemoryAndGoHome(int seconds = BattleSeconds)
    {
        await WindowedGame.AwaitBattleStart();
        var most = 0.0;
        for (var i = 0; i < seconds; i++)
        {
            await Wait.Seconds(1);
            if (i >= WarmUpSeconds)
                most = Math.Max(most, GetWorkingSetMegabytes());
        }

        WindowedGame.GoHome();
        await WindowedGame.AwaitHome();
        return most;
    }

    private static double GetWorkingSetMegabytes() => Environment.WorkingSet / 1e6;
}
