using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class StoreTests : IDisposable
{
    private const int PlansPack = 1;
    private const int KestrelPlans = 5002;
    private const int PlansOfPack = 5;

    private readonly PlayerRun player = new();
    private readonly WaitingStore waiting = new();

    public StoreTests() => Diamonds.Hold(1000);

    private static int Held => UserItemControl.I.GetItemNum(Diamonds);

    private static int Plans => UserItemControl.I.GetItemNum(KestrelPlans);

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void APurchaseIsDeliveredOnceDespiteRepeatedAnswers(int answers)
    {
        ProductControl.I.Store = waiting;
        FerroxEntry.GetModule<UIModule>().Show<DailyPackUI>(3);
        player.Game.FrameUntil(static () => WindowHands.Find<DailyPackUI>() is not null);
        PriceButton.Press(PlansPack);
        WindowHands.Find<DailyPackUI>()!.CloseSelf();
        player.Game.FrameUntil(static () => WindowHands.Find<DailyPackUI>() is null);
        Assert.Equal((0, 0), (ProductControl.GetBoughtCount(PlansPack), Plans));

        for (var i = 0; i < answers; i++)
            waiting.Answer();
        TempDataManager.Instance.ObtainSaveData();
        var expected = Math.Min(answers, 1);
        Assert.Equal(
            (expected, expected * PlansOfPack, expected * WaitingStore.Price),
            (ProductControl.GetBoughtCount(PlansPack), Plans, PlayDataControl.I.GetData(StrConst.PurchaseCount)));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void APurchaseIsNotDeliveredToAnotherPlayer()
    {
        ProductControl.I.Store = waiting;
        GlobalData.LoginUserID = "7";
        PriceButton.Press(PlansPack);
        GlobalData.LoginUserID = "8";
        waiting.Answer();
        Assert.Equal(0, ProductControl.GetBoughtCount(PlansPack));
        Assert.Single(player.Game.Errors, static line => line.Contains("player 7"));
        GlobalData.LoginUserID = "7";
        waiting.Answer();
        Assert.Equal(1, ProductControl.GetBoughtCount(PlansPack));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASuddenProgramEndLosesNeitherDiamondsNorGoods(bool isBought)
    {
        // The first return home may bring rewards, which must be there before the diamonds are counted.
        CloudSaveManager.Instance.SaveToCloud();
        player.StartAgain(static () => Arrival.IsHomeReady);
        TempDataManager.Instance.ObtainSaveData();
        var (diamonds, price) = (Held, ProductControl.I.GetPrice(PlansPack)!.Value.Num);
        CloudSaveManager.Instance.SaveToCloud();
        if (isBought)
            PriceButton.Press(PlansPack);
        player.StartAgain(static () => Arrival.IsHomeReady);
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal(isBought ? (diamonds - price, PlansOfPack, 1) : (diamonds, 0, 0), (Held, Plans, ProductControl.GetBoughtCount(PlansPack)));
    }

    [Theory]
    [InlineData("""{"id":90998,"NeedDiamond":0,"ItemEffectArray":[]}""", 998)]
    [InlineData("""{"id":90998,"NeedDiamond":5,"ItemEffectArray":[]}""", 999)]
    public void NobodyPaysForAProductWithoutAnItemOrAPrice(string row, int product)
    {
        TestRows.Put(STRItemDictionary.Instance, row);
        var diamonds = Held;
        Assert.Null(ProductControl.I.GetPrice(product));
        PriceButton.Press(product);
        Assert.Equal((diamonds, 0), (Held, ProductControl.GetBoughtCount(product)));
        Assert.Single(player.Game.Errors, line => line.Contains($"{product}"));
    }

    [Fact]
    public void AnInvalidPackIsLoggedOnceAndNotOffered()
    {
        DailyPackDictionary.GetParam(203)!.purchaseType = 999;
        DailyPackDictionary.GetParam(204)!.rewards = [99, 1];
        DailyPackControl.I.InitAfterLogin();
        Assert.Equal([201], DailyPackControl.I.GetPayPackLst());
        Assert.Equal(2, player.Game.Errors.Count);
    }

    /// <summary>A store that answers only when the test tells it to.</summary>
    private sealed class WaitingStore : IStore
    {
        public const int Price = 10;
        private Action? paid;

        public void Answer() => paid!();

        public UserItemData? GetPrice(int product) => new UserItemData(Diamonds, Price);

        public void Buy(int product, Action onPaid) => paid = onPaid;
    }
}
