/*
 * Plays the game's timed events on a calendar that the tests move: when events open and close,
 * what their windows pay and sell, and what arrives by mail afterwards. StartGame begins on a
 * fixed Friday and lists the events allowed online; OpenEventWindow also wins the missions the
 * events ask for and opens one event's window. CloseAndRestart carries the saved data over to a
 * later time or another user. Events change only when the game checks them, at a start or through
 * CheckActivityOpen, so a new parameter or won mission shows no effect before that.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ActivityTests : IDisposable
{
    private const int ShipCallId = 2;
    private const int KestrelWeekId = 11;
    private const int StarEventId = 21;
    private const int SignalItemId = 3005;
    private const int KestrelPlansItemId = 5002;
    private const int ThistlePlansItemId = 5003;

    private static readonly TimeSpan OneDay = TimeSpan.FromDays(1);
    private static readonly DateTime Friday = new(2026, 5, 1, 10, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Null until StartGame runs, so Dispose allows for that, while Game must not be used earlier.
    /// </summary>
    private PlayerRun? player;

    /// <summary>
    /// Looked up on each use, so that no test holds on to an instance from before a restart.
    /// </summary>
    private static ActivitySystem ActivitySystem => ActivitySystem.I;

    private static CallOfShipActControl CallOfShipActControl => CallOfShipActControl.I;

    /// <summary>
    /// Sorted by id, because the events are stored by kind and the tests compare whole lists.
    /// </summary>
    private static IEnumerable<int> CurrentEventIds
        => ActivitySystem.Activitys.Values.SelectMany(static kind => kind).Select(static activity => activity.Id).Order();

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private GameRun Game => player!.Game;

    /// <summary>
    /// Holds the ids of the allowed events, joined by "_". The game may ask in two ways, for the
    /// bare text or for JSON, so both answers must agree. The value goes into the JSON unescaped
    /// and must not contain quotes.
    /// </summary>
    private string ActiveEventsParameter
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
        StartGame("21");
        // This row asks for no won missions, so the event opens at the next check.
        AddRows(ActivityMasterConfigDictionary.Instance, $$"""{"id":21,"ActType":102,"ActParam":"1","ActTime":{{time}}}""");
        ActivitySystem.CheckActivityOpen();
        var activity = ActivitySystem.GetTargetActivityInfo(StarEventId)!;
        // With key 71 the days count from the opening: 1 May + 7 is 8 May, and + 9 is 10 May. Key
        // 72 gives the dates themselves. Under key 73, 6 and 7 lead to Saturday the 2nd and Sunday
        // the 3rd; under key 74, 5 and 12 lead to the 6th and the 13th.
        Assert.Equal((ToTimestamp(end), ToTimestamp(close)), (activity.ActivityEndTime, activity.ActivityCloseTime));
        // The countdown runs to the closing time, not to the earlier end.
        Assert.Equal(activity.ActivityCloseTime, CountdownControl.I.GetCountdownEndTime("CD_ActClose_21"));
        Assert.Empty(Game.Errors);
    }

    /// <summary>
    /// Each row has one thing wrong: no time, a time with key 2, a day that is no number, the
    /// parameter "1;2" for type 101, and the type 7.
    /// </summary>
    [Theory]
    [InlineData("""{"id":21,"ActType":102,"ActParam":"1"}""")]
    [InlineData("""{"id":21,"ActType":102,"ActParam":"1","ActTime":{"Key":2,"values":["1","1"]}}""")]
    [InlineData("""{"id":21,"ActType":102,"ActParam":"1","ActTime":{"Key":71,"values":["soon"]}}""")]
    [InlineData("""{"id":21,"ActType":101,"ActParam":"1;2","ActTime":{"Key":71,"values":["1","2"]}}""")]
    [InlineData("""{"id":21,"ActType":7,"ActTime":{"Key":71,"values":["1","2"]}}""")]
    public void ADamagedEventRowIsLoggedOnce(string row)
    {
        StartGame("21");
        AddRows(ActivityMasterConfigDictionary.Instance, row);
        ActivitySystem.CheckActivityOpen();
        // The second check meets the same bad row again and must stay silent.
        ActivitySystem.CheckActivityOpen();
        Assert.Empty(CurrentEventIds);
        Assert.Single(Game.Errors);
    }

    [Fact]
    public void EventsComeAndGoWithTheCalendar()
    {
        StartGame("2_11_12_13_14_21");
        Assert.Empty(CurrentEventIds);
        // Being listed is not enough: nothing has opened yet, and events 12 to 14 stay closed even
        // after these wins.
        WinMissionsUpTo(2010);
        player!.CloseAndRestart();
        Assert.Equal([ShipCallId, KestrelWeekId, StarEventId], CurrentEventIds);
        // A trace of the first ship call, which must be gone when the second one opens.
        PlayDataControl.I.SetData("COSPackCount_1", 1);

        // The missions of the ship call end when Sunday ends, but the event closes only when Monday ends.
        player.CloseAndRestart(3 * OneDay);
        // It is now Monday, 4 May.
        Assert.Equal([ShipCallId, KestrelWeekId, StarEventId], CurrentEventIds);
        Assert.False(CallOfShipActControl.CheckDailMissionMission());
        // ActTime_2 counts how often event 2 has opened; restarts during the event must not raise
        // it.
        Assert.Equal(1, PlayDataControl.I.GetData("ActTime_2"));
        player.CloseAndRestart(OneDay);
        Assert.Equal([KestrelWeekId, StarEventId], CurrentEventIds);

        // If the game can't read the parameter, no event ends. Once it can, all events that the parameter doesn't name end.
        ActiveEventsParameter = "2_1l_?";
        player.CloseAndRestart(OneDay);
        // The parameter has a letter l where a digit belongs and a question mark, so it is refused
        // as a whole, with one logged error.
        Assert.Equal([KestrelWeekId, StarEventId], CurrentEventIds);
        Assert.Single(Game.Errors);
        Game.Errors.Clear();
        // With no answer at all the events stay too, but this time nothing is logged.
        Game.Platform.Answers.Remove("getOnlineConfigParams");
        Game.Platform.Answers.Remove("getAllOnlineConfigJsonParamsStatic");
        player.CloseAndRestart();
        Assert.Equal([KestrelWeekId, StarEventId], CurrentEventIds);
        ActiveEventsParameter = "2_11";
        player.CloseAndRestart();
        Assert.Equal([KestrelWeekId], CurrentEventIds);

        // The event of a ship's week comes only once, the ship call each weekend.
        player.CloseAndRestart(3 * OneDay);
        // It is Saturday, 9 May. Event 11 is still listed but has had its week, while event 2
        // opens for the second time with its pack count back at 0.
        Assert.Equal([ShipCallId], CurrentEventIds);
        Assert.Equal((2, 0), (PlayDataControl.I.GetData("ActTime_2"), PlayDataControl.I.GetData("COSPackCount_1")));
        ActiveEventsParameter = "";
        player.CloseAndRestart();
        Assert.Empty(CurrentEventIds);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void AnEventWindowOpensOnceADayAndHasAButtonAtHome()
    {
        StartGame("11");
        WinMissionsUpTo(2010);
        player!.CloseAndRestart();
        // The rewards for the missions are shown first.
        Game.TakeRewards();
        // Then the gift of the day is shown, and after that no window opens by itself.
        Game.Press<SevenDayLoginUI>("btn_exit");
        // Gives a window time to open wrongly; checking at once would prove nothing.
        Game.RunFrames(120);
        Assert.Null(UIModule.GetUI<PieceActiveUI>());
        // The gift of the day is out of the way now, so this start shows the event's window. The
        // next start on the same day must not show it again.
        player.CloseAndRestart();
        Game.RunUntil(static () => WindowActions.FindWindow<PieceActiveUI>() is not null);
        player.CloseAndRestart();
        Game.RunFrames(120);
        Assert.Null(UIModule.GetUI<PieceActiveUI>());
        // Closes all other windows first, because an offer that had to wait for the event may have opened.
        Array.ForEach<string>([.. UIModule.UIList.Keys.Except([nameof(UserStateUI), nameof(MessageUI), nameof(HomeMenuUI)])], UIModule.CloseForName);
        Game.OpenEntryGroup("ActiveBaseItem");
        Game.Tap(FindEntry()!.SceneObject);
        Game.RunUntil(static () => WindowActions.FindWindow<PieceActiveUI>() is not null);

        player.CloseAndRestart(OneDay);
        // Marks the gift of the day as shown, so that it does not take the event window's turn
        // again. The restart before this moves to the new day first, because the mark belongs to
        // one day.
        DailyDataControl.I.SetData(StrConst.TodayRewardsHasShow, 1);
        player.CloseAndRestart();
        // Takes the rewards for the time away, whose window comes first.
        Game.TakeRewards();
        Game.RunUntil(static () => WindowActions.FindWindow<PieceActiveUI>() is not null);
        // Ending the event must close its open window and remove its button at home.
        ActivitySystem.ClearActivity(KestrelWeekId);
        Game.RunUntil(static () => UIModule.GetUI<PieceActiveUI>() is null);
        Assert.Null(FindEntry());
        Assert.Empty(Game.Errors);

        static ActiveEnterItem? FindEntry()
            => WindowActions.FindWindow<UserStateUI>()!.Get<ActiveBaseItem>("ActiveBaseItem").Content.GetComponentInChildren<ActiveEnterItem>();
    }

    [Fact]
    public void AnotherPlayerHasEventsOfHisOwn()
    {
        StartGame("2_11");
        WinMissionsUpTo(2010);
        ActivitySystem.CheckActivityOpen();
        Assert.Equal([ShipCallId, KestrelWeekId], CurrentEventIds);
        // The other user has won no missions, so the listed events stay closed for him.
        player!.CloseAndRestart(user: "2");
        Assert.Empty(CurrentEventIds);
        player.CloseAndRestart(user: "");
        Assert.Equal([ShipCallId, KestrelWeekId], CurrentEventIds);
        // Coming back to the first player resumes his event; it must not count as a second
        // opening.
        Assert.Equal(1, PlayDataControl.I.GetData("ActTime_11"));
    }

    [Fact]
    public void TenCallsInTheShipCallEventBringShipPlans()
    {
        OpenEventWindow(ShipCallId);
        var window = WindowActions.FindWindow<CallOfShipUI>()!;
        window.RefreshMainUI(0);
        var before = UserItemControl.I.GetItemNum(ThistlePlansItemId);
        // Without a signal the button must do nothing, so the count of draws stays at 0.
        Game.Press<CallOfShipUI>("btn_Once");
        Assert.Equal(0, UniversalDrawControl.I.GetDrawCount(UniversalDrawType.Activity_QingLong));

        // Eleven signals pay for one single call and one call of ten: 11 - 1 = 10, then 10 - 10 =
        // 0.
        SignalItemId.GiveToPlayer(11);
        Game.Press<CallOfShipUI>("btn_Once");
        Game.Press<CallOfShipUI>("btn_jumpBox");
        Game.TakeRewards();
        // The single call brings no plans; the five come with the ten calls.
        Assert.Equal((10, before), (UserItemControl.I.GetItemNum(SignalItemId), UserItemControl.I.GetItemNum(ThistlePlansItemId)));
        Game.Press<CallOfShipUI>("btn_Ten");
        Game.TakeRewards();
        Assert.Equal((0, before + 5), (UserItemControl.I.GetItemNum(SignalItemId), UserItemControl.I.GetItemNum(ThistlePlansItemId)));
        // After eleven calls this progress stands at 1, not at 11.
        Assert.Equal(1, UniversalDrawControl.I.GetDrawProgress(UniversalDrawType.Activity_QingLong, isBig: true));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void ADayOfTheShipCallEventBringsFiveSignalsAndAGift()
    {
        OpenEventWindow(ShipCallId);
        // Raises each mission's counter by exactly the day's goal, as if it had been played.
        foreach (var mission in CallOfShipMissionDictionary.GetParamList())
            PlayDataControl.I.AddData(mission.Type, mission.DailyCount);
        Assert.True(CallOfShipActControl.CheckDailyMissionFinish());
        // Claims everything twice; the second round must add nothing to the 15 signals counted
        // below.
        for (var turn = 0; turn < 2; turn++)
            foreach (var mission in CallOfShipMissionDictionary.GetParamList())
                CallOfShipActControl.ClaimDailyMissionRewardsById(mission.id);
        Diamonds.GiveToPlayer(1000);
        var diamonds = UserItemControl.I.GetItemNum(Diamonds);
        // Takes the gift, which comes only once, and buys signals for 170 diamonds in all.
        Array.ForEach([1, 1, 3, 3], BuyPack);
        // Collects the rewards that TempDataManager still holds, so that the counts below include
        // them.
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal((15, diamonds + 9 - 170), (UserItemControl.I.GetItemNum(SignalItemId), UserItemControl.I.GetItemNum(Diamonds)));

        player!.CloseAndRestart(OneDay);
        // The gift and the missions begin anew each day, but pack 3, bought twice the day before,
        // stays unavailable.
        Assert.Equal(
            (true, false, false),
            (CallOfShipActControl.CheckFreePack(), CallOfShipActControl.CheckDailyMissionFinish(), CallOfShipActControl.CheckPackEnable(3)));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void MissionsOfTheShipCallEventStartOpenWithASaveFromBeforeTheEvent()
    {
        OpenEventWindow(ShipCallId);
        CallOfShipActControl.ResetAllAct();
        // A save from before the event knows no count from which the day's missions start. The
        // counters raised below would then look like finished missions.
        PlayDataControl.I.SetData(CallOfShipActControl.ResetDailyMissionCount_1, 0);
        foreach (var mission in CallOfShipMissionDictionary.GetParamList())
            PlayDataControl.I.AddData(mission.Type, mission.DailyCount);
        // Loads the player's own save again, as a login at home does.
        CloudSaveManager.Instance.LoadSaveDataStr(CloudSaveManager.Instance.GetAllDataInfo());
        // If the player logs in at home, badges ask before the event's rules are initialised.
        Assert.False(CallOfShipActControl.CheckDailyMissionFinish());
    }

    [Fact]
    public void EveryPackOfAShipCallCountsForThePurchaseRewards()
    {
        OpenEventWindow(ShipCallId);
        Diamonds.GiveToPlayer(1000);
        // Leaves out the first pack, the gift, for which nothing is paid.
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
        OpenEventWindow(KestrelWeekId);
        var activity = (ActivityInfo_Piece)ActivitySystem.GetTargetActivityInfo(KestrelWeekId)!;
        Assert.False(PieceActControl.I.CheckRewardsCanGet(activity));
        // Sets the ship's level directly, so the open window has to be woken to look at its goals
        // again.
        PlayerShipControl.I.GetShipData(activity.ShipId)!.Level = 30;
        WindowActions.FindWindow<PieceActiveUI>()!.OnWakeup();
        Assert.True(activity.CountClaimableRewards() > 0);
        var plans = UserItemControl.I.GetItemNum(KestrelPlansItemId);
        var goal = ActPieceMissionDictionary.GetParam(activity.MissionIds[0])!;
        // The two claims run from left to right: the first pays, the second must be refused.
        Assert.Equal((true, false), (PieceActControl.I.TryClaimMissionRewards(activity, goal), PieceActControl.I.TryClaimMissionRewards(activity, goal)));
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal(plans + 1, UserItemControl.I.GetItemNum(KestrelPlansItemId));

        Diamonds.GiveToPlayer(1000);
        var diamonds = UserItemControl.I.GetItemNum(Diamonds);
        ActPiecePay[] offers = [.. activity.PurchaseIds.Select(static id => ActPiecePayDictionary.GetParam(id)!)];
        // The second offer must be refused while the first is still open.
        Assert.False(PieceActControl.I.TryFinishPayMission(KestrelWeekId, offers[1], 2));
        // Offers are numbered from 1, so the index is raised by one. Each is finished inside the
        // callback of its purchase, and trying it again there must fail.
        foreach (var (place, offer) in offers.Index())
            PurchaseSimulator.Buy(offer.PurchaseParam.FirstOrDefault(), () =>
            {
                Assert.True(PieceActControl.I.TryFinishPayMission(KestrelWeekId, offer, place + 1));
                Assert.False(PieceActControl.I.TryFinishPayMission(KestrelWeekId, offer, place + 1));
            });
        TempDataManager.Instance.ObtainSaveData();
        // One plan comes from the goal, 3 + 10 come from the offers, 14 in all.
        Assert.Equal(plans + 1 + 3 + 10, UserItemControl.I.GetItemNum(KestrelPlansItemId));
        // The rewards for paying count all diamonds that were paid.
        Assert.Equal(diamonds - UserItemControl.I.GetItemNum(Diamonds), PlayDataControl.I.GetData(StrConst.PurchaseCount));
        Assert.Empty(Game.Errors);
    }

    /// <summary>
    /// The event ends in three ways: its time runs out, the same happens while the device is
    /// offline, or it disappears from the online list on the same day.
    /// </summary>
    [Theory]
    [InlineData(30, true, true)]
    [InlineData(30, false, true)]
    [InlineData(0, true, false)]
    public void UnclaimedShipWeekRewardsArriveByMailAfterTheEvent(int days, bool hasNetwork, bool isListed)
    {
        OpenEventWindow(KestrelWeekId);
        var activity = (ActivityInfo_Piece)ActivitySystem.GetTargetActivityInfo(KestrelWeekId)!;
        PlayerShipControl.I.GetShipData(activity.ShipId)!.Level = 40;
        // Claims the first goal by hand, so that only what is still unclaimed may be mailed.
        Assert.True(PieceActControl.I.TryClaimMissionRewards(activity, ActPieceMissionDictionary.GetParam(activity.MissionIds[0])!));
        if (!hasNetwork)
            player!.BeforeStart = GoOffline;
        if (!isListed)
            ActiveEventsParameter = $"{ShipCallId}";
        player!.CloseAndRestart(days * OneDay);
        // One more start a day later must not send the mail again, which Assert.Single checks. The
        // attachment reads as item id and amount, here one plan.
        player.CloseAndRestart(OneDay);
        Assert.Equal($"{KestrelPlansItemId}_1", Assert.Single(TempDataManager.Instance.GetUserMailData().Values).attachment);
    }

    [Fact]
    public void AGoalToOwnAShipSellsItsPackAtTheShownPrice()
    {
        const int PackOfPlans = 1;
        OpenEventWindow(KestrelWeekId);
        var window = WindowActions.FindWindow<PieceActiveUI>()!;
        var goal = ActPieceMissionDictionary.GetParam(((ActivityInfo_Piece)ActivitySystem.GetTargetActivityInfo(KestrelWeekId)!).MissionIds[0])!;
        // Changes the goal's row in the loaded table to owning the last ship of the list, with a
        // pack on offer for it. This must happen before the window wakes and draws its goals.
        goal.Type = ShipMission.Own;
        goal.Count = [ShipShowDataDictionary.GetParamList()[^1].id, 0];
        goal.JumpID = [PackOfPlans];
        window.OnWakeup();
        Diamonds.GiveToPlayer(1000);
        var (diamonds, price) = (UserItemControl.I.GetItemNum(Diamonds), ProductControl.I.GetPrice(PackOfPlans)!.Value);
        // Finds the button by the price it shows, so the test fails if the window shows another
        // price than the one ProductControl gives.
        var button = window.Get("upContent").GetComponentsInChildren<KitButton>().Find(button => button.ShowsPrice(price))!;
        Game.Press(() => button.SceneObject);
        Assert.Equal((diamonds - price.Num, 1), (UserItemControl.I.GetItemNum(Diamonds), ProductControl.GetBoughtCount(PackOfPlans)));
    }

    /// <summary>
    /// Hands over the pack in the callback of the purchase, with the last entry of Type telling the
    /// simulator what is bought.
    /// </summary>
    private static void BuyPack(int pack)
        => PurchaseSimulator.Buy(CallOfShipActPackDictionary.GetParam(pack)!.Type[^1], () => CallOfShipActControl.TryBuyPack(pack));

    // Only a server on another machine needs a network.
    private static void GoOffline()
    {
        // The address is changed before the server is chosen, so that the choice takes it up.
        IpConfig.Google.Login!.Address = "login.example";
        IpConfig.ChooseServer("google");
        Runtime.Current.Device.Reachability = Reachability.None;
    }

    /// <summary>
    /// A date without a time means midnight at its beginning: an end on "2026-05-08" makes 7 May
    /// the last full day.
    /// </summary>
    private static long ToTimestamp(string date) => DateTime.Parse(date).ToTimestampLong_Local();

    /// <summary>
    /// Passes all missions of the normal mode up to and including this id. Other modes are left
    /// alone.
    /// </summary>
    private static void WinMissionsUpTo(int last)
    {
        foreach (var mission in MissionDictionary.GetParamList()
            .Where(mission => mission.id <= last && PlayDataManager.GetMissionMode(mission.id) == MissionMode.Normal))
            PlayDataManager.Instance.SetMissionPass(mission);
    }

    private void StartGame(string parameter)
    {
        // The platform's answers belong to a game, so one must exist before the parameter can be
        // set. The restart then lets the game read it.
        player = new PlayerRun(Friday, waits: false);
        ActiveEventsParameter = parameter;
        player.CloseAndRestart();
    }

    private void OpenEventWindow(int activity)
    {
        StartGame($"{activity}");
        WinMissionsUpTo(2010);
        ActivitySystem.CheckActivityOpen();
        ActivitySystem.ShowActiveUiByType(ActivitySystem.GetTargetActivityInfo(activity));
        // A window may be known to UIModule before it is built, so this waits for isInstance.
        // Either of the two event windows will do.
        Game.RunUntil(static () => UIModule.GetUI<CallOfShipUI>() is { isInstance: true } || UIModule.GetUI<PieceActiveUI>() is { isInstance: true });
    }
}
