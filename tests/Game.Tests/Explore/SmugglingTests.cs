/*
 * Tests trade at the smugglers' markets: how prices drift, how many goods a player can take, what
 * a sale earns and what survives a restart. AddTableRows defines two goods with known prices and
 * limits. OpenMarket shows a market made by CreateMarketEvent, and FindOffer then picks an offer
 * from it. OpenTradeWindow skips the market and opens the buying or selling window directly. The
 * tests press the buttons and compare coins, owned goods and the recorded purchase cost.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class SmugglingTests : IDisposable
{
    private const int GlassItemId = 7001, FogItemId = 7002;

    private readonly PlayerRun player = new();

    /// <summary>
    /// Field initializers run before the constructor's body, so the player's game exists by the
    /// time the rows are added.
    /// </summary>
    public SmugglingTests() => AddTableRows();

    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    private static ExploreSmuggleControl ExploreSmuggleControl => ExploreSystemControl.SmuggleCtrl;

    private static int OwnedFogCount => UserItemControl.I.GetItemNum(FogItemId);

    public void Dispose() => player.Dispose();

    // In single precision, 200 and a fifth of it are a little more than 240, so the price is 241.
    [Theory]
    [InlineData("1,10,10,10", 15, "250", 25)]
    [InlineData("1,-40,-40,-40", 15, "160", -20)]
    [InlineData("1,5,5,5", 15, "241", 20)]
    [InlineData("3,5,5", -5, "200", 0)]
    [InlineData("2,120%,95,300", 15, "120", 15)]
    [InlineData("1,10", 15, null, 15)]
    public void SmugglersPricesDriftWithinLimitsOrAreFixed(string extraInfo, int drift, string? price, int driftAfter)
    {
        // Offsets count hundredths of a percent, so a drift of 15 is stored as 1500. In mode 1 the
        // market adds the item's own figure: 15 + 10 gives 25 and a price of 250, while 15 - 40
        // stops at the lower limit of -20 and gives 160. Mode 3 draws from a range, here from 5 to
        // 5. Mode 2 names the price itself and leaves the drift at 15.
        ExploreDataFacade.UpdateSmugglePirceFloating(GlassItemId, drift * 100);
        OpenMarket(extraInfo);
        // The chain gives null when the market shows no offer. That is the expected result for
        // "1,10", which has a figure for just one item.
        var shownPrice = FindOffer(0)?.Find("Txt_curPrice")?.GetComponent<Text>()?.Content;
        Assert.Equal((price, driftAfter * 100), (shownPrice, ExploreDataFacade.GetSmugglePriceOffset(GlassItemId)));
    }

    [Fact]
    public void GoodsOfOneMarketAreSoldInTheNext()
    {
        ExploreDataFacade.SetHonour(450);
        ExploreDataFacade.UseFule();
        ExploreDataFacade.UpdateSmugglePirceFloating(GlassItemId, 500);
        // Taken after fuel was used, for comparison with the values after the restart.
        var flight = (ExploreDataFacade.Fuel, 500);
        OpenMarket("2,40,100,120");
        TapOfferButton("Btn_buy");
        player.Game.Press<ExploreSmuggleBuyUI>("Btn_buy");
        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreSmuggleBuyUI>() is null);
        // 450 coins pay for 4 items at 100 each and leave 50.
        Assert.Equal((50, 4), (ExploreDataFacade.Honour, UserItemControl.I.GetItemNum(FogItemId)));
        // A player who can't pay for one more is told at once.
        TapOfferButton("Btn_buy");
        player.Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        Assert.Null(WindowActions.FindWindow<ExploreSmuggleBuyUI>());
        player.Game.RunFrames(60);
        player.CloseAndRestart(isKilled: true);
        Assert.Equal(flight, (ExploreDataFacade.Fuel, ExploreDataFacade.GetSmugglePriceOffset(GlassItemId)));
        // The test rows have to be in place again before a market can offer these goods after the
        // restart.
        AddTableRows();
        OpenMarket("2,40,100,120");
        // The open window gets a second market, where the fog item costs 130 instead of 100. The 4
        // items bought for 400 now bring 520, so the profit is 120 and the 50 coins become 570.
        WindowActions.FindWindow<ExploreEventUI>()!.ShowEvent(CreateMarketEvent("2,40,130,120"));
        Assert.Equal("120", FindOffer(1)!.Find("Txt_profit")!.GetComponent<Text>()!.Content);
        TapOfferButton("Btn_sale");
        player.Game.Press<ExploreSmuggleSaleUI>("Btn_sale");
        Assert.Equal((570, 0), (ExploreDataFacade.Honour, UserItemControl.I.GetItemNum(FogItemId)));

        void TapOfferButton(string button)
        {
            var target = FindOffer(1)!.Find(button)!;
            // Waits until there is a spot where a tap reaches the button, since the tap would miss
            // without one.
            player.Game.RunUntil(() => TapHitTest.FindTapPosition(target) is not null);
            player.Game.Tap(target);
            player.Game.RunFrames(40);
        }
    }

    [Fact]
    public void PurchasesAreLimitedByCargoSpaceAndCoins()
    {
        FogItemId.GiveToPlayer(3);
        ExploreDataFacade.SetHonour(1000);
        OpenTradeWindow<ExploreSmuggleBuyUI>(150);
        // The limit of 10 leaves room for 7 more items, but 1000 coins pay for only 6 at 150, so
        // the window starts with 6.
        Assert.Equal(
            ("6", "900", "9/10"),
            (ReadText<ExploreSmuggleBuyUI>("Txt_Count"), ReadText<ExploreSmuggleBuyUI>("Txt_totalPrice"), ReadText<ExploreSmuggleBuyUI>("Txt_weight")));
        // Adding at the maximum must change nothing. The count goes from 6 to 6 to 5, and 5 items
        // cost 750. The 3 items given at the start add nothing to the recorded cost.
        player.Game.Press<ExploreSmuggleBuyUI>("Btn_add");
        player.Game.Press<ExploreSmuggleBuyUI>("Btn_redu");
        player.Game.Press<ExploreSmuggleBuyUI>("Btn_buy");
        Assert.Equal((250, 8, 750), (ExploreDataFacade.Honour, OwnedFogCount, ExploreSmuggleControl.GetCost(FogItemId)));

        // Without enough coins nothing is bought, and the player is told what is lacking.
        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreSmuggleBuyUI>() is null);
        OpenTradeWindow<ExploreSmuggleBuyUI>(300);
        player.Game.Press<ExploreSmuggleBuyUI>("Btn_buy");
        player.Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        Assert.Equal((250, 8), (ExploreDataFacade.Honour, OwnedFogCount));
    }

    [Fact]
    public void TheProfitOfASaleDeductsItsShareOfThePurchasePrice()
    {
        FogItemId.GiveToPlayer(4);
        // The cost belongs to all 4 items together, and 410 is chosen here so that it does not
        // divide evenly.
        ExploreSmuggleControl.ChangeCost(FogItemId, 410);
        OpenTradeWindow<ExploreSmuggleSaleUI>(130);
        player.Game.Press<ExploreSmuggleSaleUI>("Btn_redu");
        // The share of one item is rounded down: 410 / 4 is 102. Three items bear 306, so the
        // profit is 390 - 306 = 84, and the last item keeps the remaining 104.
        Assert.Equal(
            ("3", "390", "84"),
            (ReadText<ExploreSmuggleSaleUI>("Txt_saleCount"), ReadText<ExploreSmuggleSaleUI>("Txt_totalPrice"), ReadText<ExploreSmuggleSaleUI>("Txt_profit")));
        player.Game.Press<ExploreSmuggleSaleUI>("Btn_sale");
        Assert.Equal((390, 1, 104), (ExploreDataFacade.Honour, OwnedFogCount, ExploreSmuggleControl.GetCost(FogItemId)));

        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreSmuggleSaleUI>() is null);
        OpenTradeWindow<ExploreSmuggleSaleUI>(90);
        // Selling the last item at 90 against a cost of 104 loses 14. The amount has no sign, so
        // only the label tells a loss from a profit.
        Assert.Equal(("Loss", "14"), (ReadText<ExploreSmuggleSaleUI>("ProfitName"), ReadText<ExploreSmuggleSaleUI>("Txt_profit")));
        // Closes the bar that counts the coins; selling must work without it.
        EasyFunction.TryCloseView<UserStateUI>();
        player.Game.Press<ExploreSmuggleSaleUI>("Btn_sale");
        Assert.Equal((480, 0, 0), (ExploreDataFacade.Honour, OwnedFogCount, ExploreSmuggleControl.GetCost(FogItemId)));
    }

    private static void AddTableRows() => TestRows.AddRows(
        SmuggleItemDetailDictionary.Instance, $$"""{"id":{{GlassItemId}},"countLimit":20,"standardPrice":200,"priceLowerLimit":20,"priceUpperLimit":30}""",
        $$"""{"id":{{FogItemId}},"countLimit":10,"standardPrice":110,"priceLowerLimit":20,"priceUpperLimit":30}""");

    private static string ReadText<TWindow>(string text) where TWindow : BaseUI => WindowActions.FindWindow<TWindow>()!.Get<Text>(text).Content;

    /// <summary>
    /// The first entry selects the price mode. The entries after it hold the figures, which modes 1
    /// and 2 read in the order of the goods.
    /// </summary>
    private static ExEvent CreateMarketEvent(string extraInfo) => new() { id = 99000, uiType = 41, extrainfo = extraInfo.Split(',') };

    // The first child is the template that all offers are copied from.
    private static Outlets? FindOffer(int place)
    {
        // Needs an open market, as the window is used without a null check. Place 0 is child 1,
        // and a place behind the last offer gives null.
        var goods = WindowActions.FindWindow<ExploreEventUI>()!.Get("EventContent").GetComponentInChildren<SmuggleEventUI>()!.Content.Transform;
        return place + 1 < goods.ChildCount ? goods.GetChild(place + 1).GetComponent<Outlets>() : null;
    }

    private void OpenMarket(string extraInfo)
    {
        FerroxEntry.GetModule<UIModule>().Show<ExploreEventUI>(CreateMarketEvent(extraInfo));
        // The window and the market inside it are separate objects, so the wait ends only when
        // both exist.
        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreEventUI>()?.Get("EventContent").GetComponentInChildren<SmuggleEventUI>() is not null);
        player.Game.RunFrames(30);
    }

    /// <summary>
    /// Hands the price straight to the window, so a test can trade at any price without a market
    /// that offers it. The item is the fog item in each case.
    /// </summary>
    private void OpenTradeWindow<TWindow>(int price) where TWindow : BaseUI, new()
    {
        FerroxEntry.GetModule<UIModule>().Show<TWindow>(FogItemId, price);
        player.Game.RunUntil(static () => WindowActions.FindWindow<TWindow>() is not null);
        // Waits until the window has slid in.
        player.Game.RunFrames(30);
    }
}
