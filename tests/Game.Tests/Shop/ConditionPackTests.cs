using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ConditionPackTests : IDisposable
{
    private const int AnvilPlans = 5004;
    private const int Anvil = 1, Bellglass = 2, Toolboxes = 8;
    private const int BellglassMission = 2008;
    private const int Lost = 0, Won = 1;

    private readonly PlayerRun player = new();

    public ConditionPackTests()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id is < 2006 and not (> 1100 and < 2000)))
            PlayDataManager.Instance.SetMissionPass(mission);
        Goals.Settle();
        Diamonds.Hold(1000);
    }

    private static ConPackControl Packs => ConPackControl.I;

    private static UserItemControl Bag => UserItemControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void OnlyTheFirstOfferForAMissingItemOpensAtOnce()
    {
        Lack(AnvilPlans);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<LackingItemUI>());
        player.Game.FrameUntil(static () => Content is not null);
        player.Game.Frame(30);
        var before = Bag.GetItemNum(Diamonds);
        player.Game.Tap(Content!.Buy.SceneObject);
        Assert.Equal((before - 320, 0, false), (Bag.GetItemNum(Diamonds), Packs.GetCount(1), CountdownControl.I.CheckCDExist("CD_LTConditionReward1")));
        player.Game.TakeRewards();
        player.Game.FrameUntil(static () => Bag.GetItemNum(AnvilPlans) == 12);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<ConPackUI>());

        // The next offer waits until the player is at home. Here, the player reads where else to get the plans.
        Bag.ForceUse(ItemWayInfo.Default, [AnvilPlans, 12], showLack: false);
        Lack(AnvilPlans);
        player.Game.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        Assert.Equal((1, null), (Packs.GetCount(1), WindowHands.Find<ConPackUI>()));
    }

    [Fact]
    public void APendingOfferOpensWhenItsItemIsMissingAgain()
    {
        ComeBack(BellglassMission, Lost);
        player.Game.FrameUntil(static () => Content is not null);
        WindowHands.Find<ConPackUI>()!.CloseSelf();
        Lack(AnvilPlans);
        player.Game.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        WindowHands.Find<LackingItemUI>()!.CloseSelf();

        player.Return(TimeSpan.FromHours(1));
        Lack(AnvilPlans);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<LackingItemUI>());
        player.Game.FrameUntil(static () => Content is ShipPack);
    }

    [Fact]
    public void AVideoPaysForItsPackEvenAfterThePackExpires()
    {
        var platform = player.Game.Platform;
        platform.Answers["isShowVideoStatic"] = true;
        platform.Answers["isVideoReadyStatic"] = true;
        platform.Answers["getRemoveAdsState"] = 0;
        var row = LTConditionRewardDictionary.GetParam(Toolboxes)!;
        (row.price, row.packDetail) = (0, [AnvilPlans, 7]);
        Packs.AddLTCByID(Toolboxes);
        player.Game.FrameUntil(static () => Content is not null);
        player.Game.Frame(30);
        player.Game.Tap(Content!.Video.SceneObject);
        Packs.RemoveLTC(Toolboxes);
        player.Game.Frame(60);
        Assert.Null(WindowHands.Find<ConPackUI>());
        VexaSDKManager.Instance.SceneObject.CallOnComponents("afterVideo", """{"videoFlag":"0","result":"0"}""");
        player.Game.TakeRewards();
        player.Game.FrameUntil(static () => Bag.GetItemNum(AnvilPlans) == 7);
    }

    [Fact]
    public void AShipCanBeFlownBeforeItsPlansAreBought()
    {
        Packs.AddLTCByID(Anvil);
        player.Game.FrameUntil(static () => Content is not null);
        player.Game.Frame(30);
        player.Game.Tap(((ShipPack)Content!).Try.SceneObject);
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal(50004, StageDataManager.SourceShipID);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail);
        player.Game.Press<DefeatUI>("btnConfirm");
        player.Game.FrameUntil(static () => Content is ShipPack);
        Assert.Equal(0, StageDataManager.BattleResult);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AStarOfferWaitsUntilTheOpenWindowIsClosed()
    {
        WingmanControl.I.AddWingman(1, ItemWayInfo.Default);
        var windows = FerroxEntry.GetModule<UIModule>();
        windows.Show<MilitaryRankUI>();
        player.Game.Frame(30);
        WingmanControl.I.SetWingmanStar(1, 2);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_WingmanStar_, 1, 1);
        player.Game.Frame(30);
        Assert.Equal((1, null), (Packs.GetCount(3), windows.GetUI<ConPackUI>()));
        windows.GetUI<MilitaryRankUI>()!.CloseSelf();
        player.Game.FrameUntil(static () => WindowHands.Find<ConPackUI>() is not null);
    }

    [Fact]
    public void AMissingItemOpensItsOfferWhileAnotherOfferWaits()
    {
        FerroxEntry.GetModule<UIModule>().Show<MilitaryRankUI>();
        player.Game.Frame(30);
        ComeBack(BellglassMission, Lost);
        player.Game.Frame(30);
        Assert.Equal((1, null), (Packs.GetAllLTCKey().Count, WindowHands.Find<ConPackUI>()));
        Lack(AnvilPlans);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<LackingItemUI>());
        player.Game.FrameUntil(static () => Content is ShipPack);
        Assert.NotNull(WindowHands.Find<MilitaryRankUI>());
    }

    [Fact]
    public void AnOfferThatIsNeverShownDoesNotBlockOtherWindows()
    {
        // Pretends that another window is open, which the player then closes.
        PopUpManager.Instance.CurrentPage = new PopUpPage(PopUpEnum.Universal, null, null);
        Lack(AnvilPlans);
        Assert.True(Bag.HasShowConPack);
        PopUpManager.Instance.Clear();
        Assert.False(Bag.HasShowConPack);

        // The offer ends before it can be shown.
        PopUpManager.Instance.StartCheck();
        PopUpManager.Instance.CurrentPage = new PopUpPage(PopUpEnum.Universal, null, null);
        Packs.RemoveLTC(Anvil);
        Lack(AnvilPlans);
        Packs.RemoveLTC(Anvil);
        PopUpManager.Instance.CheckPageHide(PopUpEnum.Universal);
        Assert.Equal((false, null), (Bag.HasShowConPack, WindowHands.Find<ConPackUI>()));
    }

    [Fact]
    public void OnlyALostBossBattleBringsAnOfferWhichLastsADay()
    {
        ComeBack(BellglassMission, Won);
        ComeBack(BellglassMission - 1, Lost);
        Assert.Empty(Packs.GetAllLTCKey());
        ComeBack(BellglassMission, Lost);
        ComeBack(BellglassMission, Lost);
        Assert.Equal([Bellglass], Packs.GetAllLTCKey());

        player.Return(TimeSpan.FromHours(23));
        Assert.Equal([Bellglass], Packs.GetAllLTCKey());
        // The player logs in again in the same game; after that, each battle must still count only once.
        PavikMainControl.ChangePlayer();
        Assert.Equal([Bellglass], Packs.GetAllLTCKey());
        player.Return(TimeSpan.FromHours(2));
        Assert.Empty(Packs.GetAllLTCKey());
        Assert.Equal(1, PlayDataControl.I.GetData("CD_LTConditionCount_2"));
    }

    [Fact]
    public void APackThatIsOfferedAgainLastsAsLongAsTheFirstTime()
    {
        Packs.AddLTCByID(Toolboxes);
        CountdownControl.I.AdvanceCDData("CD_LTConditionReward8", 80_000, checkOnly: false);
        Packs.RemoveLTC(Toolboxes);
        Packs.AddLTCByID(Toolboxes);
        Assert.Equal(86_400, CountdownControl.I.GetCountdownTime("CD_LTConditionReward8"));
    }

    [Fact]
    public void OffersAreLimitedToThreeGroupsOfThreePacksPlusAShip()
    {
        (int Id, int Group, int Product, int Together)[] rows =
            [
                (11, 5, 0, 0), (12, 5, 0, 0), (13, 5, 102, 14), (14, 5, 103, 13), (15, 5, 104, 0),
                (16, 6, 0, 0), (17, 7, 0, 0), (18, 8, 0, 0), (19, 1, 0, 0), (20, 1, 105, 0), (21, 9, 199, 0)
            ];
        Put(LTConditionRewardDictionary.Instance,
            [.. rows.Select(static row => $$"""
                {"id":{{row.Id}},"groupID":{{row.Group}},"price":{{row.Product}},"togetherID":{{row.Together}},
                 "maxCount":-1,"packAliveTime":60,"ConUIID":3,"packDetail":[1001,1]}
                """)]);
        PopUpManager.Instance.Clear();
        // Packs 11 and 12 both cost a video. A group never offers two packs with the same price at a time, so pack 12 is left out.
        Assert.Equal([11, 13, 16, 17, 19], rows.Select(static row => row.Id).Where(static id => id != 14 && Packs.CanAddLTC(id) & Packs.AddLTCByID(id)));
        Assert.Equal([11, 13, 14], Enumerable.Range(0, 3).Select(static place => Packs.GetLTConditionReward(5, place)!.id));
        Assert.Contains(player.Game.Errors, static line => line.Contains("no product 199"));

        var gold = Bag.GetItemNum(1001);
        Packs.GivePlayerLTC(11);
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal((gold + 1, 2), (Bag.GetItemNum(1001), Packs.GetCount(5)));
    }

    private static ConPackContent? Content => WindowHands.Find<ConPackUI>()?.Get("ContentPanel").GetComponentInChildren<ConPackContent>();

    private static void Lack(int item) => Bag.TryUseItem(ItemWayInfo.Default, item, 60, showLack: true);

    private static void ComeBack(int mission, int result)
        => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_MissionFinish_Home, mission, result);
}
