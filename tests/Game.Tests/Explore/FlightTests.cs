using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class FlightTests : IDisposable
{
    private const int Ticket = 1004, Voyage = 1;

    private readonly PlayerRun player = new();

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static ExploreDataFacade Data => ExploreSystemControl.DataFacade;

    private static ExploreOnGoingEventControl Waiting => ExploreSystemControl.EventOnGoingCtrl;

    private static TalkEventUI? Talk => WindowHands.Find<ExploreEventUI>()?.gameObject.GetComponentsInChildren<TalkEventUI>().FirstOrDefault();

    private static int FuelVideos
    {
        get => DailyDataControl.I.GetData(StrConst.DailyFuelObtainCount);
        set => DailyDataControl.I.SetData(StrConst.DailyFuelObtainCount, value);
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheFirstFlightStartsATalkAndBackLeadsToTheChallenges()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.ExploreUI))!);
        Open<ChallengeUI>();
        player.Game.Press<ChallengeUI>("btn_explore");
        player.Game.Press<ExploreUI>("Btn_explore");
        player.Game.FrameUntil(static () => Talk is { option2.ActiveInHierarchy: true } talk && Finger.FindTapPosition(talk.option2) is not null);
        // Waits, because players answer only after they have seen the question.
        Fly(0.5f);
        player.Game.Tap(Talk!.option2);
        player.Game.FrameUntil(static () => WindowHands.Find<ExploreEventUI>() is null);
        Assert.Equal(1, Data.GetChapterExploreTimes(Voyage));
        player.Game.TakeRewards();
        player.Game.Press<ExploreUI>("Btn_Back");
        player.Game.FrameUntil(static () => WindowHands.Find<ChallengeUI>() is { gameObject.ActiveInHierarchy: true } && WindowHands.Find<ExploreUI>() is null);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AFlightCostsFuelOnlyOnArrival()
    {
        var (map, fuel) = (Open<ExploreUI>(), Data.Fuel);
        player.Game.Press<ExploreUI>("Btn_explore");
        map.Get<Button>("Btn_explore").OnSubmit();
        Fly(2.2f);
        Assert.Equal((fuel, false, true), (Data.Fuel, map.Get("Options").ActiveSelf, map.Get<RawImage>("Img_cover").IsPointerTarget));
        Fly(0.3f);
        Assert.Equal((fuel - 1, true, false), (Data.Fuel, map.Get("Options").ActiveSelf, map.Get<RawImage>("Img_cover").IsPointerTarget));

        Windows.CloseAllNow();
        Open<ExploreUI>().Get<Button>("Btn_explore").OnSubmit();
        Fly(1);
        Windows.Close<ExploreUI>();
        Fly(3);
        Assert.Equal(fuel - 1, Data.Fuel);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void MoreFuelIsOfferedUntilTheDailyLimitIsReached()
    {
        Data.AddFule(-Data.Fuel);
        FuelVideos = 1;
        var map = Open<ExploreUI>();
        Assert.Equal((ButtonLook.Plain, true), (map.Get<KitButton>("Btn_explore").Look, map.Get<Button>("Btn_explore").IsInteractable));

        (player.Game.Platform.Answers["isShowVideoStatic"], player.Game.Platform.Answers["getRemoveAdsState"]) = (true, 0);
        Ticket.Hold(1);
        var fuel = Open<EnergyObtainUI>(1);
        fuel.OnBtnVideoClick(isWatched: false);
        fuel.OnBtnVideoClick(isWatched: true);
        fuel.OnBtnVideoClick(isWatched: true);
        TempDataManager.Instance.ObtainSaveData();
        var held = LangText.GetFormat("CurrentLeftFuel", Data.Fuel, UserIdentityManager.GetData(IdentityValueKind.FuelMax));
        Assert.Equal(($"{Data.Fuel}", held), (map.Get<Text>("Text_fuel").Content, fuel.Get<Text>("Txt_LastEnergy").Content));
        fuel.Get<BtnVideo>("Btn_Video").OnSubmit();
        Assert.Equal((ConfigMgr.Instance.constSettingConfig.ObtainFuel, 0, 1), (Data.Fuel, FuelVideos, UserItemControl.I.GetItemNum(Ticket)));

        Data.AddFule(-Data.Fuel);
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
        Open<ExploreUI>();
        Open<ExploreEventUI>(ExEventDictionary.GetParamList()[0]);
        Open<BetaModeUI>();
        Assert.NotNull(Windows.GetUI<ExploreUI>());
        Assert.NotNull(Windows.GetUI<ExploreEventUI>());
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, tab);
        player.Game.Frame(60);
        Assert.Null(Windows.GetUI<ExploreUI>());
        Assert.Null(Windows.GetUI<ExploreEventUI>());
    }

    [Fact]
    public void TheMapShowsTheNextThreeRewardsAndPaysEachOnce()
    {
        foreach (var seconds in (int[])[400, 300, 200, 100])
        {
            var slot = Waiting.SetOnGoingReward([new UserItemData(Gold, seconds)]);
            CountdownControl.I.RegisterCDData(ExploreOnGoingEventControl.GetCountdownKey(slot), CountdownManager.UnitTime + seconds, "", []);
            Waiting.AddOnGoingReward(Voyage, slot, OnGoingRewardType.CountDown);
        }

        var cells = Open<ExploreUI>().Cells<ExCountDownItem>("Content", "ExCountDownItem");
        Assert.Equal([3, 2, 1], cells.Select(static cell => cell.ItemIndex));
        cells[0].SetTimer(90_061);
        Assert.Equal("1 d 1 h", cells[0].Get<Text>("Txt_Timer").Content);

        CountdownControl.I.RemoveCDData(ExploreOnGoingEventControl.GetCountdownKey(3));
        player.Game.Frame(30);
        Assert.True(cells[0].Get("RedDot").ActiveSelf);
        cells[0].Get<Button>("Img_bg").OnSubmit();
        // The next box has moved up to this place, and a second tap must not take it.
        CountdownControl.I.RemoveCDData(ExploreOnGoingEventControl.GetCountdownKey(2));
        cells[0].Get<Button>("Img_bg").OnSubmit();
        Assert.Equal(100, Assert.Single(TempDataManager.Instance.GetMyTempPackages()).mItemNum);
        Assert.Equal([2, 1, 0], cells.Select(static cell => cell.ItemIndex));
    }

    [Fact]
    public void EachQuarterOfAVoyagePaysOnce()
    {
        var window = Open<ExploreCompletenessUI>(Voyage, 60);
        var steps = window.Cells<ExploreCompletenessItem>("Node_reward", "ExploreCompletenessItem");
        Assert.Equal([true, true, false, false], steps.Select(static step => step.Getreward() is not null));
        steps[0].Get<Button>("btn_obtain").OnSubmit();
        steps[0].Get<Button>("btn_obtain").OnSubmit();
        Assert.Equal([false, true, false, false], steps.Select(static step => step.Getreward() is not null));
        window.Get<Button>("btn_obtain").OnSubmit();
        Assert.False(window.Get<Button>("btn_obtain").IsInteractable);
        Assert.Equal([true, true, false], Enumerable.Range(1, 3).Select(static step => Data.GetProgressReward(Voyage, step)));
    }

    [Fact]
    public void ChangingTheVoyageNeedsARankAndUsesADailyChange()
    {
        TestRows.Put(ExChapterDictionary.Instance, """{"id":1}""", """{"id":2,"unLockMilitaryLv":21}""", """{"id":3}""");
        Choose(2);
        Assert.Equal((1, 1, 5), (Data.ExChapterID, Changes.Free, Changes.All));
        while (MilitaryControl.I.GetCurrentMilitaryId() < 21)
            MilitaryControl.I.RaiseLevel();
        Choose(2);
        Assert.Equal((2, 0, 4), (Data.ExChapterID, Changes.Free, Changes.All));
        Choose(2);
        Assert.Equal((2, 0, 4), (Data.ExChapterID, Changes.Free, Changes.All));
        Choose(3);
        Assert.Equal(2, Data.ExChapterID);
        Assert.NotNull(WindowHands.Find<UniversalTipUI>());
    }

    [Theory]
    [InlineData(90, "90°0′E")]
    [InlineData(-12.34f, "12°3′W")]
    public void CoordinatesAreDegreesAndTenths(float degrees, string words) => Assert.Equal(words, CoordinateReadout.Write(degrees, 'E', 'W'));

    [Theory]
    [InlineData(24, 0.144f)]
    [InlineData(25, 0.15f)]
    [InlineData(60, 0.542f)]
    [InlineData(100, 1)]
    public void TheBarOfAVoyageReachesEachRewardAtItsQuarter(int progress, float fill)
        => Assert.Equal(fill, ExploreCompletenessUI.GetBarFill(progress), 0.0001f);

    private static (int Free, int All) Changes
        => (PlayDataControl.I.GetData(StrConst.ExploreChapterChangeCount), PlayDataControl.I.GetData(StrConst.ExploreChapterADChangeCount));

    private void Choose(int voyage)
    {
        Windows.CloseAllNow();
        Open<ExploreMainUI>();
        MsgDispatcher.SendMessage(StrConst.ChangeChapter, voyage);
        player.Game.Frame(30);
    }

    private void Fly(float seconds) => player.Game.Frame((int)(seconds * 60));

    private T Open<T>(params object[] arguments) where T : BaseUI, new()
    {
        Windows.Show<T>(arguments);
        player.Game.FrameUntil(static () => WindowHands.Find<T>() is not null);
        return WindowHands.Find<T>()!;
    }
}
