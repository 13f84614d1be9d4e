using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class SmuggleExamples : WindowExamples
{
    private const int Fog = 7002;
    private const int ThunderId = 7003;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ExploreEventUI>(New, [CreateMarketEvent("3", "-30", "-5")], frames: 60),
        For<ExploreEventUI>(Midway, [CreateMarketEvent("2", "38", "140", "70")], static () => Load(renown: 840), frames: 60),
        For<ExploreSmuggleBuyUI>(New, [Fog, 130]),
        For<ExploreSmuggleBuyUI>(Midway, [Fog, 130], static () => Load(renown: 840)),
        For<ExploreSmuggleRateUI>(New),
        For<ExploreSmuggleSaleUI>(Midway, [ThunderId, 70], static () => Load(renown: 840)),
    ];

    private static ExEvent CreateMarketEvent(params string[] extraInfo)
        => new() { id = 99000, uiType = 41, npcID = 12, Des = "Explore_ducklings", extrainfo = extraInfo };

    private static void Load(int renown)
    {
        ExploreSystemControl.DataFacade.SetHonour(renown);
        foreach (var (goods, count, cost) in new[] { (Fog, 8, 104), (ThunderId, 2, 82) })
        {
            UserItemControl.I.OnlyAddItem(goods, count);
            ExploreSystemControl.SmuggleCtrl.ChangeCost(goods, count * cost);
        }
    }
}
