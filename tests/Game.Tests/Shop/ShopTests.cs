using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class ShopTests : IDisposable
{
    private const int OpensTheShop = 1002;
    private const int OpensTheBoxes = 1005;
    private const int Gold = 1001;
    private const int Diamonds = 1002;
    private const int MasterKey = 1064;

    private readonly PlayerRun player = new(new DateTime(2026, 3, 2, 10, 0, 0, DateTimeKind.Utc));

    private static UserItemControl Bag => UserItemControl.I;

    private static DailyDataControl Today => DailyDataControl.I;

    private static StoreControl Store => StoreControl.I;

    private static ShopUI Shop => WindowHands.Find<ShopUI>()!;

    private GameRun Game => player.Game;

    public void Dispose() => player.Dispose();

    [Fact]
    public void GoodsOfTheDayAreSoldOnceAndChangeAfterTwelveHours()
    {
        OpenShop(OpensTheShop);
        Gold.Hold(100_000 - Bag.GetItemNum(Gold));
        var before = Store.GetGoodsOnSale();
        Assert.Equal([1003, Gold, Gold, Gold, Diamonds, Diamonds], before.Select(static goods => goods.purchaseType));
        var bought = before[1];

        Game.Tap(Find(GoodsAt(1), "Btn_Buy"));
        Find(GoodsAt(1), "Btn_Buy").GetComponent<Button>()!.OnSubmit();
        Game.Press<UniversalRewardUI>("Btn_Obtain");
        Assert.Equal((100_000 - bought.goodsPrice, 1), (Bag.GetItemNum(Gold), Bag.GetItemNum(bought.sTRItemID)));
        Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is null);
        Assert.False(Find(GoodsAt(1), "Btn_Buy").ActiveSelf);

        player.Return(TimeSpan.FromHours(1));
        Assert.Equal(before.Select(static goods => goods.id), Store.GetGoodsOnSale().Select(static goods => goods.id));
        Assert.Equal([1, 0, 1, 1, 1, 1], Store.GetGoodsOnSale().Select(static goods => goods.goodsState));

        player.Return(TimeSpan.FromDays(30));
        Assert.All(Store.GetGoodsOnSale(), static goods => Assert.Equal(1, goods.goodsState));
        Assert.Empty(Game.Errors);
    }

    private static SceneObject Find(SceneObject part, string outlet) => part.GetComponent<Outlets>()!.Find(outlet)!;

    // The first child is the one that the others are copied from.
    private static SceneObject GoodsAt(int place, string list = "Content_DS") => Find(Shop.Get("Content_DailySource"), list).Transform.GetChild(place + 1).SceneObject;

    private void OpenShop(int won)
    {
        for (var mission = 1001; mission <= won; mission++)
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.ShopUI);
        Game.FrameUntil(static () => WindowHands.Find<ShopUI>() is { isFinish: true });
        Game.Frame(60);
    }
}
