using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class SmugglingTests : IDisposable
{
    private const int Glass = 7001, Fog = 7002;

    private readonly PlayerRun player = new();

    public SmugglingTests() => PutRows();

    private static ExploreDataFacade Data => ExploreSystemControl.DataFacade;

    private static ExploreSmuggleControl Costs => ExploreSystemControl.SmuggleCtrl;

    private static int Held => UserItemControl.I.GetItemNum(Fog);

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
        Data.UpdateSmugglePirceFloating(Glass, drift * 100);
        Meet(extraInfo);
        Assert.Equal((price, driftAfter * 100), (FindOffer(0)?.Find("Txt_curPrice")?.GetComponent<Text>()?.Content, Data.GetSmugglePriceOffset(Glass)));
    }

    [Fact]
    public void GoodsOfOneMarketAreSoldInTheNext()
    {
        Data.SetHonour(450);
        Data.UseFule();
        Data.UpdateSmugglePirceFloating(Glass, 500);
        var flight = (Data.Fuel, 500);
        Meet("2,40,100,120");
        Tap("Btn_buy");
        player.Game.Press<ExploreSmuggleBuyUI>("Btn_buy");
        player.Game.FrameUntil(static () => WindowHands.Find<ExploreSmuggleBuyUI>() is null);
        Assert.Equal((50, 4), (Data.Honour, UserItemControl.I.GetItemNum(Fog)));
        // A player who can't pay for one more is told at once.
        Tap("Btn_buy");
        player.Game.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        Assert.Null(WindowHands.Find<ExploreSmuggleBuyUI>());
        player.Game.Frame(60);
        player.Return(isKilled: true);
        Assert.Equal(flight, (Data.Fuel, Data.GetSmugglePriceOffset(Glass)));
        PutRows();
        Meet("2,40,100,120");
        WindowHands.Find<ExploreEventUI>()!.ShowEvent(NewMarket("2,40,130,120"));
        Assert.Equal("120", FindOffer(1)!.Find("Txt_profit")!.GetComponent<Text>()!.Content);
        Tap("Btn_sale");
        player.Game.Press<ExploreSmuggleSaleUI>("Btn_sale");
        Assert.Equal((570, 0), (Data.Honour, UserItemControl.I.GetItemNum(Fog)));

        void Tap(string button)
        {
            var target = FindOffer(1)!.Find(button)!;
            player.Game.FrameUntil(() => Finger.FindTapPosition(target) is not null);
            player.Game.Tap(target);
            player.Game.Frame(40);
        }
    }

    [Fact]
    public void PurchasesAreLimitedByCargoSpaceAndCoins()
    {
        Fog.Hold(3);
        Data.SetHonour(1000);
        Open<ExploreSmuggleBuyUI>(150);
        Assert.Equal(
            ("6", "900", "9/10"),
            (Read<ExploreSmuggleBuyUI>("Txt_Count"), Read<ExploreSmuggleBuyUI>("Txt_totalPrice"), Read<ExploreSmuggleBuyUI>("Txt_weight")));
        player.Game.Press<ExploreSmuggleBuyUI>("Btn_add");
        player.Game.Press<ExploreSmuggleBuyUI>("Btn_redu");
        player.Game.Press<ExploreSmuggleBuyUI>("Btn_buy");
        Assert.Equal((250, 8, 750), (Data.Honour, Held, Costs.GetCost(Fog)));

        // Without enough coins nothing is bought, and the player is told what is lacking.
        player.Game.FrameUntil(static () => WindowHands.Find<ExploreSmuggleBuyUI>() is null);
        Open<ExploreSmuggleBuyUI>(300);
        player.Game.Press<ExploreSmuggleBuyUI>("Btn_buy");
        player.Game.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        Assert.Equal((250, 8), (Data.Honour, Held));
    }

    [Fact]
    public void TheProfitOfASaleDeductsItsShareOfThePurchasePrice()
    {
        Fog.Hold(4);
        Costs.ChangeCost(Fog, 410);
        Open<ExploreSmuggleSaleUI>(130);
        player.Game.Press<ExploreSmuggleSaleUI>("Btn_redu");
        Assert.Equal(
            ("3", "390", "84"),
            (Read<ExploreSmuggleSaleUI>("Txt_saleCount"), Read<ExploreSmuggleSaleUI>("Txt_totalPrice"), Read<ExploreSmuggleSaleUI>("Txt_profit")));
        player.Game.Press<ExploreSmuggleSaleUI>("Btn_sale");
        Assert.Equal((390, 1, 104), (Data.Honour, Held, Costs.GetCost(Fog)));

        player.Game.FrameUntil(static () => WindowHands.Find<ExploreSmuggleSaleUI>() is null);
        Open<ExploreSmuggleSaleUI>(90);
        Assert.Equal(("Loss", "14"), (Read<ExploreSmuggleSaleUI>("ProfitName"), Read<ExploreSmuggleSaleUI>("Txt_profit")));
        // Closes the bar that counts the coins; selling must work without it.
        EasyFunction.TryCloseView<UserStateUI>();
        player.Game.Press<ExploreSmuggleSaleUI>("Btn_sale");
        Assert.Equal((480, 0, 0), (Data.Honour, Held, Costs.GetCost(Fog)));
    }

    private static void PutRows() => TestRows.Put(
        SmuggleItemDetailDictionary.Instance, $$"""{"id":{{Glass}},"countLimit":20,"standardPrice":200,"priceLowerLimit":20,"priceUpperLimit":30}""",
        $$"""{"id":{{Fog}},"countLimit":10,"standardPrice":110,"priceLowerLimit":20,"priceUpperLimit":30}""");

    private static string Read<TWindow>(string text) where TWindow : BaseUI => WindowHands.Find<TWindow>()!.Get<Text>(text).Content;

    private static ExEvent NewMarket(string extraInfo) => new() { id = 99000, uiType = 41, extrainfo = extraInfo.Split(',') };

    // The first child is the template that all offers are copied from.
    private static Outlets? FindOffer(int place)
    {
        var goods = WindowHands.Find<ExploreEventUI>()!.Get("EventContent").GetComponentInChildren<SmuggleEventUI>()!.Content.Transform;
        return place + 1 < goods.ChildCount ? goods.GetChild(place + 1).GetComponent<Outlets>() : null;
    }

    private void Meet(string extraInfo)
    {
        FerroxEntry.GetModule<UIModule>().Show<ExploreEventUI>(NewMarket(extraInfo));
        player.Game.FrameUntil(static () => WindowHands.Find<ExploreEventUI>()?.Get("EventContent").GetComponentInChildren<SmuggleEventUI>() is not null);
        player.Game.Frame(30);
    }

    private void Open<TWindow>(int price) where TWindow : BaseUI, new()
    {
        FerroxEntry.GetModule<UIModule>().Show<TWindow>(Fog, price);
        player.Game.FrameUntil(static () => WindowHands.Find<TWindow>() is not null);
        // Waits until the window has slid in.
        player.Game.Frame(30);
    }
}
