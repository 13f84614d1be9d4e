/*
 * Plays exploration through the game's own windows: a test opens ExploreUI, taps to fly and to
 * answer the event, then restarts the game and compares its state with the values noted before.
 * Counters joins fuel, flights and renown in one tuple, so that a single assertion shows that
 * nothing else among them has changed. AllowOnlyEvent must run before the flights, since it
 * narrows the random events in memory to one. FlyAndAnswer ends with the tap on the answer, so
 * each test has to handle what follows, such as a fight or a reward window.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests flights of exploration by clicks, and whether their results survive the next start of the game.</summary>
public sealed class DayOfExploringTests : IDisposable
{
    private const int FirstVoyageId = 1, SecondVoyageId = 2;

    /// <summary>
    /// Starting at noon UTC keeps the short time that a test plays within one date, so only an
    /// explicit step of a day changes it.
    /// </summary>
    private readonly PlayerRun player = new(DateTime.UtcNow.Date.AddHours(12));

    /// <summary>
    /// The mission that unlocks exploration is looked up by its window, so the tests still work if
    /// the unlock table names another mission.
    /// </summary>
    public DayOfExploringTests() => PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.ExploreUI))!);

    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    /// <summary>
    /// The flights are those of the first voyage, even after the player has changed to another one.
    /// </summary>
    private static (int Fuel, int Flights, int Renown) Counters
        => (ExploreDataFacade.Fuel, ExploreDataFacade.GetChapterExploreTimes(FirstVoyageId), ExploreDataFacade.Honour);

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFightOnAVoyagePaysOnlyIfWonAndCountsOnce(bool isWon)
    {
        var fight = AllowOnlyEvent(51);
        var (fuel, flights, renown) = Counters;
        OpenWindow<ExploreUI>();
        FlyAndAnswer<BattleEventUI>(static panel => panel.confirmBtn);
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // The result is sent as a message instead of being fought out, so the outcome is certain.
        MsgDispatcher.SendMessage(isWon ? MyGlobalEventType.OnModel_Pass : MyGlobalEventType.OnModel_Fail);
        if (isWon)
            player.Game.Press<WinUI>("btnlingqu");
        else
            player.Game.Press<DefeatUI>("btnConfirm");
        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreUI>() is not null);

        // A victory pays more if the ship was not hit, as here.
        var won = isWon ? Utils_Mathf.StrToInt(fight.extrainfo[5]) + Utils_Mathf.StrToInt(fight.extrainfo[9]) : 0;
        // The flight costs one fuel and counts once whether the fight is won or lost; only the
        // renown depends on the result.
        var after = (fuel - 1, flights + 1, renown + won);
        Assert.Equal(after, Counters);
        // These frames give the game time to save before it is killed.
        player.Game.RunFrames(60);
        player.CloseAndRestart(isKilled: true);
        Assert.Equal(after, Counters);
        Assert.Equal(1, ExploreDataFacade.GetExEventUseTimes(fight.id));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void SpentFuelIsRefilledTheNextDay()
    {
        AllowOnlyEvent(12);
        var full = UserIdentityManager.GetData(IdentityValueKind.FuelMax);
        Assert.Equal(full, ExploreDataFacade.Fuel);
        OpenWindow<ExploreUI>();
        // Each flight spends one fuel, so this loop empties the tank exactly.
        for (var flights = 1; flights <= full; flights++)
        {
            FlyAndAnswer<ExEvent_text>(static panel => panel.btn_go);
            player.Game.TakeRewards();
        }

        var spent = Counters;
        Assert.Equal((0, full), (spent.Fuel, spent.Flights));
        // Without fuel, the same button must offer more fuel instead of starting a flight.
        player.Game.Press<ExploreUI>("Btn_explore");
        player.Game.RunUntil(static () => WindowActions.FindWindow<EnergyObtainUI>() is not null);
        player.CloseAndRestart();
        // A restart on the same day must not refill anything.
        Assert.Equal(spent, Counters);
        player.CloseAndRestart(TimeSpan.FromDays(1));
        Assert.Equal(spent with { Fuel = full }, Counters);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AQuarterRewardIsPaidOnceAlsoAfterChangingTheVoyage()
    {
        // Adds flights until a quarter is reached, so the test need not know how many flights the
        // voyage has.
        while (ExploreDataFacade.GetProgress(FirstVoyageId) < 25)
            ExploreDataFacade.AddChapterExploreTimes(FirstVoyageId);
        while (!ExploreChapterItem.IsVoyageUnlocked(ExChapterDictionary.GetParam(SecondVoyageId)))
            MilitaryControl.I.RaiseLevel();
        // The first number of the reward is the item, the second its count.
        var reward = ExChapterDictionary.GetParam(FirstVoyageId)!.progress25;
        var held = UserItemControl.I.GetItemNum(reward[0]);
        OpenWindow<ExploreUI>();
        player.Game.Press<ExploreUI>("ChapterProgress");
        player.Game.Press<ExploreCompletenessUI>("btn_obtain");
        player.Game.TakeRewards();
        player.Game.RunFrames(60);

        player.CloseAndRestart(isKilled: true);
        Assert.Equal(held + reward[1], UserItemControl.I.GetItemNum(reward[0]));
        OpenWindow<ChallengeUI>();
        player.Game.Press<ChallengeUI>("btn_explore");
        // The cell must be reachable by a tap and not just exist, because the list may still be
        // loading or covered.
        player.Game.RunUntil(static () => FindVoyageCell() is { } voyage && TapHitTest.FindTapPosition(voyage) is not null);
        player.Game.Tap(FindVoyageCell()!);
        player.Game.Press<ExploreUI>("ChapterProgress");
        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreCompletenessUI>() is not null);
        Assert.False(WindowActions.FindWindow<ExploreCompletenessUI>()!.Get<Button>("btn_obtain").IsInteractable);

        player.CloseAndRestart(isKilled: true);
        // The change of voyage is saved as well: the second voyage starts with the first event of
        // its story, while the first one still remembers that its quarter was paid.
        Assert.Equal(
            (SecondVoyageId, ExChapterDictionary.GetParam(SecondVoyageId)!.eventList[0], true),
            (ExploreDataFacade.ExChapterID, ExploreDataFacade.RandomExEvent()!.id, ExploreDataFacade.GetProgressReward(FirstVoyageId, 1)));
        Assert.Equal(held + reward[1], UserItemControl.I.GetItemNum(reward[0]));
        Assert.Empty(player.Game.Errors);

        static SceneObject? FindVoyageCell()
        {
            // Gives null until the window and its list exist, which keeps RunUntil waiting.
            var voyages = WindowActions.FindWindow<ExploreMainUI>()?.Cells<ExploreChapterItem>("Panel_chapter");
            return voyages?.First(static cell => cell.ChapterID == SecondVoyageId).gameObject;
        }
    }

    /// <summary>Makes each flight of the first voyage lead to the first event of that kind, until the next start of the game.</summary>
    private static ExEvent AllowOnlyEvent(int kind)
    {
        // An empty event list leaves no story that would come before the random events, and a
        // weight above zero lets the event be drawn even if its row has none.
        var met = ExEventDictionary.GetParamList().Find(row => row.uiType == kind && ExploreEventControl.CheckChapterLimit(row, FirstVoyageId))!;
        (ExChapterDictionary.GetParam(FirstVoyageId)!.eventList, met.Weight) = ([], 1);
        ExploreDataManager.Instance.InitExEventPools();
        // This must follow the rebuilding of the pools, which would bring the other events back.
        ExploreDataManager.Instance.ExEventPools.RemoveAll(row => row != met);
        return met;
    }

    private void FlyAndAnswer<TPanel>(Func<TPanel, Button> answer) where TPanel : IEventBase_New
    {
        player.Game.Press<ExploreUI>("Btn_explore");
        player.Game.RunUntil(() => FindPanel() is { } panel && TapHitTest.FindTapPosition(answer(panel).SceneObject) is not null);
        // Waits, because players answer only after they have seen the question.
        player.Game.RunFrames(30);
        // The panel is looked up again, so the tap goes to the one that is shown after the wait.
        player.Game.Tap(answer(FindPanel()!).SceneObject);

        static TPanel? FindPanel() => WindowActions.FindWindow<ExploreEventUI>()?.gameObject.GetComponentInChildren<TPanel>();
    }

    private void OpenWindow<T>() where T : BaseUI, new()
    {
        FerroxEntry.GetModule<UIModule>().Show<T>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<T>() is not null);
    }
}
