using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Bench;

/// <summary>Measures the map of exploration.</summary>
internal static class ExploreBenchmark
{
    private const int FramesUntilIdle = 120;
    private const int FuelAmount = 10_000;

    /// <summary>Lets the player start one flight after another on the open map.</summary>
    public static Action PrepareFlight()
    {
        var game = new HeadlessGame();
        ExploreSystemControl.DataFacade.AddFule(FuelAmount);
        var map = FerroxEntry.GetModule<UIModule>().Show<ExploreUI>()!;
        game.RunIdleFrames(FramesUntilIdle);
        return () =>
        {
            if (map.Get("Options").ActiveSelf)
                map.Get<Button>("Btn_explore").OnSubmit();
            game.RunIdleFrames(1);
        };
    }
}
