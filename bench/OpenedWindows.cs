using System.Diagnostics;

namespace Pavik.Bench;

/// <summary>Measures the longest frame while a window opens, and the memory that it leaves once it is closed, without drawing.</summary>
internal static class OpenedWindows
{
    public const string Option = "--windows";

    private const string First = "ms of the longest frame while a window opens first";
    private const string Again = "ms of the longest frame while a window opens again";
    private const string Left = "MB that 19 more rounds of all windows leave";

    private const double MostAtFirst = 33;
    private const double MostLater = 8;

    // The most megabytes that closed windows may leave, because lists and pools may still grow a little.
    private const double MostLeft = 2;

    private const int Rounds = 20;
    private const int FramesOfOpening = 40;
    private const int FramesUntilRest = 20;

    public static bool IsWanted(string[] words)
        => words.Length == 0 || words.Any(static word => $"{First} {Again} {Left}".Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Measures in a new process, where no window was opened before.</summary>
    /// <returns>How many of the figures are above their limits.</returns>
    public static int WriteFresh() => LongPlay.WriteFresh(Option);

    /// <summary>Writes the figures and returns how many of them are above their limits.</summary>
    /// <param name="names">Parts of the names of the windows to measure. If there are none, all windows are measured.</param>
    public static int Write(string[] names)
    {
        using var game = new FlownGame();
        // The last example of each window is that of the player who owns most.
        var examples = Utility.AssemblyUtility.LoadGameAssembly().DerivedFrom<BaseUI>()
            .Where(type => names.Length == 0 || Array.Exists(names, type.Name.Contains))
            .Select(static type => WindowExamples.Of(type)[^1]).ToList();
        // Other programs may slow a frame down, but rarely twice for the same window, so each window opens twice and the shorter time counts.
        var openings = examples.ConvertAll(example => (
            example.Window.Name,
            First: Open(game, example),
            Again: Math.Min(Open(game, example), Open(game, example))));
        var slowest = openings.MaxBy(static window => window.First);
        var slowestLater = openings.MaxBy(static window => window.Again);
        var memory = Megabytes();
        for (var round = 1; round < Rounds; round++)
            foreach (var example in examples)
                Visit(game, example, () => game.Rest(FramesUntilRest));
        return LongPlay.Write($"{First}: {slowest.Name}", slowest.First, MostAtFirst)
            + LongPlay.Write($"{Again}: {slowestLater.Name}", slowestLater.Again, MostLater)
            + LongPlay.Write(Left, Megabytes() - memory, MostLeft);
    }

    /// <returns>The milliseconds of the longest frame.</returns>
    private static double Open(FlownGame game, WindowExample example)
    {
        var longest = TimeSpan.Zero;
        Visit(game, example, () =>
        {
            for (var i = 0; i < FramesOfOpening; i++)
            {
                var start = Stopwatch.GetTimestamp();
                game.Rest(1);
                var time = Stopwatch.GetElapsedTime(start);
                longest = time > longest ? time : longest;
                game.AwaitWork();
            }
        });
        return longest.TotalMilliseconds;
    }

    private static void Visit(FlownGame game, WindowExample example, Action stay)
    {
        example.Prepare();
        game.Rest(FramesUntilRest);
        // Collects the garbage of loading a player now, so that it doesn't count for the window.
        GC.Collect();
        example.Open();
        stay();
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        game.Rest(FramesUntilRest);
    }

    private static double Megabytes() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
