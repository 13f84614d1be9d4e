/*
 * Plays the explore screens in a simulated game: flights, fuel, timed rewards, voyage progress and
 * the change of voyage. Tests set up state through the game's own controls, open a window with
 * OpenWindow, press its buttons and run frames until the effect is due. Results are read from the
 * data controls as well as from the widgets, so a window that shows stale data can fail too. xUnit
 * makes a new instance, and so a new PlayerRun, for each test, and Dispose ends it. Two theories
 * check pure calculations and need no window.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class FlightTests : IDisposable
{
    private const int TicketItemId = 1004, VoyageId = 1;

    private readonly PlayerRun player = new();

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    private static ExploreOnGoingEventControl ExploreOnGoingEventControl => ExploreSystemControl.EventOnGoingCtrl;

    /// <summary>
    /// Looks the panel up again on each read and gives null while the event window or its talk is
    /// missing, so it can serve as a wait condition.
    /// </summary>
    private static TalkEventUI? TalkPanel => WindowActions.FindWindow<ExploreEventUI>()?.gameObject.GetComponentsInChildren<TalkEventUI>().FirstOrDefault();

    /// <summary>
    /// Counts down: it holds the videos still left today, not the number watched. A test that sets
    /// 1 expects 0 after one watched video.
    /// </summary>
    private static int FuelVideoCount
    {
        get => DailyDataControl.I.GetData(StrConst.DailyFuelObtainCount);
        set => DailyDataControl.I.SetData(StrConst.DailyFuelObtainCount, value);
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheFirstFlightStartsATalkAndBackLeadsToTheChallenges()
    {
        // GetUIUnlock gives the mission that opens the explore screen. It is marked as passed
        // before the button on ChallengeUI is pressed.
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.ExploreUI))!);
        OpenWindow<ChallengeUI>();
        player.Game.Press<ChallengeUI>("btn_explore");
        player.Game.Press<ExploreUI>("Btn_explore");
        // An active option may still have no spot that a tap can reach, so the wait also asks
        // TapHitTest for a position before the tap below.
        player.Game.RunUntil(static () => TalkPanel is { option2.ActiveInHierarchy: true } talk && TapHitTest.FindTapPosition(talk.option2) is not null);
        // Waits, because players answer only after they have seen the question.
        RunSeconds(0.5f);
        player.Game.Tap(TalkPanel!.option2);
        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreEventUI>() is null);
        Assert.Equal(1, ExploreDataFacade.GetChapterExploreTimes(VoyageId));
        player.Game.TakeRewards();
        player.Game.Press<ExploreUI>("Btn_Back");
        player.Game.RunUntil(static () => WindowActions.FindWindow<ChallengeUI>() is { gameObject.ActiveInHierarchy: true }
            && WindowActions.FindWindow<ExploreUI>() is null);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// Arrival falls between 2.2 and 2.5 seconds. After 132 frames the fuel is untouched, the
    /// options are hidden and the cover takes pointer input. After 18 more frames one fuel is gone
    /// and the other two are reversed.
    /// </summary>
    [Fact]
    public void AFlightCostsFuelOnlyOnArrival()
    {
        var (map, fuel) = (OpenWindow<ExploreUI>(), ExploreDataFacade.Fuel);
        player.Game.Press<ExploreUI>("Btn_explore");
        // Submits directly on the button while the flight is under way. The single fuel spent in
        // the end shows that this did not start a second paid flight.
        map.Get<Button>("Btn_explore").OnSubmit();
        RunSeconds(2.2f);
        Assert.Equal((fuel, false, true), (ExploreDataFacade.Fuel, map.Get("Options").ActiveSelf, map.Get<RawImage>("Img_cover").IsPointerTarget));
        RunSeconds(0.3f);
        Assert.Equal((fuel - 1, true, false), (ExploreDataFacade.Fuel, map.Get("Options").ActiveSelf, map.Get<RawImage>("Img_cover").IsPointerTarget));

        UIModule.CloseAllNow();
        OpenWindow<ExploreUI>().Get<Button>("Btn_explore").OnSubmit();
        RunSeconds(1);
        // Closes the map one second into a new flight, then waits past the arrival time. Fuel must
        // stay at the earlier fuel - 1, so a flight whose map is closed costs nothing.
        UIModule.Close<ExploreUI>();
        RunSeconds(3);
        Assert.Equal(fuel - 1, ExploreDataFacade.Fuel);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void MoreFuelIsOfferedUntilTheDailyLimitIsReached()
    {
        // Starts with no fuel but one video left, which is why the button is still Plain and can
        // be pressed.
        ExploreDataFacade.AddFule(-ExploreDataFacade.Fuel);
        FuelVideoCount = 1;
        var map = OpenWindow<ExploreUI>();
        Assert.Equal((ButtonLook.Plain, true), (map.Get<KitButton>("Btn_explore").Look, map.Get<Button>("Btn_explore").IsInteractable));

        (player.Game.Platform.Answers["isShowVideoStatic"], player.Game.Platform.Answers["getRemoveAdsState"]) = (true, 0);
        // The player holds one ticket from here on. The count of 1 below shows that none of the
        // clicks spends it.
        TicketItemId.GiveToPlayer(1);
        var fuel = OpenWindow<EnergyObtainUI>(1);
        // Only the second call pays. The first video was not watched, and the third call comes
        // when the count is already 0, so fuel ends at one ObtainFuel and not two.
        fuel.OnBtnVideoClick(isWatched: false);
        fuel.OnBtnVideoClick(isWatched: true);
        fuel.OnBtnVideoClick(isWatched: true);
        TempDataManager.Instance.ObtainSaveData();
        var held = LangText.GetFormat("CurrentLeftFuel", ExploreDataFacade.Fuel, UserIdentityManager.GetData(IdentityValueKind.FuelMax));
        // The map was opened at zero fuel and the test has not refreshed it, so a match shows that
        // both open windows follow the new amount.
        Assert.Equal(($"{ExploreDataFacade.Fuel}", held), (map.Get<Text>("Text_fuel").Content, fuel.Get<Text>("Txt_LastEnergy").Content));
        fuel.Get<BtnVideo>("Btn_Video").OnSubmit();
        Assert.Equal(
            (ConfigMgr.Instance.constSettingConfig.ObtainFuel, 0, 1),
            (ExploreDataFacade.Fuel, FuelVideoCount, UserItemControl.I.GetItemNum(TicketItemId)));

        // Fuel is 0 as at the start, but now no video is left either, so the same button turns
        // Locked.
        ExploreDataFacade.AddFule(-ExploreDataFacade.Fuel);
        map.RefreshUI();
        Assert.Equal((ButtonLook.Locked, false), (map.Get<KitButton>("Btn_explore").Look, map.Get<Button>("Btn_explore").IsInteractable));
    }

    // A window with a higher weight, such as the shop, leaves the map open. But when a tab opens the shop, the map must close.
    [Theory]
    [InlineData(UIEnum.SelectMissionUI)]
    [InlineData(UIEnum.ShopUI)]
    public void TheMapStaysOpenBelowOtherWindowsButClosesForATab(UIEnum tab)
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.ShopUI))!);
        OpenWindow<ExploreUI>();
        OpenWindow<ExploreEventUI>(ExEventDictionary.GetParamList()[0]);
        OpenWindow<BetaModeUI>();
        Assert.NotNull(UIModule.GetUI<ExploreUI>());
        Assert.NotNull(UIModule.GetUI<ExploreEventUI>());
        // The message stands for the press of a tab. It gets 60 frames to take effect, and the
        // event window must go together with the map.
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, tab);
        player.Game.RunFrames(60);
        Assert.Null(UIModule.GetUI<ExploreUI>());
        Assert.Null(UIModule.GetUI<ExploreEventUI>());
    }

    /// <summary>
    /// Four rewards wait, but the map has three cells, ordered by the earliest end. Slots are
    /// numbered from 0 in the order they are set, so the reward of 100 seconds is slot 3 and comes
    /// first, while the one of 400 seconds in slot 0 is left out.
    /// </summary>
    [Fact]
    public void TheMapShowsTheNextThreeRewardsAndPaysEachOnce()
    {
        foreach (var seconds in (int[])[400, 300, 200, 100])
        {
            // The gold amount equals the seconds, so the amount paid later tells which slot was
            // paid.
            var slot = ExploreOnGoingEventControl.SetOnGoingReward([new UserItemData(Gold, seconds)]);
            CountdownControl.I.RegisterCDData(ExploreOnGoingEventControl.GetCountdownKey(slot), CountdownManager.UnitTime + seconds, "", []);
            ExploreOnGoingEventControl.AddOnGoingReward(VoyageId, slot, OnGoingRewardType.CountDown);
        }

        var cells = OpenWindow<ExploreUI>().Cells<ExCountDownItem>("Content", "ExCountDownItem");
        Assert.Equal([3, 2, 1], cells.Select(static cell => cell.ItemIndex));
        // 90,061 seconds are 1 day, 1 hour and 61 seconds. The text stops at the hours.
        cells[0].SetTimer(90_061);
        Assert.Equal("1 d 1 h", cells[0].Get<Text>("Txt_Timer").Content);

        // Removing the countdown stands for its end. The cell then shows the red dot and its
        // reward can be taken.
        CountdownControl.I.RemoveCDData(ExploreOnGoingEventControl.GetCountdownKey(3));
        player.Game.RunFrames(30);
        Assert.True(cells[0].Get("RedDot").ActiveSelf);
        cells[0].Get<Button>("Img_bg").OnSubmit();
        // The next box has moved up to this place, and a second tap must not take it.
        CountdownControl.I.RemoveCDData(ExploreOnGoingEventControl.GetCountdownKey(2));
        cells[0].Get<Button>("Img_bg").OnSubmit();
        Assert.Equal(100, Assert.Single(TempDataManager.Instance.GetMyTempPackages()).mItemNum);
        Assert.Equal([2, 1, 0], cells.Select(static cell => cell.ItemIndex));
    }

    /// <summary>
    /// Progress 60 is past the quarters at 25 and 50, so the first two of the four steps have a
    /// reward to take. Getreward gives null both before a step is reached and after it is paid.
    /// </summary>
    [Fact]
    public void EachQuarterOfAVoyagePaysOnce()
    {
        var window = OpenWindow<ExploreCompletenessUI>(VoyageId, 60);
        var steps = window.Cells<ExploreCompletenessItem>("Node_reward", "ExploreCompletenessItem");
        Assert.Equal([true, true, false, false], steps.Select(static step => step.Getreward() is not null));
        steps[0].Get<Button>("btn_obtain").OnSubmit();
        steps[0].Get<Button>("btn_obtain").OnSubmit();
        Assert.Equal([false, true, false, false], steps.Select(static step => step.Getreward() is not null));
        // This is the button of the window itself, not of a step. It takes what is left, here the
        // second step.
        window.Get<Button>("btn_obtain").OnSubmit();
        Assert.False(window.Get<Button>("btn_obtain").IsInteractable);
        // Steps count from 1 here, while the list of cells above counts from 0.
        Assert.Equal([true, true, false], Enumerable.Range(1, 3).Select(static step => ExploreDataFacade.GetProgressReward(VoyageId, step)));
    }

    /// <summary>
    /// A change lowers both counters, from 1 and 5 to 0 and 4. A choice refused for rank and the
    /// choice of the current voyage cost nothing.
    /// </summary>
    [Fact]
    public void ChangingTheVoyageNeedsARankAndUsesADailyChange()
    {
        TestRows.AddRows(ExChapterDictionary.Instance, """{"id":1}""", """{"id":2,"unLockMilitaryLv":21}""", """{"id":3}""");
        ChooseVoyage(2);
        Assert.Equal((1, 1, 5), (ExploreDataFacade.ExChapterID, VoyageChangeCounts.Free, VoyageChangeCounts.All));
        while (MilitaryControl.I.GetCurrentMilitaryId() < 21)
            MilitaryControl.I.RaiseLevel();
        ChooseVoyage(2);
        Assert.Equal((2, 0, 4), (ExploreDataFacade.ExChapterID, VoyageChangeCounts.Free, VoyageChangeCounts.All));
        ChooseVoyage(2);
        Assert.Equal((2, 0, 4), (ExploreDataFacade.ExChapterID, VoyageChangeCounts.Free, VoyageChangeCounts.All));
        // Voyage 3 has no rank in its row, but the free count is 0, so a tip window opens and the
        // voyage stays 2.
        ChooseVoyage(3);
        Assert.Equal(2, ExploreDataFacade.ExChapterID);
        Assert.NotNull(WindowActions.FindWindow<UniversalTipUI>());
    }

    /// <summary>
    /// The digit after the degree sign is tenths of a degree, not arc minutes: 12.34 gives 3. The
    /// sign picks the letter and is left out of the number.
    /// </summary>
    [Theory]
    [InlineData(90, "90°0′E")]
    [InlineData(-12.34f, "12°3′W")]
    public void CoordinatesAreDegreesAndTenths(float degrees, string words) => Assert.Equal(words, CoordinateReadout.FormatDegrees(degrees, 'E', 'W'));

    /// <summary>
    /// The bar is not linear in progress. It has 0.006 for each point at 24 and 25, but at that
    /// rate 60 would give 0.36 and not 0.542.
    /// </summary>
    [Theory]
    [InlineData(24, 0.144f)]
    [InlineData(25, 0.15f)]
    [InlineData(60, 0.542f)]
    [InlineData(100, 1)]
    public void TheBarOfAVoyageReachesEachRewardAtItsQuarter(int progress, float fill)
        => Assert.Equal(fill, ExploreCompletenessUI.GetBarFill(progress), 0.0001f);

    private static (int Free, int All) VoyageChangeCounts
        => (PlayDataControl.I.GetData(StrConst.ExploreChapterChangeCount), PlayDataControl.I.GetData(StrConst.ExploreChapterADChangeCount));

    /// <summary>
    /// Closing all windows first removes a tip left by an earlier choice, so a tip found afterwards
    /// belongs to the latest one.
    /// </summary>
    private void ChooseVoyage(int voyage)
    {
        UIModule.CloseAllNow();
        OpenWindow<ExploreMainUI>();
        MsgDispatcher.SendMessage(StrConst.ChangeChapter, voyage);
        player.Game.RunFrames(30);
    }

    /// <summary>
    /// Counts 60 frames to a second and drops any part of a frame, so 2.2 seconds become 132
    /// frames.
    /// </summary>
    private void RunSeconds(float seconds) => player.Game.RunFrames((int)(seconds * 60));

    /// <summary>
    /// Returns only once FindWindow sees the window, so callers can use its widgets at once. The
    /// arguments are handed on to Show.
    /// </summary>
    private T OpenWindow<T>(params object[] arguments) where T : BaseUI, new()
    {
        UIModule.Show<T>(arguments);
        player.Game.RunUntil(static () => WindowActions.FindWindow<T>() is not null);
        return WindowActions.FindWindow<T>()!;
    }
}
