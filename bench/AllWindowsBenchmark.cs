using System.Diagnostics;

namespace Pavik.Bench;

/// <summary>Measures the longest frame while a window opens, and the memory that it leaves once it is closed, without drawing.</summary>
internal static class AllWindowsBenchmark
{
    public const string CommandLineOption = "--windows";

    private const string FirstOpeningLabel = "ms of the longest frame while a window opens first";
    private const string ReopeningLabel = "ms of the longest frame while a window opens again";
    private const string MemoryGrowthLabel = "MB that 19 more rounds of all windows leave";

    private const double MaxFirstOpeningMilliseconds = 33;
    private const double MaxReopeningMilliseconds = 8;

    // The most megabytes that closed windows may leave, because lists and pools may still grow a little.
    private const double MaxGrowthMegabytes = 2;

    private const int RoundCount = 20;
    private const int OpeningFrameCount = 40;
    private const int FramesUntilIdle = 20;

    public static bool MatchesFilter(string[] words)
    {
        const string Labels = $"{FirstOpeningLabel} {ReopeningLabel} {MemoryGrowthLabel}";
        return words.Length == 0 || words.Any(static word => Labels.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Measures in a new process, where no window was opened before.</summary>
    /// <returns>How many of the figures are above their limits.</returns>
    public static int RunInNewProcess() => LongPlayBenchmark.RunInNewProcess(CommandLineOption);

    /// <summary>Writes the figures and returns how many of them are above their limits.</summary>
    /// <param name="names">Parts of the names of the windows to measure. If there are none, all windows are measured.</param>
    public static int MeasureAndPrint(string[] names)
    {
        using var game = new HeadlessGame();
        // The last example of each window is that of the player who owns most.
        var examples = Utility.AssemblyUtility.LoadGameAssembly().FindTypesDerivedFrom<BaseUI>()
            .Where(type => names.Length == 0 || Array.Exists(names, type.Name.Contains))
            .Select(static type => WindowExamples.GetExamplesFor(type)[^1]).ToList();
        // Other programs may slow a frame down, but rarely twice in a row: each window opens again twice, and the shorter time counts.
        var openings = examples.ConvertAll(example => (
            example.WindowType.Name,
            First: MeasureLongestOpeningFrameMilliseconds(game, example),
            Again: Math.Min(MeasureLongestOpeningFrameMilliseconds(game, example), MeasureLongestOpeningFrameMilliseconds(game, example))));
        var slowest = openings.MaxBy(static window => window.First);
        var slowestLater = openings.MaxBy(static window => window.Again);
        var memory = GetManagedMegabytes();
        for (var round = 1; round < RoundCount; round++)
            foreach (var example in examples)
                OpenAndCloseWindow(game, example, () => game.RunIdleFrames(FramesUntilIdle));
        return LongPlayBenchmark.PrintAndCheckLimit($"{FirstOpeningLabel}: {slowest.Name}", slowest.First, MaxFirstOpeningMilliseconds)
            + LongPlayBenchmark.PrintAndCheckLimit($"{ReopeningLabel}: {slowestLater.Name}", slowestLater.Again, MaxReopeningMilliseconds)
            + LongPlayBenchmark.PrintAndCheckLimit(MemoryGrowthLabel, GetManagedMegabytes() - memory, MaxGrowthMegabytes);
    }

    /// <returns>The milliseconds of the longest frame.</returns>
    private static double MeasureLongestOpeningFrameMilliseconds(HeadlessGame game, WindowExample example)
    {
        var longest = TimeSpan.Zero;
        OpenAndCloseWindow(game, example, () =>
        {
            for (var i = 0; i < OpeningFrameCount; i++)
            {
                var start = Stopwatch.GetTimestamp();
                game.RunIdleFrames(1);
                var time = Stopwatch.GetElapsedTime(start);
                longest = time > longest ? time : longest;
                game.WaitForBackgroundWork();
            }
        });
        return longest.TotalMilliseconds;
    }

    private static void OpenAndCloseWindow(HeadlessGame game, WindowExample example, Action stay)
    {
        example.Prepare();
        game.RunIdleFrames(FramesUntilIdle);
        // Collects the garbage of loading a player now, so that it doesn't count for the window.
        GC.Collect();
        example.Open();
        stay();
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        game.RunIdleFrames(FramesUntilIdle);
    }

    private static double GetManagedMegabytes() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
