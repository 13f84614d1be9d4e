using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests flights of exploration by clicks, and whether their results survive the next start of the game.</summary>
public sealed class DayOfExploringTests : IDisposable
{
    private const int First = 1, Second = 2;

    private readonly PlayerRun player = new(DateTime.UtcNow.Date.AddHours(12));

    public DayOfExploringTests() => PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.ExploreUI))!);

    private static ExploreDataFacade Data => ExploreSystemControl.DataFacade;

    private static (int Fuel, int Flights, int Renown) State => (Data.Fuel, Data.GetChapterExploreTimes(First), Data.Honour);

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFightOnAVoyagePaysOnlyIfWonAndCountsOnce(bool isWon)
    {
        var fight = MeetOnly(51);
        var (fuel, flights, renown) = State;
        Open<ExploreUI>();
        Fly<BattleEventUI>(static panel => panel.confirmBtn);
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        MsgDispatcher.SendMessage(isWon ? MyGlobalEventType.OnModel_Pass : MyGlobalEventType.OnModel_Fail);
        if (isWon)
            player.Game.Press<WinUI>("btnlingqu");
        else
            player.Game.Press<DefeatUI>("btnConfirm");
        player.Game.FrameUntil(static () => WindowHands.Find<ExploreUI>() is not null);

        // A victory pays more if the ship was not hit, as here.
        var won = isWon ? Utils_Mathf.StrToInt(fight.extrainfo[5]) + Utils_Mathf.StrToInt(fight.extrainfo[9]) : 0;
        var after = (fuel - 1, flights + 1, renown + won);
        Assert.Equal(after, State);
        player.Game.Frame(60);
        player.Return(isKilled: true);
        Assert.Equal(after, State);
        Assert.Equal(1, Data.GetExEventUseTimes(fight.id));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void SpentFuelIsRefilledTheNextDay()
    {
        MeetOnly(12);
        var full = UserIdentityManager.GetData(IdentityValueKind.FuelMax);
        Assert.Equal(full, Data.Fuel);
        Open<ExploreUI>();
        for (var flights = 1; flights <= full; flights++)
        {
            Fly<ExEvent_text>(static panel => panel.btn_go);
            player.Game.TakeRewards();
        }

        var spent = State;
        Assert.Equal((0, full), (spent.Fuel, spent.Flights));
        player.Game.Press<ExploreUI>("Btn_explore");
        player.Game.FrameUntil(static () => WindowHands.Find<EnergyObtainUI>() is not null);
        player.Return();
        Assert.Equal(spent, State);
        player.Return(TimeSpan.FromDays(1));
        Assert.Equal(spent with { Fuel = full }, State);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AQuarterRewardIsPaidOnceAlsoAfterChangingTheVoyage()
    {
        while (Data.GetProgress(First) < 25)
            Data.AddChapterExploreTimes(First);
        while (!ExploreChapterItem.IsOpen(ExChapterDictionary.GetParam(Second)))
            MilitaryControl.I.RaiseLevel();
        var reward = ExChapterDictionary.GetParam(First)!.progress25;
        var held = UserItemControl.I.GetItemNum(reward[0]);
        Open<ExploreUI>();
        player.Game.Press<ExploreUI>("ChapterProgress");
        player.Game.Press<ExploreCompletenessUI>("btn_obtain");
        player.Game.TakeRewards();
        player.Game.Frame(60);

        player.Return(isKilled: true);
        Assert.Equal(held + reward[1], UserItemControl.I.GetItemNum(reward[0]));
        Open<ChallengeUI>();
        player.Game.Press<ChallengeUI>("btn_explore");
        player.Game.FrameUntil(static () => FindVoyage() is { } voyage && Finger.FindTapPosition(voyage) is not null);
        player.Game.Tap(FindVoyage()!);
        player.Game.Press<ExploreUI>("ChapterProgress");
        player.Game.FrameUntil(static () => WindowHands.Find<ExploreCompletenessUI>() is not null);
        Assert.False(WindowHands.Find<ExploreCompletenessUI>()!.Get<Button>("btn_obtain").IsInteractable);

        player.Return(isKilled: true);
        Assert.Equal(
            (Second, ExChapterDictionary.GetParam(Second)!.eventList[0], true),
            (Data.ExChapterID, Data.RandomExEvent()!.id, Data.GetProgressReward(First, 1)));
        Assert.Equal(held + reward[1], UserItemControl.I.GetItemNum(reward[0]));
        Assert.Empty(player.Game.Errors);

        static SceneObject? FindVoyage()
            => WindowHands.Find<ExploreMainUI>()?.Cells<ExploreChapterItem>("Panel_chapter").First(static cell => cell.ChapterID == Second).gameObject;
    }

    /// <summary>Makes each flight of the first voyage lead to the first event of that kind, until the next start of the game.</summary>
    private static ExEvent MeetOnly(int kind)
    {
        var met = ExEventDictionary.GetParamList().Find(row => row.uiType == kind && ExploreEventControl.CheckChapterLimit(row, First))!;
        (ExChapterDictionary.GetParam(First)!.eventList, met.Weight) = ([], 1);
        ExploreDataManager.Instance.InitExEventPools();
        ExploreDataManager.Instance.ExEventPools.RemoveAll(row => row != met);
        return met;
    }

    private void Fly<TPanel>(Func<TPanel, Button> answer) where TPanel : IEventBase_New
    {
        player.Game.Press<ExploreUI>("Btn_explore");
        player.Game.FrameUntil(() => Find() is { } panel && Finger.FindTapPosition(answer(panel).SceneObject) is not null);
        // Waits, because players answer only after they have seen the question.
        player.Game.Frame(30);
        player.Game.Tap(answer(Find()!).SceneObject);

        static TPanel? Find() => WindowHands.Find<ExploreEventUI>()?.gameObject.GetComponentInChildren<TPanel>();
    }

    private void Open<T>() where T : BaseUI, new()
    {
        FerroxEntry.GetModule<UIModule>().Show<T>();
        player.Game.FrameUntil(static () => WindowHands.Find<T>() is not null);
    }
}
