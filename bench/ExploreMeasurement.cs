/*
 * Opens the exploration map with plenty of fuel and returns an action that runs one frame, and
 * starts a flight first if the map is ready for one.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Bench;

/// <summary>The map to explore.</summary>
internal static class ExploreMeasurement
{
    private const int FramesUntilRest = 120;
    private const int Plenty = 10_000;

    /// <summary>One flight after another.</summary>
    public static Action PrepareFlight()
    {
        var game = new FlownGame();
        ExploreSystemControl.DataFacade.AddFule(Plenty);
        var map = FerroxEntry.GetModule<UIModule>().Show<ExploreUI>()!;
        // Lets the window finish opening, so that this doesn't count towards the first calls.
        game.Rest(FramesUntilRest);
        return () =>
        {
            // While these are hidden the call only runs its frame, so a flight is spread over
            // several calls.
            if (map.Get("Options").ActiveSelf)
                map.Get<Button>("Btn_explore").OnSubmit();
            game.Rest(1);
        };
    }
}
