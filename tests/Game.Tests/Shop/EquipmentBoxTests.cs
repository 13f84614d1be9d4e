using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class EquipmentBoxTests : IDisposable
{
    private const int OpensTheBoxes = 2010;
    private const int CaseKey = 1066;
    private const int Thistle = 60003;
    private const int TwoKeysPool = 109;

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(new DateTime(2026, 3, 2, 10, 0, 0, DateTimeKind.Utc), prepare: static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    private static UserItemControl Bag => UserItemControl.I;

    private static SupplyInfo TreasureCase => SupplyInfoDictionary.GetParam((int)SupplyType.EquipmentBoxMiddle)!;

    private static int Pieces => EquipmentControl.I.GetAllEquipment().Count;

    private GameRun Game => player.Game;

    public void Dispose() => player.Dispose();

    [Fact]
    public void FiveBoxesADayOpenForAVideoAndASecondVideoAddsAPiece()
    {
        OpenShop();
        var (pieces, box) = (Pieces, new EquipmentBox(SupplyInfoDictionary.GetParam((int)SupplyType.EquipmentBoxSmall)!));
        Tap(0, "Btn_Free");
        Game.Press<BoxRewardsUI>("Btn_Extra");
        Game.FrameUntil(static () => WindowHands.Find<BoxRewardsUI>()!.Get("Btn_Obtain").ActiveSelf);
        Assert.False(WindowHands.Find<BoxRewardsUI>()!.Get("Btn_Extra").ActiveSelf);
        TakeAll();
        Assert.Equal((2, 1, 4, true), (Pieces - pieces, box.OpenedCount, box.FreeBoxesLeft, box.IsOnCooldown));
        box.OpenFreeBox(isWatched: true);
        Assert.Equal(4, box.FreeBoxesLeft);

        player.Return(TimeSpan.FromMinutes(11));
        Assert.Equal((4, false), (box.FreeBoxesLeft, box.IsOnCooldown));
        player.Return(TimeSpan.FromDays(1));
        Assert.Equal(5, box.FreeBoxesLeft);
        Assert.Empty(Game.Errors);
    }

    [Theory]
    [InlineData(SupplyType.EquipmentBoxSmall, 99, "90%", "9.5%", "0.5%")]
    [InlineData(SupplyType.EquipmentBoxSmall, 100, "80%", "19.3%", "0.7%")]
    [InlineData(SupplyType.EquipmentBoxMiddle, 0, "50%", "42%", "8%")]
    [InlineData(SupplyType.EquipmentBoxMiddle, 150, "15%", "75%", "10%")]
    public void BoxDetailsShowThePlayersCurrentChances(SupplyType box, int opened, params string[] chances)
    {
        PlayDataControl.I.SetData(SupplyInfoDictionary.GetParam((int)box)!.Count, opened);
        StoreControl.I.ShowBoxDetails(box);
        Game.FrameUntil(static () => WindowHands.Find<RuleUI>() is not null);
        Assert.Equal(
            chances,
            Array.ConvertAll<string, string>(
                ["Normal", "Rare", "Ultra"],
                static tier => WindowHands.Find<RuleUI>()!.Get<Text>($"Txt_{tier}").Content.Split(' ')[^1]));
    }

    [Fact]
    public void TenBoxesCostKeysOrDiamondsAndAddAProgressReward()
    {
        OpenShop();
        var pieces = Pieces;
        Diamonds.Hold(TreasureCase.DiamondConsumeTen - Bag.GetItemNum(Diamonds));
        CaseKey.Hold(9);
        Tap(1, "Btn_LargeTen");
        TakeAll();
        Assert.Equal((0, 9, 10), (Bag.GetItemNum(Diamonds), Bag.GetItemNum(CaseKey), Pieces - pieces));
        // The tenth box brings one more piece, which the player gets when the shop is in front again.
        Game.TakeRewards();
        Assert.Equal(11, Pieces - pieces);

        Bag.AddItem(new UserItemData(CaseKey, 1), ItemWayInfo.Default);
        Assert.True(Find(1, "Btn_LargeTen").GetComponent<KitButton>()!.ShowsPrice(new UserItemData(CaseKey, 10)));
        Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is null);
        Tap(1, "Btn_LargeTen");
        TakeAll();
        Assert.Equal((0, 21), (Bag.GetItemNum(CaseKey), Pieces - pieces));

        // If no reward for opening boxes is left, none is shown.
        Game.FrameUntil(static () => WindowHands.Find<BoxRewardsUI>() is null);
        PlayDataControl.I.SetData(TreasureCase.Count, 1000);
        UIOrderManager.Instance.CloseAll();
        Game.Frame(60);
        OpenShop();
        Assert.False(Find(1, "Node_times").ActiveSelf);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void TheShopShowsTheProgressRewardsThatBoxesWillGive()
    {
        OpenShop();
        var shown = FindPicture(Find(1, "BoxRewardItem"));
        Game.Tap(Find(1, "Img_timesDi"));
        var list = ReadList();
        Assert.Equal(shown, list[0]);

        player.Return(TimeSpan.FromDays(1));
        OpenShop();
        Assert.Equal(shown, FindPicture(Find(1, "BoxRewardItem")));
        foreach (var (opened, promised) in new[] { 10, 25, 50 }.Zip(list))
        {
            PlayDataControl.I.SetData(TreasureCase.Count, opened - 1);
            CaseKey.Hold(1);
            new EquipmentBox(TreasureCase).Buy(1);
            var reward = STRItemDictionary.GetParam(PlayDataControl.I.GetData(StrConst.EquipmentBoxPorgressRewardID))!;
            Assert.Equal(promised, EquipmentDictionary.GetParam(ItemEffectInterpreter.GetEquipmentKeyByEffect(reward.ItemEffectArray[0]))!.icon);
            TakeAll();
            Game.TakeRewards();
        }

        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void OpeningTenBoxesGivesEveryRewardReachedOnTheWay()
    {
        OpenShop();
        CaseKey.Hold(10);
        var box = new EquipmentBox(new SupplyInfo
        {
            id = TreasureCase.id, Count = TreasureCase.Count, KeyId = CaseKey, Extention = TreasureCase.Extention,
            boxReward = [1, 1], exRewardPools = [3, TwoKeysPool, 6, TwoKeysPool, 10, TwoKeysPool, 11, TwoKeysPool],
        });
        box.Buy(10);
        Assert.Equal(11, box.Next?.Count);
        TakeAll();
        Game.TakeRewards();
        Assert.Equal(6, Bag.GetItemNum(CaseKey));
    }

    [Fact]
    public void TheRewardListScrollsAlongAndNewShipsArePresented()
    {
        var items = STRItemDictionary.GetParamList().Where(static item => item.Type == STRItemType.ToName && item.id < 5000).Take(19);
        TempDataManager.Instance.AddTempPackages([new(Thistle, 1), .. items.Select(static item => new UserItemData(item.id, 1))], keepPending: false);
        StoreControl.I.ShowObtainDetail(SupplyType.Ultimate, ItemWayInfo.Default);
        Game.FrameUntil(static () => WindowHands.Find<BoxRewardsUI>() is not null);
        var content = WindowHands.Find<BoxRewardsUI>()!.Get<ScrollView>("ScrollRewards").Content!;
        var first = content.AnchoredPosition.Y;
        Game.FrameUntil(static () => WindowHands.Find<GetShipUI>() is not null);
        Game.Frame(60);
        Assert.False(WindowHands.Find<BoxRewardsUI>()!.Get("Btn_Obtain").ActiveSelf);
        Game.Press<GetShipUI>("btnBGClose");
        Game.FrameUntil(static () => WindowHands.Find<BoxRewardsUI>()!.Get("Btn_Obtain").ActiveSelf);
        // The list has four rows, and the window has room for three, so it has scrolled by one row.
        Assert.Equal((20, 205), (content.ChildCount, content.AnchoredPosition.Y - first));
        // However the window closes, the player gets the rewards.
        UIOrderManager.Instance.CloseAll();
        Assert.True(PlayerShipControl.I.CheckOwnShip(50003));
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
    }

    private void TakeAll()
    {
        Game.Press<BoxRewardsUI>("Btn_Obtain");
        Game.FrameUntil(static () => WindowHands.Find<BoxRewardsUI>() is null);
    }

    private static string FindPicture(SceneObject cell) => cell.GetComponent<Outlets>()!.Find("Img_Item")!.GetComponent<Image>()!.Sprite!.Name.Split('/')[^1];

    private string[] ReadList()
    {
        Game.FrameUntil(static () => WindowHands.Find<EquipBoxProgressRewardUI>() is not null);
        Game.Frame(60);
        return [.. WindowHands.Find<EquipBoxProgressRewardUI>()!.Cells<EqBoxProRewardItem>("item_Content")
            .Take(3)
            .Select(static cell => FindPicture(cell.Get("BoxRewardItem")))];
    }

    private void Tap(int box, string button)
    {
        Game.FrameUntil(() => Finger.FindTapPosition(Find(box, button)) is not null);
        Game.Tap(Find(box, button));
    }

    private static SceneObject Find(int box, string outlet)
    {
        var boxes = WindowHands.Find<ShopUI>()!.Get("Content_EquimentBox").GetComponent<Outlets>()!.Find("EquipmentBoxParent")!.Transform;
        return boxes.GetChild(box + 1).GetComponent<Outlets>()!.Find(outlet)!;
    }

    private void OpenShop()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id <= OpensTheBoxes))
            PlayDataManager.Instance.SetMissionPass(mission);
        FerroxEntry.GetModule<UIModule>().Show<ShopUI>(SelectType.EquipmentBox);
        Game.FrameUntil(static () => WindowHands.Find<ShopUI>() is { isFinish: true });
        Game.Frame(60);
    }
}
