using Pavik.Desktop;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Bench;

/// <summary>Measures how much more memory the game uses after many flights of exploration. Nothing is drawn.</summary>
internal static class ExplorationMemoryBenchmark
{
    public const string CommandLineOption = "--explored";

    private const string MemoryGrowthLabel = "MB of the machine that 99 more flights to explore leave";

    private const double MaxGrowthMegabytes = 40;

    private const int FlightCount = 100;
    private const int WindowWaitFrames = 30;

    // How many frames a flight takes until the event at its end is shown with its panel and pictures.
    private const int FramesPerFlight = 210;

    public static bool MatchesFilter(string[] words)
        => words.Length == 0 || words.Any(static word => MemoryGrowthLabel.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Measures in a new process, because memory that earlier flights have left would hide the growth.</summary>
    /// <returns>1 if the figure is above its limit.</returns>
    public static int RunInNewProcess() => LongPlayBenchmark.RunInNewProcess(CommandLineOption);

    /// <summary>Writes the figure and returns 1 if it is above its limit.</summary>
    public static int MeasureAndPrint()
    {
        // The game's own session has the same setting: freed memory that .NET does not manage goes back to the system at once.
        AllocatorSettings.Apply();
        using var game = new HeadlessGame();
        ExploreSystemControl.DataFacade.AddFule(FlightCount);
        var voyages = ExChapterDictionary.GetParamList();
        Fly(game, voyages[0]);
        var afterFirst = MeasureMemoryWhenIdle(game);
        for (var flight = 1; flight < FlightCount; flight++)
            Fly(game, voyages[flight % voyages.Count]);
        return LongPlayBenchmark.PrintAndCheckLimit(MemoryGrowthLabel, MeasureMemoryWhenIdle(game) - afterFirst, MaxGrowthMegabytes);
    }

    /// <summary>Makes one flight of the voyage, and leaves the event at its end without an answer.</summary>
    private static void Fly(HeadlessGame game, ExChapter voyage)
    {
        var windows = FerroxEntry.GetModule<UIModule>();
        ExploreSystemControl.DataFacade.ChangeChapter(voyage.id);
        var map = windows.Show<ExploreUI>()!;
        RunFrames(game, WindowWaitFrames);
        map.Get<Button>("Btn_explore").OnSubmit();
        RunFrames(game, FramesPerFlight);
        ExploreSystemControl.Instance.LeaveEvent(windows.GetUI<ExploreEventUI>()!.GetArg<ExEvent>(0)!);
        windows.Close<ExploreUI>();
        RunFrames(game, WindowWaitFrames);
    }

    private static void RunFrames(HeadlessGame game, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            game.RunIdleFrames(1);
            game.WaitForBackgroundWork();
        }
    }

    private static double MeasureMemoryWhenIdle(HeadlessGame game)
    {
        game.RunIdleFrames();
        // Gives free memory back to the machine first, so that it doesn't count.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        return Environment.WorkingSet / 1e6;
    }
}
