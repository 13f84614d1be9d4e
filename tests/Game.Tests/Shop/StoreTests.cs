/*
 * Checks that a purchase is paid and delivered exactly once, to the right player, and that it
 * survives a sudden end of the program. Two tests put a DeferredPaymentStore in place of the
 * game's store, so they decide when, and how often, the payment is confirmed. The others use the
 * store that the game brings along, or damage table rows to see that bad products are refused and
 * logged. Results are read from the bought count, the owned items and the logged errors.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class StoreTests : IDisposable
{
    private const int PlansPackId = 1;
    private const int KestrelPlansItemId = 5002;
    private const int PlansPerPack = 5;

    private readonly PlayerRun player = new();
    private readonly DeferredPaymentStore deferredPaymentStore = new();

    /// <summary>
    /// Runs before each test case, so a purchase never fails merely for lack of diamonds.
    /// </summary>
    public StoreTests() => Diamonds.GiveToPlayer(1000);

    private static int OwnedDiamonds => UserItemControl.I.GetItemNum(Diamonds);

    private static int OwnedPlanCount => UserItemControl.I.GetItemNum(KestrelPlansItemId);

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void APurchaseIsDeliveredOnceDespiteRepeatedAnswers(int answers)
    {
        ProductControl.I.Store = deferredPaymentStore;
        FerroxEntry.GetModule<UIModule>().Show<DailyPackUI>(3);
        player.Game.RunUntil(static () => WindowActions.FindWindow<DailyPackUI>() is not null);
        PurchaseSimulator.Buy(PlansPackId);
        // The window closes between the order and the answer, so delivery can't depend on the
        // window that started the purchase.
        WindowActions.FindWindow<DailyPackUI>()!.CloseSelf();
        player.Game.RunUntil(static () => WindowActions.FindWindow<DailyPackUI>() is null);
        // An order alone brings nothing: the goods wait for the confirmation.
        Assert.Equal((0, 0), (ProductControl.GetBoughtCount(PlansPackId), OwnedPlanCount));

        for (var i = 0; i < answers; i++)
            deferredPaymentStore.ConfirmPayment();
        TempDataManager.Instance.ObtainSaveData();
        // A second answer must change nothing. With two answers the result is still one purchase,
        // five plans and 10 in PurchaseCount, which adds up prices and not purchases.
        var expected = Math.Min(answers, 1);
        Assert.Equal(
            (expected, expected * PlansPerPack, expected * DeferredPaymentStore.Price),
            (ProductControl.GetBoughtCount(PlansPackId), OwnedPlanCount, PlayDataControl.I.GetData(StrConst.PurchaseCount)));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void APurchaseIsNotDeliveredToAnotherPlayer()
    {
        ProductControl.I.Store = deferredPaymentStore;
        GlobalData.LoginUserID = "7";
        PurchaseSimulator.Buy(PlansPackId);
        GlobalData.LoginUserID = "8";
        // The answer for player 7 arrives while player 8 is logged in. It must deliver nothing and
        // log one error that names the buyer.
        deferredPaymentStore.ConfirmPayment();
        Assert.Equal(0, ProductControl.GetBoughtCount(PlansPackId));
        Assert.Single(player.Game.Errors, static line => line.Contains("player 7"));
        GlobalData.LoginUserID = "7";
        // The refused answer is not used up: the same callback delivers once the buyer is logged
        // in again.
        deferredPaymentStore.ConfirmPayment();
        Assert.Equal(1, ProductControl.GetBoughtCount(PlansPackId));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASuddenProgramEndLosesNeitherDiamondsNorGoods(bool isBought)
    {
        // The first return home may bring rewards, which must be there before the diamonds are counted.
        CloudSaveManager.Instance.SaveToCloud();
        player.RestartAndRunUntil(static () => HomeArrival.IsHomeReady);
        TempDataManager.Instance.ObtainSaveData();
        var (diamonds, price) = (OwnedDiamonds, ProductControl.I.GetPrice(PlansPackId)!.Value.Num);
        // Saves the state that was just counted, so it is the baseline after the next restart.
        // Nothing here saves after the purchase, so the purchase itself must see to that.
        CloudSaveManager.Instance.SaveToCloud();
        if (isBought)
            PurchaseSimulator.Buy(PlansPackId);
        player.RestartAndRunUntil(static () => HomeArrival.IsHomeReady);
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal(
            isBought ? (diamonds - price, PlansPerPack, 1) : (diamonds, 0, 0),
            (OwnedDiamonds, OwnedPlanCount, ProductControl.GetBoughtCount(PlansPackId)));
    }

    [Theory]
    [InlineData("""{"id":90998,"NeedDiamond":0,"ItemEffectArray":[]}""", 998)]
    [InlineData("""{"id":90998,"NeedDiamond":5,"ItemEffectArray":[]}""", 999)]
    public void NobodyPaysForAProductWithoutAnItemOrAPrice(string row, int product)
    {
        // In the first case the product has a row, but its price is 0. In the second the row has a
        // price, but the purchase asks for 999, for which no row is added.
        TestRows.AddRows(STRItemDictionary.Instance, row);
        var diamonds = OwnedDiamonds;
        Assert.Null(ProductControl.I.GetPrice(product));
        PurchaseSimulator.Buy(product);
        Assert.Equal((diamonds, 0), (OwnedDiamonds, ProductControl.GetBoughtCount(product)));
        // Looking up the price and trying to buy log one error between them, not one each.
        Assert.Single(player.Game.Errors, line => line.Contains($"{product}"));
    }

    [Fact]
    public void AnInvalidPackIsLoggedOnceAndNotOffered()
    {
        DailyPackDictionary.GetParam(203)!.purchaseType = 999;
        DailyPackDictionary.GetParam(204)!.rewards = [99, 1];
        // Reads the packs again after the two rows were spoiled. Each bad pack logs one error, and
        // asking for the offered packs adds none.
        DailyPackControl.I.InitAfterLogin();
        Assert.Equal([201], DailyPackControl.I.GetPayPackLst());
        Assert.Equal(2, player.Game.Errors.Count);
    }

    /// <summary>A store that answers only when the test tells it to.</summary>
    private sealed class DeferredPaymentStore : IStore
    {
        public const int Price = 10;
        /// <summary>
        /// Kept after it was called, so a test can confirm the same payment several times. Buy must
        /// come before the first confirmation, and a later Buy replaces the callback.
        /// </summary>
        private Action? paymentCallback;

        public void ConfirmPayment() => paymentCallback!();

        /// <summary>
        /// Each product costs the same here, and Buy takes no diamonds itself.
        /// </summary>
        public UserItemData? GetPrice(int product) => new UserItemData(Diamonds, Price);

        public void Buy(int product, Action onPaid) => paymentCallback = onPaid;
    }
}
