using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ActivityTests : IDisposable
{
    private const int Call = 2;
    private const int KestrelWeek = 11;
    private const int Stars = 21;
    private const int Signal = 3005;
    private const int KestrelPlans = 5002;
    private const int ThistlePlans = 5003;

    private static readonly TimeSpan Day = TimeSpan.FromDays(1);
    private static readonly DateTime Friday = new(2026, 5, 1, 10, 0, 0, DateTimeKind.Utc);

    private PlayerRun? player;

    private static ActivitySystem Events => ActivitySystem.I;

    private static CallOfShipActControl Calls => CallOfShipActControl.I;

    private static IEnumerable<int> Held => Events.Activitys.Values.SelectMany(static kind => kind).Select(static activity => activity.Id).Order();

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private GameRun Game => player!.Game;

    private string Parameter
    {
        set
        {
            Game.Platform.Answers["getOnlineConfigParams"] = value;
            Game.Platform.Answers["getAllOnlineConfigJsonParamsStatic"] = $$"""{"ActivityActive":"{{value}}"}""";
        }
    }

    public void Dispose() => player?.Dispose();

    // In this test, the events begin on the first of May, a Friday.
    [Theory]
    [InlineData("""{"Key":71,"values":["7","9"]}""", "2026-05-08", "2026-05-10")]
    [InlineData("""{"Key":72,"values":["2026-04-30","2026-05-03","2026-05-04 12:00"]}""", "2026-05-03", "2026-05-04 12:00")]
    [InlineData("""{"Key":73,"values":["1","6","7"]}""", "2026-05-02", "2026-05-03")]
    [InlineData("""{"Key":74,"values":["1","5","12"]}""", "2026-05-06", "2026-05-13")]
    public void AnEventEndsAndClosesAtTheTimesInItsRow(string time, string end, string close)
    {
        Begin("21");
        Put(ActivityMasterConfigDictionary.Instance, $$"""{"id":21,"ActType":102,"ActParam":"1","ActTime":{{time}}}""");
        Events.CheckActivityOpen();
        var activity = Events.GetTargetActivityInfo(Stars)!;
        Assert.Equal((Stamp(end), Stamp(close)), (activity.ActivityEndTime, activity.ActivityCloseTime));
        Assert.Equal(activity.ActivityCloseTime, CountdownControl.I.GetCountdownEndTime("CD_ActClose_21"));
        Assert.Empty(Game.Errors);
    }

    [Theory]
    [InlineData("""{"id":21,"ActType":102,"ActParam":"1"}""")]
    [InlineData("""{"id":21,"ActType":102,"ActParam":"1","ActTime":{"Key":2,"values":["1","1"]}}""")]
    [InlineData("""{"id":21,"ActType":102,"ActParam":"1","ActTime":{"Key":71,"values":["soon"]}}""")]
    [InlineData("""{"id":21,"ActType":101,"ActParam":"1;2","ActTime":{"Key":71,"values":["1","2"]}}""")]
    [InlineData("""{"id":21,"ActType":7,"ActTime":{"Key":71,"values":["1","2"]}}""")]
    public void ADamagedEventRowIsLoggedOnce(string row)
    {
        Begin("21");
        Put(ActivityMasterConfigDictionary.Instance, row);
        Events.CheckActivityOpen();
        Events.CheckActivityOpen();
        Assert.Empty(Held);
        Assert.Single(Game.Errors);
    }

    [Fact]
    public void EventsComeAndGoWithTheCalendar()
    {
        Begin("2_11_12_13_14_21");
        Assert.Empty(Held);
        Win(2010);
        player!.Return();
        Assert.Equal([Call, KestrelWeek, Stars], Held);
        PlayDataControl.I.SetData("COSPackCount_1", 1);

        // The missions of the ship call end when Sunday ends, but the event closes only when Monday ends.
        player.Return(3 * Day);
        Assert.Equal([Call, KestrelWeek, Stars], Held);
        Assert.False(Calls.CheckDailMissionMission());
        Assert.Equal(1, PlayDataControl.I.GetData("ActTime_2"));
        player.Return(Day);
        Assert.Equal([KestrelWeek, Stars], Held);

        // If the game can't read the parameter, no event ends. Once it can, all events that the parameter doesn't name end.
        Parameter = "2_1l_?";
        player.Return(Day);
        Assert.Equal([KestrelWeek, Stars], Held);
        Assert.Single(Game.Errors);
        Game.Errors.Clear();
        Game.Platform.Answers.Remove("getOnlineConfigParams");
        Game.Platform.Answers.Remove("getAllOnlineConfigJsonParamsStatic");
        player.Return();
        Assert.Equal([KestrelWeek, Stars], Held);
        Parameter = "2_11";
        player.Return();
        Assert.Equal([KestrelWeek], Held);

        // The event of a ship's week comes only once, the ship call each weekend.
        player.Return(3 * Day);
        Assert.Equal([Call], Held);
        Assert.Equal((2, 0), (PlayDataControl.I.GetData("ActTime_2"), PlayDataControl.I.GetData("COSPackCount_1")));
        Parameter = "";
        player.Return();
        Assert.Empty(Held);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void AnEventWindowOpensOnceADayAndHasAButtonAtHome()
    {
        Begin("11");
        Win(2010);
        player!.Return();
        // The rewards for the missions are shown first.
        Game.TakeRewards();
        // Then the gift of the day is shown, and after that no window opens by itself.
        Game.Press<SevenDayLoginUI>("btn_exit");
        Game.Frame(120);
        Assert.Null(Windows.GetUI<PieceActiveUI>());
        player.Return();
        Game.FrameUntil(static () => WindowHands.Find<PieceActiveUI>() is not null);
        player.Return();
        Game.Frame(120);
        Assert.Null(Windows.GetUI<PieceActiveUI>());
        // Closes all other windows first, because an offer that had to wait for the event may have opened.
        Array.ForEach<string>([.. Windows.UIList.Keys.Except([nameof(UserStateUI), nameof(MessageUI), nameof(HomeMenuUI)])], Windows.CloseForName);
        Game.OpenGroup("ActiveBaseItem");
        Game.Tap(FindEntry()!.SceneObject);
        Game.FrameUntil(static () => WindowHands.Find<PieceActiveUI>() is not null);

        player.Return(Day);
        DailyDataControl.I.SetData(StrConst.TodayRewardsHasShow, 1);
        player.Return();
        // Takes the rewards for the time away, whose window comes first.
        Game.TakeRewards();
        Game.FrameUntil(static () => WindowHands.Find<PieceActiveUI>() is not null);
        Events.ClearActivity(KestrelWeek);
        Game.FrameUntil(static () => Windows.GetUI<PieceActiveUI>() is null);
        Assert.Null(FindEntry());
        Assert.Empty(Game.Errors);

        static ActiveEnterItem? FindEntry()
            => WindowHands.Find<UserStateUI>()!.Get<ActiveBaseItem>("ActiveBaseItem").Content.GetComponentInChildren<ActiveEnterItem>();
    }

    [Fact]
    public void AnotherPlayerHasEventsOfHisOwn()
    {
        Begin("2_11");
        Win(2010);
        Events.CheckActivityOpen();
        Assert.Equal([Call, KestrelWeek], Held);
        player!.Return(user: "2");
        Assert.Empty(Held);
        player.Return(user: "");
        Assert.Equal([Call, KestrelWeek], Held);
        Assert.Equal(1, PlayDataControl.I.GetData("ActTime_11"));
    }

    [Fact]
    public void TenCallsInTheShipCallEventBringShipPlans()
    {
        Open(Call);
        var window = WindowHands.Find<CallOfShipUI>()!;
        window.RefreshMainUI(0);
        var before = UserItemControl.I.GetItemNum(ThistlePlans);
        Game.Press<CallOfShipUI>("btn_Once");
        Assert.Equal(0, UniversalDrawControl.I.GetDrawCount(UniversalDrawType.Activity_QingLong));

        Signal.Hold(11);
        Game.Press<CallOfShipUI>("btn_Once");
        Game.Press<CallOfShipUI>("btn_jumpBox");
        Game.TakeRewards();
        Assert.Equal((10, before), (UserItemControl.I.GetItemNum(Signal), UserItemControl.I.GetItemNum(ThistlePlans)));
        Game.Press<CallOfShipUI>("btn_Ten");
        Game.TakeRewards();
        Assert.Equal((0, before + 5), (UserItemControl.I.GetItemNum(Signal), UserItemControl.I.GetItemNum(ThistlePlans)));
        Assert.Equal(1, UniversalDrawControl.I.GetDrawProgress(UniversalDrawType.Activity_QingLong, isBig: true));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void ADayOfTheShipCallEventBringsFiveSignalsAndAGift()
    {
        Open(Call);
        foreach (var mission in CallOfShipMissionDictionary.GetParamList())
            PlayDataControl.I.AddData(mission.Type, mission.DailyCount);
        Assert.True(Calls.CheckDailyMissionFinish());
        for (var turn = 0; turn < 2; turn++)
            foreach (var mission in CallOfShipMissionDictionary.GetParamList())
                Calls.ClaimDailyMissionRewardsById(mission.id);
        Diamonds.Hold(1000);
        var diamonds = UserItemControl.I.GetItemNum(Diamonds);
        // Takes the gift, which comes only once, and buys signals for 170 diamonds in all.
        Array.ForEach([1, 1, 3, 3], BuyPack);
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal((15, diamonds + 9 - 170), (UserItemControl.I.GetItemNum(Signal), UserItemControl.I.GetItemNum(Diamonds)));

        player!.Return(Day);
        Assert.Equal((true, false, false), (Calls.CheckFreePack(), Calls.CheckDailyMissionFinish(), Calls.CheckPackEnable(3)));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void MissionsOfTheShipCallEventStartOpenWithASaveFromBeforeTheEvent()
    {
        Open(Call);
        Calls.ResetAllAct();
        PlayDataControl.I.SetData(CallOfShipActControl.ResetDailyMissionCount_1, 0);
        foreach (var mission in CallOfShipMissionDictionary.GetParamList())
            PlayDataControl.I.AddData(mission.Type, mission.DailyCount);
        CloudSaveManager.Instance.LoadSaveDataStr(CloudSaveManager.Instance.GetAllDataInfo());
        // If the player logs in at home, badges ask before the event's rules are initialised.
        Assert.False(Calls.CheckDailyMissionFinish());
    }

    [Fact]
    public void EveryPackOfAShipCallCountsForThePurchaseRewards()
    {
        Open(Call);
        Diamonds.Hold(1000);
        foreach (var pack in CallOfShipActPackDictionary.GetParamList().Skip(1))
        {
            var before = PlayDataControl.I.GetData(StrConst.PurchaseCount);
            BuyPack(pack.id);
            Assert.True(PlayDataControl.I.GetData(StrConst.PurchaseCount) > before, $"Pack {pack.id} does not count.");
        }
    }

    [Fact]
    public void AShipWeekPaysEachGoalOnceAndOpensItsOffersInOrder()
    {
        Open(KestrelWeek);
        var activity = (ActivityInfo_Piece)Events.GetTargetActivityInfo(KestrelWeek)!;
        Assert.False(PieceActControl.I.CheckRewardsCanGet(activity));
        PlayerShipControl.I.GetShipData(activity.ShipId)!.Level = 30;
        WindowHands.Find<PieceActiveUI>()!.OnWakeup();
        Assert.True(activity.CountClaimableRewards() > 0);
        var plans = UserItemControl.I.GetItemNum(KestrelPlans);
        var goal = ActPieceMissionDictionary.GetParam(activity.MissionIds[0])!;
        Assert.Equal((true, false), (PieceActControl.I.TryClaimMissionRewards(activity, goal), PieceActControl.I.TryClaimMissionRewards(activity, goal)));
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal(plans + 1, UserItemControl.I.GetItemNum(KestrelPlans));

        Diamonds.Hold(1000);
        var diamonds = UserItemControl.I.GetItemNum(Diamonds);
        ActPiecePay[] offers = [.. activity.PurchaseIds.Select(static id => ActPiecePayDictionary.GetParam(id)!)];
        Assert.False(PieceActControl.I.TryFinishPayMission(KestrelWeek, offers[1], 2));
        foreach (var (place, offer) in offers.Index())
            PriceButton.Press(offer.PurchaseParam.FirstOrDefault(), () => Assert.Equal((true, false),
                (PieceActControl.I.TryFinishPayMission(KestrelWeek, offer, place + 1), PieceActControl.I.TryFinishPayMission(KestrelWeek, offer, place + 1))));
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal(plans + 1 + 3 + 10, UserItemControl.I.GetItemNum(KestrelPlans));
        // The rewards for paying count all diamonds that were paid.
        Assert.Equal(diamonds - UserItemControl.I.GetItemNum(Diamonds), PlayDataControl.I.GetData(StrConst.PurchaseCount));
        Assert.Empty(Game.Errors);
    }

    [Theory]
    [InlineData(30, true, true)]
    [InlineData(30, false, true)]
    [InlineData(0, true, false)]
    public void UnclaimedShipWeekRewardsArriveByMailAfterTheEvent(int days, bool hasNetwork, bool isListed)
    {
        Open(KestrelWeek);
        var activity = (ActivityInfo_Piece)Events.GetTargetActivityInfo(KestrelWeek)!;
        PlayerShipControl.I.GetShipData(activity.ShipId)!.Level = 40;
        Assert.True(PieceActControl.I.TryClaimMissionRewards(activity, ActPieceMissionDictionary.GetParam(activity.MissionIds[0])!));
        if (!hasNetwork)
            player!.BeforeStart = GoOffline;
        if (!isListed)
            Parameter = $"{Call}";
        player!.Return(days * Day);
        player.Return(Day);
        Assert.Equal($"{KestrelPlans}_1", Assert.Single(TempDataManager.Instance.GetUserMailData().Values).attachment);
    }

    [Fact]
    public void AGoalToOwnAShipSellsItsPackAtTheShownPrice()
    {
        const int PackOfPlans = 1;
        Open(KestrelWeek);
        var window = WindowHands.Find<PieceActiveUI>()!;
        var goal = ActPieceMissionDictionary.GetParam(((ActivityInfo_Piece)Events.GetTargetActivityInfo(KestrelWeek)!).MissionIds[0])!;
        goal.Type = ShipMission.Own;
        goal.Count = [ShipShowDataDictionary.GetParamList()[^1].id, 0];
        goal.JumpID = [PackOfPlans];
        window.OnWakeup();
        Diamonds.Hold(1000);
        var (diamonds, price) = (UserItemControl.I.GetItemNum(Diamonds), ProductControl.I.GetPrice(PackOfPlans)!.Value);
        var button = window.Get("upContent").GetComponentsInChildren<KitButton>().Find(button => button.ShowsPrice(price))!;
        Game.Press(() => button.SceneObject);
        Assert.Equal((diamonds - price.Num, 1), (UserItemControl.I.GetItemNum(Diamonds), ProductControl.GetBoughtCount(PackOfPlans)));
    }

    private static void BuyPack(int pack) => PriceButton.Press(CallOfShipActPackDictionary.GetParam(pack)!.Type[^1], () => Calls.TryBuyPack(pack));

    // Only a server on another machine needs a network.
    private static void GoOffline()
    {
        IpConfig.Google.Login!.Address = "login.example";
        IpConfig.Choose("google");
        Runtime.Current.Device.Reachability = Reachability.None;
    }

    private static long Stamp(string date) => DateTime.Parse(date).ToTimestampLong_Local();

    private static void Win(int last)
    {
        foreach (var mission in MissionDictionary.GetParamList()
            .Where(mission => mission.id <= last && PlayDataManager.GetMode(mission.id) == MissionMode.Normal))
            PlayDataManager.Instance.SetMissionPass(mission);
    }

    private void Begin(string parameter)
    {
        player = new PlayerRun(Friday, waits: false);
        Parameter = parameter;
        player.Return();
    }

    private void Open(int activity)
    {
        Begin($"{activity}");
        Win(2010);
        Events.CheckActivityOpen();
        Events.ShowActiveUiByType(Events.GetTargetActivityInfo(activity));
        Game.FrameUntil(static () => Windows.GetUI<CallOfShipUI>() is { isInstance: true } || Windows.GetUI<PieceActiveUI>() is { isInstance: true });
    }
}
