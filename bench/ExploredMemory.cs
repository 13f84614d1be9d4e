using Pavik.Desktop;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Bench;

/// <summary>What flights over the map to explore leave in the machine's memory, without drawing.</summary>
internal static class ExploredMemory
{
    public const string Option = "--explored";

    private const string Left = "MB of the machine that 99 more flights to explore leave";

    private const double MostLeft = 40;

    private const int Flights = 100;
    private const int FramesOfWindow = 30;

    // Until the event at its end has its panel and pictures.
    private const int FramesOfFlight = 210;

    public static bool IsWanted(string[] words)
        => words.Length == 0 || words.Any(static word => Left.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>In a process of its own, where nothing was explored before.</summary>
    /// <returns>1 if the line is too high.</returns>
    public static int WriteFresh() => LongPlay.WriteFresh(Option);

    /// <summary>Writes the line and returns 1 if it is too high.</summary>
    public static int Write()
    {
        // As the game's own session does.
        DriverMemory.GiveBackFreed();
        using var game = new FlownGame();
        ExploreSystemControl.DataFacade.AddFule(Flights);
        var voyages = ExChapterDictionary.GetParamList();
        Fly(game, voyages[0]);
        var afterFirst = RestAtHome(game);
        for (var flight = 1; flight < Flights; flight++)
            Fly(game, voyages[flight % voyages.Count]);
        return LongPlay.Write(Left, RestAtHome(game) - afterFirst, MostLeft);
    }

    /// <summary>Sets out on that voyage, and leaves at once whomever the flight meets.</summary>
    private static void Fly(FlownGame game, ExChapter voyage)
    {
        var windows = FerroxEntry.GetModule<UIModule>();
        ExploreSystemControl.DataFacade.ChangeChapter(voyage.id);
        var map = windows.Show<ExploreUI>()!;
        Stay(game, FramesOfWindow);
        map.Get<Button>("Btn_explore").OnSubmit();
        Stay(game, FramesOfFlight);
        ExploreSystemControl.Instance.LeaveEvent(windows.GetUI<ExploreEventUI>()!.GetArg<ExEvent>(0)!);
        windows.Close<ExploreUI>();
        Stay(game, FramesOfWindow);
    }

    private static void Stay(FlownGame game, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            game.Rest(1);
            game.AwaitWork();
        }
    }

    private static double RestAtHome(FlownGame game)
    {
        game.Rest();
        // Memory that is free again goes back to the machine, and does not count.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        return Environment.WorkingSet / 1e6;
    }
}
