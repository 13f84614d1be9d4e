using Pavik.Desktop;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Bench;

/// <summary>Measures how much more memory the game uses after many flights of exploration. Nothing is drawn.</summary>
internal static class ExploredMemory
{
    public const string Option = "--explored";

    private const string Left = "MB of the machine that 99 more flights to explore leave";

    private const double MostLeft = 40;

    private const int Flights = 100;
    private const int FramesOfWindow = 30;

    // How many frames a flight takes until the event at its end is shown with its panel and pictures.
    private const int FramesOfFlight = 210;

    public static bool IsWanted(string[] words)
        => words.Length == 0 || words.Any(static word => Left.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Measures in a new process, because memory that earlier flights have left would hide the growth.</summary>
    /// <returns>1 if the figure is above its limit.</returns>
    public static int WriteFresh() => LongPlay.WriteFresh(Option);

    /// <summary>Writes the figure and returns 1 if it is above its limit.</summary>
    public static int Write()
    {
        // Returns memory that graphics drivers free to the system at once, as the game's own session does.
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

    /// <summary>Makes one flight of the voyage, and leaves the event at its end without an answer.</summary>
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
        // Gives free memory back to the machine first, so that it doesn't count.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        return Environment.WorkingSet / 1e6;
    }
}
