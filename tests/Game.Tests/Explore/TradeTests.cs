/*
 * Simulates 10,000 days of trading and checks that the average gain stays within a range and that
 * single deals can lose. The test draws a series of markets, RollPrice turns each into one price
 * per good, and ComputeProfit trades along that series. RollPrice moves price offsets that the
 * player's data keeps, so a price depends on the markets drawn before it.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests the smugglers' markets with the prices that the game ships.</summary>
public sealed class TradeTests : IDisposable
{
    private const int ThunderItemId = 7003;
    private const int MarketEventKind = 41;
    private const int DayCount = 10_000;

    private readonly PlayerRun player = new();

    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TradingPaysAboutAsMuchAsFlightsAndCanLoseMoney()
    {
        var events = ExEventDictionary.GetParamList()
            .FindAll(static row => row.Weight > 0 && ExploreEventControl.CheckChapterLimit(row, ExploreDataManager.FirstChapterId));
        var markets = events.FindAll(static row => row.uiType == MarketEventKind);
        // The draw below hands over no weights, which fits only as long as all markets have the
        // same one.
        Assert.Single(markets.Select(static market => market.Weight).Distinct());
        // Multiplies before it divides, because integer division would otherwise round the
        // markets' share of the weights down to 0.
        var meetings = DayCount * AverageExploreLoot.FlightsPerDay * markets.Sum(static row => row.Weight) / events.Sum(static row => row.Weight);
        var goods = SmuggleItemDetailDictionary.GetParamList();
        // ToArray and ToList fix the rolled prices. Reading a lazy query twice would roll again
        // and move the offsets further.
        var met = Enumerable.Range(0, meetings).Select(_ => RandomHelper.Random(markets))
            .Select(market => (
                IsFixed: GetPriceMode(market) == SmugglePriceMode.Personal,
                Prices: goods.Select((good, place) => RollPrice(market, good, place)).ToArray())).ToList();
        Assert.InRange(goods.Select((good, place) => ComputeProfit(good, met.Select(market => market.Prices[place]))).Sum() / DayCount, 270, 350);

        var thunder = goods.FindIndex(static good => good.id == ThunderItemId);
        // Keeps the neighbours where a fixed price is followed by a moving one. A lower second
        // price means a loss for goods bought at the first, expected in 35 to 60 percent of these
        // pairs.
        var deals = met.Zip(met.Skip(1)).Where(static pair => pair.First.IsFixed && !pair.Second.IsFixed).ToList();
        Assert.InRange((double)deals.Count(pair => pair.Second.Prices[thunder] < pair.First.Prices[thunder]) / deals.Count, 0.35, 0.6);
    }

    /// <summary>Buys the thing wherever it costs less than usual and sells it wherever it costs more.</summary>
    private static double ComputeProfit(SmuggleItemDetail good, IEnumerable<int> prices)
    {
        // Purchases count as negative renown. With a limit of 10 and a usual price of 110, buying
        // at 100 gives -1000 and selling at 130 gives 1300, so 300 remain. At exactly the usual
        // price nothing is traded.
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

    private static int RollPrice(ExEvent market, SmuggleItemDetail good, int place)
    {
        // A fixed price returns before the offset is touched, so such a market does not move later
        // prices.
        if (GetPriceMode(market) == SmugglePriceMode.Personal)
            return ExeventExtra.GetInt(market, place + 1);
        var percent = GetPriceMode(market) == SmugglePriceMode.Floating
            ? ExeventExtra.GetInt(market, place + 1)
            : RandomHelper.Random(ExeventExtra.GetInt(market, 1), ExeventExtra.GetInt(market, 2));
        ExploreDataFacade.ChangeSmugglePirceFloating(good.id, 100 * percent);
        // A standard price of 200 with an offset of 2500 gives 200 * 12500 / 10000 = 250.
        return good.standardPrice * (10_000 + ExploreDataFacade.GetSmugglePriceOffset(good.id)) / 10_000;
    }

    private static SmugglePriceMode GetPriceMode(ExEvent market) => (SmugglePriceMode)ExeventExtra.GetInt(market, 0);
}
