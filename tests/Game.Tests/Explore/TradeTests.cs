using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests the smugglers' markets with the prices that the game ships.</summary>
public sealed class TradeTests : IDisposable
{
    private const int Thunder = 7003;
    private const int Market = 41;
    private const int Days = 10_000;

    private readonly PlayerRun player = new();

    private static ExploreDataFacade Data => ExploreSystemControl.DataFacade;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TradingPaysAboutAsMuchAsFlightsAndCanLoseMoney()
    {
        var events = ExEventDictionary.GetParamList()
            .FindAll(static row => row.Weight > 0 && ExploreEventControl.CheckChapterLimit(row, ExploreDataManager.FirstChapterId));
        var markets = events.FindAll(static row => row.uiType == Market);
        Assert.Single(markets.Select(static market => market.Weight).Distinct());
        var meetings = Days * ExploringDay.Flights * markets.Sum(static row => row.Weight) / events.Sum(static row => row.Weight);
        var goods = SmuggleItemDetailDictionary.GetParamList();
        var met = Enumerable.Range(0, meetings).Select(_ => RandomHelper.Random(markets))
            .Select(market => (
                IsFixed: ModeOf(market) == SmugglePriceMode.Personal,
                Prices: goods.Select((good, place) => FindPrice(market, good, place)).ToArray())).ToList();
        Assert.InRange(goods.Select((good, place) => Earn(good, met.Select(market => market.Prices[place]))).Sum() / Days, 270, 350);

        var thunder = goods.FindIndex(static good => good.id == Thunder);
        var deals = met.Zip(met.Skip(1)).Where(static pair => pair.First.IsFixed && !pair.Second.IsFixed).ToList();
        Assert.InRange((double)deals.Count(pair => pair.Second.Prices[thunder] < pair.First.Prices[thunder]) / deals.Count, 0.35, 0.6);
    }

    /// <summary>Buys the thing wherever it costs less than usual and sells it wherever it costs more.</summary>
    private static double Earn(SmuggleItemDetail good, IEnumerable<int> prices)
    {
        var (held, renown) = (0, 0.0);
        foreach (var price in prices)
        {
            var kept = held;
            if (price < good.standardPrice)
                kept = good.countLimit;
            else if (price > good.standardPrice)
                kept = 0;
            renown += (held - kept) * price;
            held = kept;
        }

        return renown;
    }

    private static int FindPrice(ExEvent market, SmuggleItemDetail good, int place)
    {
        if (ModeOf(market) == SmugglePriceMode.Personal)
            return ExeventExtra.GetInt(market, place + 1);
        var percent = ModeOf(market) == SmugglePriceMode.Floating
            ? ExeventExtra.GetInt(market, place + 1)
            : RandomHelper.Random(ExeventExtra.GetInt(market, 1), ExeventExtra.GetInt(market, 2));
        Data.ChangeSmugglePirceFloating(good.id, 100 * percent);
        return good.standardPrice * (10_000 + Data.GetSmugglePriceOffset(good.id)) / 10_000;
    }

    private static SmugglePriceMode ModeOf(ExEvent market) => (SmugglePriceMode)ExeventExtra.GetInt(market, 0);
}
