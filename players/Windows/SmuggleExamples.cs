/*
 * Supplies sample screens of the smuggling market: the event, buying, rates and selling. The event
 * is made by hand and passed as an argument, while renown and cargo are game state that LoadCargo
 * sets before a window opens.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class SmuggleExamples : WindowExamples
{
    private const int FogItemId = 7002;
    private const int ThunderItemId = 7003;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ExploreEventUI>(Beginner, [CreateMarketEvent("3", "-30", "-5")], frames: 60),
        For<ExploreEventUI>(Midway, [CreateMarketEvent("2", "38", "140", "70")], static () => LoadCargo(renown: 840), frames: 60),
        For<ExploreSmuggleBuyUI>(Beginner, [FogItemId, 130]),
        For<ExploreSmuggleBuyUI>(Midway, [FogItemId, 130], static () => LoadCargo(renown: 840)),
        For<ExploreSmuggleRateUI>(Beginner),
        For<ExploreSmuggleSaleUI>(Midway, [ThunderItemId, 70], static () => LoadCargo(renown: 840)),
    ];

    /// <summary>
    /// The numbers in extrainfo are passed as text, and their count may vary: the examples give
    /// three or four.
    /// </summary>
    private static ExEvent CreateMarketEvent(params string[] extraInfo)
        => new() { id = 99000, uiType = 41, npcID = 12, Des = "Explore_ducklings", extrainfo = extraInfo };

    private static void LoadCargo(int renown)
    {
        ExploreSystemControl.DataFacade.SetHonour(renown);
        foreach (var (goods, count, cost) in new[] { (FogItemId, 8, 104), (ThunderItemId, 2, 82) })
        {
            UserItemControl.I.OnlyAddItem(goods, count);
            // Records the cost of the whole lot, not of one piece: 8 * 104 = 832 for fog and 2 *
            // 82 = 164 for thunder.
            ExploreSystemControl.SmuggleCtrl.ChangeCost(goods, count * cost);
        }
    }
}
