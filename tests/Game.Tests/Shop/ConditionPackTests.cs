/*
 * Runs a simulated player through the situations that bring up condition pack offers, and checks
 * when an offer opens, what it pays, how long it lasts and how many can be held together. The
 * constructor brings the player to a fixed point of progress with diamonds to spend, and xUnit
 * builds a new instance for each test, so tests do not build on one another. An offer starts from
 * a missing item, a reported event or a direct call to AddLTCByID. Because windows open over
 * several frames, the tests advance the game with RunUntil or RunFrames before they read OfferView
 * or tap.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ConditionPackTests : IDisposable
{
    private const int AnvilPlansItemId = 5004;
    private const int AnvilPackId = 1, BellglassPackId = 2, ToolboxesPackId = 8;
    private const int BellglassMissionId = 2008;
    private const int LostMissionResult = 0, WonMissionResult = 1;

    private readonly PlayerRun player = new();

    public ConditionPackTests()
    {
        // Passes ids up to 1100 and from 2000 to 2005. Mission 2008, whose loss brings an offer,
        // stays unpassed, so raising the limit could change what the loss tests check.
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id is < 2006 and not (> 1100 and < 2000)))
            PlayDataManager.Instance.SetMissionPass(mission);
        ReachedGoals.MarkRewardsAsTaken();
        Diamonds.GiveToPlayer(1000);
    }

    private static ConPackControl ConPackControl => ConPackControl.I;

    private static UserItemControl UserItemControl => UserItemControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void OnlyTheFirstOfferForAMissingItemOpensAtOnce()
    {
        // The player holds no plans yet, so this use fails and starts the first offer. No frame
        // runs before the next check, which therefore looks at what the call itself did.
        TryUseMissingItem(AnvilPlansItemId);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<LackingItemUI>());
        player.Game.RunUntil(static () => OfferView is not null);
        player.Game.RunFrames(30);
        var before = UserItemControl.GetItemNum(Diamonds);
        player.Game.Tap(OfferView!.BuyButton.SceneObject);
        // The price of 320 diamonds is gone, group 1 holds no offer and the countdown has ended,
        // all before the rewards are collected. The 12 plans are checked separately, since they
        // arrive only after TakeRewards.
        Assert.Equal(
            (before - 320, 0, false),
            (UserItemControl.GetItemNum(Diamonds), ConPackControl.GetCount(1), CountdownControl.I.CheckCDExist("CD_LTConditionReward1")));
        player.Game.TakeRewards();
        player.Game.RunUntil(static () => UserItemControl.GetItemNum(AnvilPlansItemId) == 12);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<ConPackUI>());

        // The next offer waits until the player is at home. Here, the player reads where else to get the plans.
        UserItemControl.ForceUse(ItemWayInfo.Default, [AnvilPlansItemId, 12], showLack: false);
        TryUseMissingItem(AnvilPlansItemId);
        player.Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        // The second offer exists, as group 1 counts one, but it has no window yet.
        Assert.Equal((1, null), (ConPackControl.GetCount(1), WindowActions.FindWindow<ConPackUI>()));
    }

    [Fact]
    public void APendingOfferOpensWhenItsItemIsMissingAgain()
    {
        // The lost boss battle uses up the chance to open at once, so the missing plans below lead
        // to LackingItemUI and their own offer stays pending.
        ReturnFromMission(BellglassMissionId, LostMissionResult);
        player.Game.RunUntil(static () => OfferView is not null);
        WindowActions.FindWindow<ConPackUI>()!.CloseSelf();
        TryUseMissingItem(AnvilPlansItemId);
        player.Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        WindowActions.FindWindow<LackingItemUI>()!.CloseSelf();

        // One hour does not end the pending offer. After the restart, the same missing item must
        // lead to the ship offer instead of LackingItemUI.
        player.CloseAndRestart(TimeSpan.FromHours(1));
        TryUseMissingItem(AnvilPlansItemId);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<LackingItemUI>());
        player.Game.RunUntil(static () => OfferView is ShipPack);
    }

    [Fact]
    public void AVideoPaysForItsPackEvenAfterThePackExpires()
    {
        var platform = player.Game.Platform;
        platform.Answers["isShowVideoStatic"] = true;
        platform.Answers["isVideoReadyStatic"] = true;
        platform.Answers["getRemoveAdsState"] = 0;
        // A price of 0 means that the pack costs a video. The details are pairs of item and
        // amount, so this pack pays 7 plans. The row is changed in place, before the pack is
        // offered.
        var row = LTConditionRewardDictionary.GetParam(ToolboxesPackId)!;
        (row.price, row.packDetail) = (0, [AnvilPlansItemId, 7]);
        ConPackControl.AddLTCByID(ToolboxesPackId);
        player.Game.RunUntil(static () => OfferView is not null);
        player.Game.RunFrames(30);
        player.Game.Tap(OfferView!.VideoButton.SceneObject);
        // Removes the pack between the tap and the video's reply, as if its time had run out
        // during the video.
        ConPackControl.RemoveLTC(ToolboxesPackId);
        player.Game.RunFrames(60);
        Assert.Null(WindowActions.FindWindow<ConPackUI>());
        // Delivers the platform's reply by method name, as nothing else in this test answers the
        // request. The 7 plans must still arrive although the offer and its window are gone.
        VexaSDKManager.Instance.SceneObject.CallOnComponents("afterVideo", """{"videoFlag":"0","result":"0"}""");
        player.Game.TakeRewards();
        player.Game.RunUntil(static () => UserItemControl.GetItemNum(AnvilPlansItemId) == 7);
    }

    [Fact]
    public void AShipCanBeFlownBeforeItsPlansAreBought()
    {
        ConPackControl.AddLTCByID(AnvilPackId);
        player.Game.RunUntil(static () => OfferView is not null);
        player.Game.RunFrames(30);
        // The cast also checks the kind of offer: a pack without a trial flight would fail here.
        player.Game.Tap(((ShipPack)OfferView!).TryButton.SceneObject);
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal(50004, StageDataManager.SourceShipID);
        // Ends the battle as a defeat without playing it. Confirming the defeat must bring back
        // the ship offer, so that the player can still buy after the trial.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail);
        player.Game.Press<DefeatUI>("btnConfirm");
        player.Game.RunUntil(static () => OfferView is ShipPack);
        Assert.Equal(0, StageDataManager.BattleResult);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AStarOfferWaitsUntilTheOpenWindowIsClosed()
    {
        WingmanControl.I.AddWingman(1, ItemWayInfo.Default);
        var windows = FerroxEntry.GetModule<UIModule>();
        windows.Show<MilitaryRankUI>();
        player.Game.RunFrames(30);
        WingmanControl.I.SetWingmanStar(1, 2);
        // The star is set directly, so the event that reports it has to be sent by hand.
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_WingmanStar_, 1, 1);
        player.Game.RunFrames(30);
        // Group 3 already counts the offer while MilitaryRankUI keeps it from opening. Closing
        // that window is the only step between this check and the offer's appearance.
        Assert.Equal((1, null), (ConPackControl.GetCount(3), windows.GetUI<ConPackUI>()));
        windows.GetUI<MilitaryRankUI>()!.CloseSelf();
        player.Game.RunUntil(static () => WindowActions.FindWindow<ConPackUI>() is not null);
    }

    [Fact]
    public void AMissingItemOpensItsOfferWhileAnotherOfferWaits()
    {
        FerroxEntry.GetModule<UIModule>().Show<MilitaryRankUI>();
        player.Game.RunFrames(30);
        ReturnFromMission(BellglassMissionId, LostMissionResult);
        player.Game.RunFrames(30);
        // The offer for the lost battle is held back by the open window. The missing item below
        // must not queue behind it, but opens its ship offer while MilitaryRankUI stays open.
        Assert.Equal((1, null), (ConPackControl.GetAllLTCKey().Count, WindowActions.FindWindow<ConPackUI>()));
        TryUseMissingItem(AnvilPlansItemId);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<LackingItemUI>());
        player.Game.RunUntil(static () => OfferView is ShipPack);
        Assert.NotNull(WindowActions.FindWindow<MilitaryRankUI>());
    }

    [Fact]
    public void AnOfferThatIsNeverShownDoesNotBlockOtherWindows()
    {
        // Pretends that another window is open, which the player then closes.
        PopUpManager.Instance.CurrentPage = new PopUpPage(PopUpEnum.Universal, null, null);
        TryUseMissingItem(AnvilPlansItemId);
        // The flag is set as soon as the offer is queued, before any window exists. Whatever drops
        // the queued offer must therefore also reset the flag, or it would stay set for a window
        // that never comes.
        Assert.True(UserItemControl.HasShowConPack);
        PopUpManager.Instance.Clear();
        Assert.False(UserItemControl.HasShowConPack);

        // The offer ends before it can be shown.
        PopUpManager.Instance.StartCheck();
        PopUpManager.Instance.CurrentPage = new PopUpPage(PopUpEnum.Universal, null, null);
        // Removes the offer left from the first half, so that the missing item can start a new
        // one.
        ConPackControl.RemoveLTC(AnvilPackId);
        TryUseMissingItem(AnvilPlansItemId);
        ConPackControl.RemoveLTC(AnvilPackId);
        PopUpManager.Instance.CheckPageHide(PopUpEnum.Universal);
        Assert.Equal((false, null), (UserItemControl.HasShowConPack, WindowActions.FindWindow<ConPackUI>()));
    }

    [Fact]
    public void OnlyALostBossBattleBringsAnOfferWhichLastsADay()
    {
        // A win at mission 2008 and a loss at 2007 each miss one of the two conditions, so neither
        // brings an offer.
        ReturnFromMission(BellglassMissionId, WonMissionResult);
        ReturnFromMission(BellglassMissionId - 1, LostMissionResult);
        Assert.Empty(ConPackControl.GetAllLTCKey());
        ReturnFromMission(BellglassMissionId, LostMissionResult);
        ReturnFromMission(BellglassMissionId, LostMissionResult);
        Assert.Equal([BellglassPackId], ConPackControl.GetAllLTCKey());

        player.CloseAndRestart(TimeSpan.FromHours(23));
        Assert.Equal([BellglassPackId], ConPackControl.GetAllLTCKey());
        // The player logs in again in the same game; after that, each battle must still count only once.
        PavikMainControl.ReinitialiseControls();
        Assert.Equal([BellglassPackId], ConPackControl.GetAllLTCKey());
        player.CloseAndRestart(TimeSpan.FromHours(2));
        Assert.Empty(ConPackControl.GetAllLTCKey());
        // The battle was lost twice, but the second loss came while the offer was open, so the
        // stored count is 1.
        Assert.Equal(1, PlayDataControl.I.GetData("CD_LTConditionCount_2"));
    }

    [Fact]
    public void APackThatIsOfferedAgainLastsAsLongAsTheFirstTime()
    {
        ConPackControl.AddLTCByID(ToolboxesPackId);
        // Uses up 80,000 of the 86,400 seconds. If removing the pack left its countdown behind,
        // the new offer would start with 6,400 seconds instead of a full day.
        CountdownControl.I.AdvanceCDData("CD_LTConditionReward8", 80_000, checkOnly: false);
        ConPackControl.RemoveLTC(ToolboxesPackId);
        ConPackControl.AddLTCByID(ToolboxesPackId);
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
        AddRows(LTConditionRewardDictionary.Instance,
            [.. rows.Select(static row => $$"""
                {"id":{{row.Id}},"groupID":{{row.Group}},"price":{{row.Product}},"togetherID":{{row.Together}},
                 "maxCount":-1,"packAliveTime":60,"ConUIID":3,"packDetail":[1001,1]}
                """)]);
        PopUpManager.Instance.Clear();
        // Packs 11 and 12 both cost a video. A group never offers two packs with the same price at a time, so pack 12 is left out.
        Assert.Equal(
            [11, 13, 16, 17, 19],
            rows.Select(static row => row.Id).Where(static id => id != 14 && ConPackControl.CanAddLTC(id) & ConPackControl.AddLTCByID(id)));
        // Pack 13 brings its partner 14 along, which fills group 5 and shuts out 15. Groups 5, 6
        // and 7 use up the three places, so 18 is refused, while 19 fits in the separate ship
        // group and 20 finds it taken. The operator & above calls AddLTCByID even when CanAddLTC
        // says no, so adding must refuse by itself too.
        Assert.Equal([11, 13, 14], Enumerable.Range(0, 3).Select(static place => ConPackControl.GetLTConditionReward(5, place)!.id));
        Assert.Contains(player.Game.Errors, static line => line.Contains("no product 199"));

        var gold = UserItemControl.GetItemNum(1001);
        ConPackControl.GivePlayerLTC(11);
        // Pays out the rewards that are still held back; without this, the gold would not be
        // counted yet.
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal((gold + 1, 2), (UserItemControl.GetItemNum(1001), ConPackControl.GetCount(5)));
    }

    /// <summary>
    /// Null while no offer window is open, which lets the tests wait on it.
    /// </summary>
    private static ConPackContent? OfferView => WindowActions.FindWindow<ConPackUI>()?.Get("ContentPanel").GetComponentInChildren<ConPackContent>();

    /// <summary>
    /// Asks for 60, more than the 12 that the pack gives, so the use fails in each test.
    /// </summary>
    private static void TryUseMissingItem(int item) => UserItemControl.TryUseItem(ItemWayInfo.Default, item, 60, showLack: true);

    /// <summary>
    /// Only reports the result to the game's listeners; no battle is played.
    /// </summary>
    private static void ReturnFromMission(int mission, int result)
        => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_MissionFinish_Home, mission, result);
}
