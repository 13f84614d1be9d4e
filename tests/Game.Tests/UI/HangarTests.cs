using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class HangarTests : IDisposable
{
    private const int Gold = 1001, Diamonds = 1002, Alloy = 2001, LamplighterPlans = 5001, BobbinPieces = 5101;
    private const int Lamplighter = 50001, Kestrel = 50002, Thistle = 50003;
    private const int Bobbin = 1;

    private readonly GameRun run = GameRun.WithContent();

    public HangarTests()
    {
        // A video is free, as on a desktop.
        (run.Platform.Answers["isShowVideoStatic"], run.Platform.Answers["getRemoveAdsState"]) = (true, 1);
        GameStart.Begin();
        run.ComeHome();
        run.FrameUntil(static () => WindowHands.Find<HomeMenuUI>() is not null);
    }

    public void Dispose() => run.Dispose();

    private static UserItemControl Bag => UserItemControl.I;

    private static PlayerShipControl Ships => PlayerShipControl.I;

    [Fact]
    public void AShipGrowsFromHomeUntilTheGoldIsShortAndThenByAVideo()
    {
        var first = Ships.GetShipData(Kestrel)!.GetUpLevelInfo()!.consume;
        Set((Gold, first[1]), (Alloy, 100));
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.Press<ShipCustomUI>("btnUpLevel");
        Assert.Equal((2, 0, 100 - first[3]), (Ships.GetShipData(Kestrel)!.Level, Bag.GetItemNum(Gold), Bag.GetItemNum(Alloy)));
        Assert.StartsWith("Level 2/", WindowHands.Find<ShipCustomUI>()!.Get<Text>("LevelText").Content);

        run.Press<ShipCustomUI>("btnADUpLevel");
        Assert.Equal((3, 0), (Ships.GetShipData(Kestrel)!.Level, DailyDataControl.I.GetData(StrConst.ShipLevelUpADCount)));
        run.Press<ShipCustomUI>("btnUpLevel");
        run.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        Assert.Equal(3, Ships.GetShipData(Kestrel)!.Level);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void ShipsAreWonForPlansOrDiamondsAndPaidOnce()
    {
        Set((LamplighterPlans, 50), (Diamonds, 1300));
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.Press<ShipCustomUI>("btnNextShip");
        // The strip begins with the Lamplighter.
        run.FrameUntil(static () => Shown?.IsOwned == false);
        while (Shown!.Id != Lamplighter)
            run.Press<ShipCustomUI>("btnNextShip");
        run.Press<ShipCustomUI>("btnUnLock");
        run.Press<GetShipUI>("btnBGClose");
        Assert.Equal((true, 0), (Ships.CheckOwnShip(Lamplighter), Bag.GetItemNum(LamplighterPlans)));

        while (Shown!.Id != Thistle)
            run.Press<ShipCustomUI>("btnNextShip");
        run.Press<ShipCustomUI>("Btn_Buy");
        run.Press<GetShipUI>("btnBGClose");
        Assert.Equal((true, 700), (Ships.CheckOwnShip(Thistle), Bag.GetItemNum(Diamonds)));
        Assert.Empty(run.Errors);
    }

    private static HangarUnit? Shown => WindowHands.Find<ShipCustomUI>() is { } window ? window.Unit : null;

    private static void Set(params (int Item, int Count)[] items)
    {
        foreach (var (item, count) in items)
            Bag.AddItem(item, count - Bag.GetItemNum(item), ItemWayInfo.Default, autoConsume: false);
    }
}
