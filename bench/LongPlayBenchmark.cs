using System.Diagnostics;
using Pavik.Desktop;

namespace Pavik.Bench;

/// <summary>Measures the longest frames and the memory of whole battles, without drawing.</summary>
internal static class LongPlayBenchmark
{
    public const string CommandLineOption = "--long";

    private const string FrameTimeLabel = "ms of the longest frame of the hardest mission, flown first";
    private const string DrawCallsLabel = "most draws of a frame there";
    private const string SoftwareDrawCallsLabel = "the same without a graphics card";
    private const string BattleMemoryLabel = "MB that a battle adds to the home screen";
    private const string MemoryGrowthLabel = "MB that 19 more battles leave there";

    private const string OtherModesFrameTimeLabel = "ms of the longest frame of the battles beside missions";

    private const double MaxFrameMilliseconds = 8;
    private const double MaxBattleMegabytes = 150;

    private const double MaxGrowthMegabytes = 2;

    // The last mission, on its third track.
    public const int HeaviestMissionId = 3210;
    private const int FullBattleFrames = 60 * 145;
    private const int ShortBattleFrames = 60 * 20;
    private const int OtherModeFrames = 60 * 60;
    private const int FramesBetweenMemoryChecks = 600;

    private static readonly int[] LaterMissionIds =
    [
        1001, 1002, 1003, 1004, 1005, 1006, 1007,
        2001, 2002, 2003, 2004, 2005, 2006,
        3001, 3002, 3003, 3004, 3005, 3006,
    ];

    // The first level of each mode that a bot can fly.
    private static readonly int[] OtherModeStageIds = [100001, 170001, 190001, 200001, 210001, 220001];

    public static bool MatchesFilter(string[] words)
    {
        const string Names = $"{FrameTimeLabel} {DrawCallsLabel} {SoftwareDrawCallsLabel} {BattleMemoryLabel} {MemoryGrowthLabel} {OtherModesFrameTimeLabel}";
        return words.Length == 0 || words.Any(static word => Names.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Measures in a new process, because this and the other measurements would slow each other down.</summary>
    /// <param name="option">Tells the new process what to measure.</param>
    /// <returns>How many of the figures are above their limits.</returns>
    public static int RunInNewProcess(string option = CommandLineOption)
    {
        using var process = Process.Start("dotnet", [typeof(LongPlayBenchmark).Assembly.Location, option]);
        process.WaitForExit();
        return process.ExitCode;
    }

    /// <summary>Writes the figures and returns how many of them are above their limits.</summary>
    public static int MeasureAndPrint()
    {
        var frame = new FrameData();
        using var game = new HeadlessGame(shown => frame = shown);
        var home = MeasureMemoryWhenIdle(game);
        var draws = 0;
        var softwareDraws = 0;
        var most = PlayAndMeasureMemory(game, HeaviestMissionId, FullBattleFrames, () =>
        {
            draws = Math.Max(draws, BatchingStrategy.MultiTexture.CountDrawCalls(frame));
            softwareDraws = Math.Max(softwareDraws, BatchingStrategy.SingleTexture.CountDrawCalls(frame));
        });
        var faults = PrintAndCheckLimit(FrameTimeLabel, game.LongestBattleFrameTime.TotalMilliseconds, MaxFrameMilliseconds)
            + PrintAndCheckLimit(DrawCallsLabel, draws, Benchmark.MaxDrawCalls)
            + PrintAndCheckLimit(SoftwareDrawCallsLabel, softwareDraws, null);
        // The first round of battles still fills lists and pools, so only the memory that the second round adds is counted.
        PlayLaterMissions(game);
        var afterFirst = MeasureMemoryWhenIdle(game);
        PlayLaterMissions(game);
        var left = MeasureMemoryWhenIdle(game) - afterFirst;
        var longestOfOthers = OtherModeStageIds.Max(stage =>
        {
            PlayAndMeasureMemory(game, stage, OtherModeFrames);
            return game.LongestBattleFrameTime.TotalMilliseconds;
        });
        return faults
            + PrintAndCheckLimit(BattleMemoryLabel, most - home, MaxBattleMegabytes)
            + PrintAndCheckLimit(MemoryGrowthLabel, left, MaxGrowthMegabytes)
            + PrintAndCheckLimit(OtherModesFrameTimeLabel, longestOfOthers, MaxFrameMilliseconds);
    }

    private static void PlayLaterMissions(HeadlessGame game)
    {
        foreach (var mission in LaterMissionIds)
            PlayAndMeasureMemory(game, mission, ShortBattleFrames);
    }

    /// <param name="look">Called after each frame.</param>
    /// <returns>The most megabytes during the battle.</returns>
    private static double PlayAndMeasureMemory(HeadlessGame game, int mission, int frames, Action? look = null)
    {
        var most = 0.0;
        game.BeginBattle(mission);
        for (var i = 1; i <= frames; i++)
        {
            game.PlayBattleFrame();
            look?.Invoke();
            // GetManagedMegabytes() collects garbage first, also that of the bot, which is far more than that of the game.
            if (i % FramesBetweenMemoryChecks == 0)
                most = Math.Max(most, GetManagedMegabytes());
        }

        game.GoHome();
        return most;
    }

    private static double MeasureMemoryWhenIdle(HeadlessGame game)
    {
        game.RunIdleFrames();
        return GetManagedMegabytes();
    }

    /// <returns>1 if the value is above its limit.</returns>
    public static int PrintAndCheckLimit(string name, double value, double? limit)
    {
        Console.WriteLine($"{name,-60} {value,8:0.0} {limit,6:0.##}{(value > limit ? "  too much" : "")}");
        return value > limit ? 1 : 0;
    }

    private static double GetManagedMegabytes() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
