/*
 * Checks how home chooses, shows and starts missions: the cards, the planets, the normal and hard
 * tracks, the move to the next mission after a win or two defeats, and sweeps. Progress is written
 * straight into the saved data, then home is reloaded or told to change the mission, and frames
 * are run until the views catch up. Two records matter throughout: the mission in HomeDataCenter
 * and the one shown by the mission view. They differ for a while when home moves on, and several
 * tests tap in just that gap. A freshly loaded home first shows the last mission and moves on only
 * some frames later.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class MissionSelectionTests : IDisposable
{
    /// <summary>
    /// Enough frames for a move between missions or planets to end. Tests that need a moment before
    /// the move run only a half or a quarter of it.
    /// </summary>
    private const int SettleFrameCount = 120;

    private readonly GameRun game = GameRun.CreateWithContent();

    /// <summary>
    /// The test framework creates a new instance for each test case, so every case starts from a
    /// home that has just loaded and settled.
    /// </summary>
    public MissionSelectionTests()
    {
        GameStart.Begin();
        game.RunUntilHome();
        game.RunFrames(SettleFrameCount);
    }

    private static SelectMissionView MissionView => Runtime.Current.Scenes.FindComponent<SelectMissionView>()!;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    /// <summary>
    /// Takes the first line of each text in the message window and keeps those about a planet that
    /// is lit again. The result is empty if there is none. The message window must be open, or the
    /// lookup fails.
    /// </summary>
    private static string RelitPlanetMessages
        => string.Concat(WindowActions.FindWindow<MessageUI>()!.gameObject.GetComponentsInChildren<Text>()
            .Select(static text => text.Content.Split('\n')[0])
            .Where(static line => line.Contains("lit again")));

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANewPlayerFindsTheFirstMissionAndFliesIt()
    {
        Assert.Equal(1001, HomeDataCenter.CurMission?.id);
        // Exactly one renderer may have this name, or Single throws. Its forward axis must point
        // along positive Z.
        var land = Runtime.Current.Scenes.FindComponents<MeshRenderer>().Single(static area => area.Name == "Area_01");
        Assert.True(land.Enabled);
        Assert.Equal(1, land.Transform.Forward.Z, 0.001);
        game.Tap(MissionView.SelectMissionUI.ConfirmButton.SceneObject);
        game.Press<FightPrepareUI>("fightBtn");
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal(1001, StageConstData.C_Stage?.id);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ReturningHomeUpdatesThePowerAfterAWin()
    {
        var before = PlayerPropertiesManager.Instance.TotalPower;
        PlayDataManager.SetMissionPass(MissionDictionary.GetParam(1001)!);
        // Activating the view stands for the return home. The power is compared only after it.
        MissionView.SetViewActive(active: true);
        Assert.True(PlayerPropertiesManager.Instance.TotalPower > before);
    }

    [Fact]
    public void AllVisibleMissionCardsShowTheCurrentPower()
    {
        var before = PlayerPropertiesManager.Instance.GetTotalRank();
        PlayDataManager.SetMissionPass(MissionDictionary.GetParam(1001)!);
        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        Assert.NotEqual(before, power);
        // Hidden cards are left out because only visible ones have to be current. The check for
        // more than one card keeps the following assertion from passing on an empty or single-card
        // list.
        var shown = MissionView.SelectMissionUI.SceneObject.GetComponentsInChildren<MissionItem>().FindAll(static card => card.PowerPanel.ActiveInHierarchy);
        Assert.True(shown.Count > 1);
        Assert.All(shown, card => Assert.Equal(PowerFormatter.Format(power), card.zhanli1.Content));
    }

    [Fact]
    public void MissionCardsLoseTheirBadgeOnceTheStarsAreTaken()
    {
        CareerSimulator.WinMission(MissionDictionary.GetParam(1001)!, stars: 3);
        MissionView.SetViewActive(active: true);
        game.Tap(MissionView.SelectMissionUI.RightButton.SceneObject);
        game.RunFrames(SettleFrameCount);
        var cards = MissionView.SelectMissionUI.SceneObject.GetComponentsInChildren<MissionItem>();
        // Only the card of the mission just won has a badge. The same card objects are read again
        // after the reward is taken, so the badge must vanish without a reload of the view.
        Assert.Equal([1001], from card in cards where card.RewardHongdian.ActiveInHierarchy select card.MissionID);
        PlayDataManager.GetMissionFinishReward(1001);
        Assert.DoesNotContain(cards, static card => card.RewardHongdian.ActiveInHierarchy);
        // Mission 1-3 opens something, but its card says so only while it is the chosen one.
        Assert.DoesNotContain(cards, static card => card.sweepTipGo.Content.Length > 0);
    }

    [Fact]
    public void ALockedMissionCannotBeFlown()
    {
        // The right button goes from mission 1001 to 1002, which is locked as long as 1001 has not
        // been won.
        game.Tap(MissionView.SelectMissionUI.RightButton.SceneObject);
        game.RunFrames(SettleFrameCount);
        Assert.Equal(1002, HomeDataCenter.CurMission?.id);
        Assert.Equal(ButtonLook.Locked, MissionView.SelectMissionUI.ConfirmButton.GetComponent<KitButton>()!.Look);
        game.Tap(MissionView.SelectMissionUI.ConfirmButton.SceneObject);
        game.RunFrames(SettleFrameCount);
        // The tap on the locked button must leave the game at home instead of starting a battle.
        Assert.Equal(BattleEnum.Home, GlobalConstData.BattleStatus);
    }

    [Fact]
    public void ALockedPlanetNamesTheMissionToWinFirst()
    {
        // The second planet opens with mission 1010, which the button calls 1-10. Its first
        // mission, 2001, is still selected so that the player can see what is missing.
        game.Tap(MissionView.SelectPlanetUI.NextButton.SceneObject);
        game.RunFrames(SettleFrameCount);
        Assert.Equal(
            (2001, "Win mission 1-10 first"),
            (HomeDataCenter.CurMission!.id, MissionView.SelectMissionUI.ConfirmButton.GetComponent<KitButton>()!.Label!.Content));
    }

    [Fact]
    public void MissionCardTextsFitInEveryLanguage()
    {
        // One card is filled with each mission in turn, which covers all prompts without moving
        // through the planets.
        var card = Runtime.Current.Scenes.FindComponents<MissionItem>().First(static shown => shown.MissionID == 1001);
        foreach (var language in Languages.Shipped)
        {
            Languages.Choose(language);
            foreach (var mission in MissionDictionary.GetParamList().Where(static row => row.FunctionPrompt.Length > 0))
            {
                card.InitItem(mission, 1, PlayDataManager.GetMissionMode(mission.id));
                // A card shows its prompt only while it is selected, so without this call there
                // would be no text to measure.
                card.Select(true);
                game.RunFrames();
                // Proves first that the prompt is really on the card. The overflow and overlap
                // checks below would also pass on an empty text.
                Assert.Equal(LangText.GetText(mission.FunctionPrompt), card.sweepTipGo.Content);
                Assert.Empty(WindowValidator.FindOverflowingTexts(card.SceneObject)
                    .Concat(TextOverlaps.Find(card.SceneObject).Select(static pair => $"{pair.Upper.Content} over {pair.Lower.Content}")));
            }
        }
    }

    [Fact]
    public void TheStarsOfAHardMissionLeadToTheirRewards()
    {
        // Both the normal mission and its hard counterpart are won with one star, the first of
        // their conditions.
        foreach (var mission in (Mission[])[MissionDictionary.GetParam(1001)!, MissionDictionary.GetParam(1101)!])
        {
            PlayDataManager.SetMissionPass(mission);
            PlayDataManager.SetMissionStarInfo(mission, [(EvaluateInfo.BuildMissionEva(mission.id).First().type, 1)]);
        }

        var card = Runtime.Current.Scenes.FindComponents<MissionItem>().First(static shown => shown.MissionID == 1001);
        // The card of mission 1001 is reused for the hard mission 1101, so the reward window must
        // take the track from the card's present content and open with the hard tab on.
        card.InitItem(MissionDictionary.GetParam(1101)!, 1, MissionMode.Hard);
        card.Starbutton.OnSubmit();
        game.RunUntil(static () => WindowActions.FindWindow<PassRewardUI>() is not null);
        Assert.True(WindowActions.FindWindow<PassRewardUI>()!.Get<Toggle>("Tog_hard").IsOn);
    }

    [Fact]
    public void ATrackOpensAtItsFurthestMissionAndStaysOnOtherPlanets()
    {
        // Wins all ten normal missions of the first planet, plus the first normal mission of the
        // second planet and the first hard one of the first. The furthest open missions are then
        // 1102 on the hard track and 2002 on the normal track.
        foreach (var id in Enumerable.Range(1001, 10).Append(2001).Append(1101))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        MissionView.SwitchToNew();
        game.RunFrames(SettleFrameCount);

        game.Tap(MissionView.SelectMissionUI.tog_hard.SceneObject);
        game.RunFrames(SettleFrameCount);
        Assert.Equal((1, 1102), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id));
        game.Tap(MissionView.SelectPlanetUI.NextButton.SceneObject);
        game.RunFrames(SettleFrameCount);
        // The second planet has no open mission on this track yet, so its first mission is shown.
        Assert.Equal((2, 2101), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id));
        game.Tap(MissionView.SelectMissionUI.tog_simple.SceneObject);
        game.RunFrames(SettleFrameCount);
        // Changing the track keeps the second planet. Since 2001 has been won, its normal track
        // opens at 2002.
        Assert.Equal((2, 2002), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id));
        Assert.Empty(game.Errors);
    }

    // If two missions can open the same feature, both announce it until the player has won one of them.
    [Theory]
    [InlineData(1003, 1004, "Opens ship stars and ranks")]
    [InlineData(1005, 1006, "Opens wingmen")]
    [InlineData(1010, 2001, "Opens the Far Waters")]
    [InlineData(2002, 2003, "Opens the Lamp Wheel")]
    [InlineData(2002, 1104, "Opens the Lamp Wheel")]
    [InlineData(2003, 1104, "")]
    [InlineData(2009, 1109, "Opens the autopilot")]
    [InlineData(2010, 1109, "")]
    public void AMissionCardAnnouncesOnlyNewUnlocks(int lastWon, int shown, string promise)
    {
        // The track must be checked as well as the id, because hard ids lie between the normal
        // ones. With 2003 as the last win, a plain comparison would also win 1101 to 1110.
        var normal = MissionDictionary.GetParamList().Where(static row => row.M == 1 && PlayDataManager.GetMissionMode(row.id) == MissionMode.Normal);
        foreach (var mission in normal.Where(row => row.id <= lastWon))
            PlayDataManager.SetMissionPass(mission);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, shown);
        game.RunFrames(SettleFrameCount);
        var card = Runtime.Current.Scenes.FindComponents<MissionItem>().Single(card => card.MissionID == shown);
        // The text is empty when an earlier win already opened the feature. For example, 1104
        // promises the Lamp Wheel after 2002, but no longer after 2003.
        Assert.Equal(promise, card.sweepTipGo.Content);
    }

    [Theory]
    [InlineData(new[] { 1001 }, 1010, 1101, "")]
    [InlineData(new[] { 1001, 1101 }, 1110, 2001, "Ember Harbour is lit again.")]
    [InlineData(new[] { 1001, 1101, 2001 }, 2010, 1201, "")]
    // Mission 1010 was won before, and is won once more.
    [InlineData(new[] { 1001, 1101 }, 1010, 2001, "")]
    public void AfterAWinHomeMovesOnToTheNextMission(int[] wonFrom, int last, int next, string news)
    {
        // Each number stands for a run of ten missions, so 1101 wins 1101 to 1110.
        foreach (var id in wonFrom.SelectMany(static first => Enumerable.Range(first, 10)))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        // In the last case, 1110 ends the list but 1010 is the mission just flown (1101 + 9 is not
        // 1010), so it is won again to become the latest win. In the other cases the loop already
        // ended on the right mission.
        if (last != wonFrom[^1] + 9)
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(last)!);
        var planet = PlayDataManager.GetPlanetChapter(next);
        ReloadHome();
        // Home first arrives at the mission that was just won. The move to the next one follows
        // while frames run.
        Assert.Equal((PlayDataManager.GetPlanetChapter(last), last), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id));
        game.RunUntil(() => MissionView.SelectMissionUI.CurrentMission!.id == next);
        // The move must also be saved as the last planet, not only shown.
        Assert.Equal((planet, next, planet), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id, PlayDataManager.GetLastPlanetID()));
        Assert.Equal(PlayDataManager.GetMissionMode(next) == MissionMode.Hard, MissionView.SelectMissionUI.tog_hard.IsOn);
        // The news comes only with the win that completes both tracks of a planet: 1110 after 1010
        // gives it, while 2010 does not, because the hard track from 2101 is still open.
        Assert.Equal(news, RelitPlanetMessages);
        Assert.Empty(game.Errors);
    }

    // The first missions of the tracks that the player wins, one track after the other. After each of them, the player comes home.
    [Theory]
    [InlineData(new[] { 1001, 1101, 1201 }, "Ember Harbour is lit again.")]
    [InlineData(new[] { 1001, 1101, 2001, 2101, 1201 }, "Ember Harbour is lit again. The Drowned Orchard is lit again.")]
    public void EachPlanetIsAnnouncedAsLitAgainOnlyOnce(int[] tracks, string news)
    {
        // Collects the messages of each homecoming separately, so an announcement that is repeated
        // after a later track would show up twice in the joined text.
        var heard = new List<string>();
        foreach (var first in tracks)
        {
            foreach (var id in Enumerable.Range(first, 10))
                PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
            ReloadHome();
            // The news belongs to the move to the next mission, so the messages are read only when
            // no move is pending, plus one frame.
            game.RunUntil(static () => !PlayDataManager.HasPendingNextMission);
            game.RunFrames();
            heard.Add(RelitPlanetMessages);
        }

        // Homecomings without news are dropped before joining. In the second case only the wins up
        // to 1110 and up to 2110 leave a text.
        Assert.Equal(news, string.Join(' ', heard.Where(static line => line.Length > 0)));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(new[] { 2001 }, 2002, 1101)]
    // Here, home moves on to a planet that is new to the player. It must not say that the old planet is lit again, because the player has lost and not won.
    [InlineData(new[] { 1101, 1102, 1103 }, 1104, 2001)]
    public void AfterTwoDefeatsHomeMovesOnToAnEasierMission(int[] won, int lost, int easier)
    {
        // The first planet's normal track is won in both cases. The extra wins then decide which
        // mission is next and gets lost.
        foreach (var id in Enumerable.Range(1001, 10).Concat(won))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        for (var defeats = 1; defeats <= 2; defeats++)
        {
            // In the second round this also proves that a single defeat does not yet change the
            // next mission.
            Assert.Equal(lost, PlayDataManager.GetNextMissionID());
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, MissionDictionary.GetParam(lost));
            game.Press<FightPrepareUI>("fightBtn");
            game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
            // Ends the battle as lost without playing it out.
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail);
            game.Press<DefeatUI>("btnConfirm");
            game.RunUntilHome();
            // After each defeat, home comes back to the lost mission first. Only after the second
            // one does it move on, as the wait below the loop shows.
            Assert.Equal(lost, MissionView.SelectMissionUI.CurrentMission!.id);
        }

        game.RunUntil(() => MissionView.SelectMissionUI.CurrentMission!.id == easier);
        Assert.Equal("", RelitPlanetMessages);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AnEarlyPressMovesToTheNextMissionAtOnce()
    {
        foreach (var id in Enumerable.Range(1001, 10))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        ReloadHome();
        // After 60 frames the move to the next mission has not begun, so the view still shows
        // 1010.
        game.RunFrames(SettleFrameCount / 2);
        Assert.Equal(1010, MissionView.SelectMissionUI.CurrentMission!.id);
        game.Tap(MissionView.SelectMissionUI.ConfirmButton.SceneObject);
        // No frame runs between the tap and this check: the press itself completes the move.
        Assert.Equal(1101, MissionView.SelectMissionUI.CurrentMission!.id);
        game.RunFrames(SettleFrameCount);
        // The first press is used up by the move and must not also open the preparation. It takes
        // a second press to do that, and then for the new mission.
        Assert.Null(WindowActions.FindWindow<FightPrepareUI>());
        game.Tap(MissionView.SelectMissionUI.ConfirmButton.SceneObject);
        game.RunUntil(static () => WindowActions.FindWindow<FightPrepareUI>() is not null);
        Assert.Equal(1101, HomeDataCenter.CurMission!.id);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void APressWhileThePlanetsMoveDoesNotStartTheLastMission()
    {
        foreach (var id in new[] { 1001, 1101 }.SelectMany(static first => Enumerable.Range(first, 10)))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        ReloadHome();
        // Stops in the gap where HomeDataCenter already holds the next mission while the view
        // still shows 1110.
        game.RunUntil(static () => HomeDataCenter.CurMission!.id == 2001);
        Assert.Equal(1110, MissionView.SelectMissionUI.CurrentMission!.id);
        game.Tap(MissionView.SelectMissionUI.ConfirmButton.SceneObject);
        game.RunFrames(SettleFrameCount);
        // The press must neither open the preparation for the old mission nor stop the move to
        // 2001.
        Assert.Equal((null, 2001), (WindowActions.FindWindow<FightPrepareUI>(), MissionView.SelectMissionUI.CurrentMission!.id));
    }

    [Fact]
    public void AReplayedMissionCanBeFlownAgainBeforeHomeMovesOn()
    {
        foreach (var id in Enumerable.Range(1001, 5))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        var old = MissionDictionary.GetParam(1001)!;
        // Makes the old mission both the remembered one and the latest win, as after a replay,
        // although missions up to 1005 have been won.
        PlayDataManager.SetPlanetMissionID(1, old.id);
        PlayDataManager.SetMissionPass(old);
        ReloadHome();
        // 30 frames are still before the move, so the press counts for the mission on screen.
        game.RunFrames(SettleFrameCount / 4);
        game.Tap(MissionView.SelectMissionUI.ConfirmButton.SceneObject);
        game.RunUntil(static () => WindowActions.FindWindow<FightPrepareUI>() is not null);
        game.RunFrames(SettleFrameCount);
        // The open preparation holds the move back: even after 120 more frames both records stay
        // at the replayed mission.
        Assert.Equal((old, old), (HomeDataCenter.CurMission, MissionView.SelectMissionUI.CurrentMission));
        PlayDataManager.SetMissionPass(old);
        // After another win of 1001, the next mission follows from the overall progress, 1001 to
        // 1005, and not from the replayed mission.
        Assert.Equal(1006, PlayDataManager.MoveToNextMission()?.id);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ASweepWhileHomeMovesOnCostsTheShownEnergy()
    {
        const int Ticket = 1005, Shown = 5;
        foreach (var id in new[] { 1001, 1101, 2001 }.SelectMany(static first => Enumerable.Range(first, 10)))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        var last = MissionDictionary.GetParam(2010)!;
        // Fulfils all star conditions of the mission before it is swept.
        PlayDataManager.SetMissionStarInfo(last, EvaluateInfo.BuildMissionEva(last.id).Select(static star => (star.type, 1)));
        ReloadHome();
        // The current mission has changed, but the view still shows 2010 with its price. The sweep
        // must charge what the player sees and not the price of the next mission.
        game.RunUntil(() => HomeDataCenter.CurMission != last);
        // Hands out plenty of tickets and energy, so the sweep cannot be refused for lack of
        // either.
        Array.ForEach([Ticket, Energy], static item => UserItemControl.I.AddItem(new UserItemData(item, 20), ItemWayInfo.Default));
        var energy = EnergyControl.GetEnergy();
        Assert.Equal(last, MissionView.SelectMissionUI.CurrentMission);
        Assert.True(MissionView.SelectMissionUI.PlayButton.GetComponent<KitButton>()!.ShowsPrice(new UserItemData(Energy, Shown)));
        game.Tap(MissionView.SelectMissionUI.SweepButton.SceneObject);
        game.RunUntil(static () => WindowActions.FindWindow<WinUI>() is not null);
        Assert.Equal(energy - Shown, EnergyControl.GetEnergy());
        // After the sweep, home still moves on to the next mission.
        game.Press<WinUI>("btnlingqu");
        game.RunUntil(static () => MissionView.SelectMissionUI.CurrentMission!.id == 1201);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ClosingThePreparationLeavesItsMissionSelected()
    {
        foreach (var id in Enumerable.Range(1001, 10))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        // Opens the preparation for a mission on another planet than the one shown. Home must
        // follow to planet 2 and stay there after the window is closed.
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, MissionDictionary.GetParam(2001));
        game.RunFrames(SettleFrameCount);
        WindowActions.FindWindow<FightPrepareUI>()!.CloseSelf();
        game.RunFrames(SettleFrameCount);
        Assert.Equal((2, 2001), (HomeDataCenter.CurChapter!.id, MissionView.SelectMissionUI.CurrentMission!.id));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ASweepCostsATicketAndEnergyAndHasADailyLimit()
    {
        const int Ticket = 1005;
        foreach (var id in Enumerable.Range(1001, 5))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        var mission = MissionDictionary.GetParam(1001)!;
        PlayDataManager.SetMissionStarInfo(mission, EvaluateInfo.BuildMissionEva(mission.id).Select(static star => (star.type, 1)));
        // The wins go up to 1005, so mission 1001 has to be selected before its sweep button can
        // be tapped.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, mission.id);
        game.RunFrames(SettleFrameCount);

        var gold = UserItemControl.I.GetItemNum(Gold);
        // Leaves the kills and the loot of an earlier battle behind. They must not count for the sweep.
        StageConstData.KillEnemyCount = 5000;
        BattleDropControl.I.GetLevelDrops().Add(new UserItemData(Renown, 3));
        StageDataManager.Instance.ClearBattleData();
        // The player has no ticket yet. The tap must open the window for lacking items instead of
        // a sweep result.
        game.Tap(MissionView.SelectMissionUI.SweepButton.SceneObject);
        game.RunFrames(SettleFrameCount);
        Assert.Null(WindowActions.FindWindow<WinUI>());
        WindowActions.FindWindow<LackingItemUI>()!.CloseSelf();
        game.RunFrames(SettleFrameCount);

        var button = MissionView.SelectMissionUI.SweepButton.GetComponent<KitButton>()!;
        // The price has two parts, a ticket and energy.
        Assert.Equal((2, ButtonLook.Unaffordable), (button.PriceView!.ItemCount, button.Look));
        UserItemControl.I.AddItem(new UserItemData(Ticket, 2), ItemWayInfo.Default);
        UserItemControl.I.AddItem(new UserItemData(Energy, 2), ItemWayInfo.Default);
        // The button must react to the added items by itself, since no frame runs and the mission
        // is not selected again.
        Assert.Equal(ButtonLook.Plain, button.Look);
        // Records all but one of today's sweeps as used. With a limit of N and none used yet, N -
        // 1 are stored and one is left for the next tap.
        DailyDataControl.I.SetData(StrConst.DailySweepCount + mission.id, MissionSweep.CountSweepsLeft(mission.id) - 1);
        game.Tap(MissionView.SelectMissionUI.SweepButton.SceneObject);
        game.RunUntil(static () => WindowActions.FindWindow<WinUI>() is not null);
        // When the player has looked at one of the rewards and comes back, the window must look as before.
        UserItemControl.I.ShowLackingItem(Gold);
        game.Press<LackingItemUI>("Btn_Close");
        game.RunFrames(SettleFrameCount);
        // The bottom panel stays hidden while the result window is open, even after another window
        // was closed above it. It returns once the result is confirmed.
        Assert.False(WindowActions.FindWindow<UserStateUI>()!.Get("BottomPanel").ActiveSelf);
        game.Press<WinUI>("btnlingqu");
        game.RunFrames(SettleFrameCount);
        Assert.True(WindowActions.FindWindow<UserStateUI>()!.Get("BottomPanel").ActiveSelf);
        Assert.InRange(UserItemControl.I.GetItemNum(Gold), gold + 1, int.MaxValue);
        Assert.Equal(0, UserItemControl.I.GetItemNum(Renown));
        // The recorded kills must equal the number of enemies in the stage, without the 5000 set
        // above.
        Assert.Equal(
            Stage_EnemyControl.GetStageEnemyCount(StageDictionary.GetParam(mission.id)),
            PlayDataControl.I.GetData(nameof(PlayEvent.B_KillEnemyCount)));

        // The last sweep of the day is used up, so this attempt opens no result and the count
        // stays at 0 instead of going below it.
        MissionSweep.TrySweep(mission);
        game.RunFrames(SettleFrameCount);
        Assert.Null(WindowActions.FindWindow<WinUI>());
        Assert.Equal(0, MissionSweep.CountSweepsLeft(mission.id));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ASweepPaysTheSameGoldAsABattle()
    {
        const int Sprat = 3, BestStar = 10, Ticket = 1005, Pilot = 1;
        var mission = MissionDictionary.GetParam(1001)!;
        // A wingman with many stars and a pilot are put to use before the battle, so that what
        // they contribute to the gold has to be the same in both ways of playing.
        WingmanControl.I.AddWingman(Sprat, ItemWayInfo.Default);
        WingmanControl.I.SetWingmanStar(Sprat, BestStar);
        WingmanControl.I.SetCurrentUseWingman(0, Sprat);
        PilotControl.I.UnlockPilot(Pilot, 1, 1);
        PilotControl.I.SetBattlePilot(Pilot);
        // Follows the pilot's first buff to its first action and rewrites that row in memory, so
        // that it adds coins instead of acting as a buff. This must happen before the battle
        // starts.
        var skill = HighActionDictionary.GetParam(EquipmentBuffDictionary.GetParam(PilotControl.I.GetBattlePilotBuffList(Pilot)[0])!.buffEffects[0])!;
        (skill.buffDurationType, skill.BaseActions) = (BuffDurationType.NotBuff, [new BaseAction(ActionKey.PA_AddCoin, "1200")]);
        BattleStarter.Enter(mission);
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // The gold is read as soon as the battle has started, before quitting leaves it.
        var won = GetSettlementGold();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit);
        game.RunUntilHome();

        UserItemControl.I.OnlyAddItem(Ticket, 1);
        MissionSweep.TrySweep(mission);
        Assert.Equal(won, GetSettlementGold());

        // Reads the gold from the settlement calculation, which serves the battle and the sweep
        // alike, so both numbers come from the same source.
        static int GetSettlementGold() => ItemDropManager.Instance.CalSettlementItem(1).Find(static item => item.ID == Gold).Num;
    }

    // After a press on "Fly", the ship flies for 21 frames before the window for the preparation opens. The question about the autopilot opens at once.
    [Theory]
    [InlineData(true, false, 0)]
    [InlineData(true, false, 10)]
    [InlineData(true, false, 19)]
    [InlineData(true, false, 21)]
    [InlineData(false, false, 0)]
    [InlineData(true, true, 0)]
    [InlineData(false, true, 0)]
    public void FlyAndSweepPressedTogetherOpenOnlyOneWindow(bool isFlyFirst, bool hasAutopilot, int framesBetween)
    {
        // The mission that unlocks the autopilot is won too, so only the online setting below
        // decides whether it is offered.
        foreach (var id in Enumerable.Range(1001, 5).Append(ConfigMgr.Instance.constSettingConfig.AutoBattleUnlock))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        // The answer has to be in place before the call below, which comes after it so that the
        // new setting takes effect.
        game.Platform.Answers["getOnlineConfigParams"] = hasAutopilot ? "1" : "0";
        NewInfinityControl.I.InitAfterLogin();
        var mission = MissionDictionary.GetParam(1001)!;
        PlayDataManager.SetMissionStarInfo(mission, EvaluateInfo.BuildMissionEva(mission.id).Select(static star => (star.type, 1)));
        // Gives exactly the price of one sweep, so a missing item cannot be the reason why no
        // sweep window opens.
        Array.ForEach(MissionSweep.GetPrice(mission.id), static price => UserItemControl.I.AddItem(price, ItemWayInfo.Default));
        MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, mission.id);
        game.RunFrames(SettleFrameCount);

        SceneObject[] buttons = [MissionView.SelectMissionUI.PlayButton.SceneObject, MissionView.SelectMissionUI.SweepButton.SceneObject];
        game.Tap(buttons[isFlyFirst ? 0 : 1]);
        // With 0 frames both taps fall into the same moment. The values 19 and 21 lie just before
        // and at the opening of the preparation window.
        game.RunFrames(framesBetween);
        game.Tap(buttons[isFlyFirst ? 1 : 0]);
        game.RunFrames(SettleFrameCount);
        // Exactly one of the three windows may be open. None at all would fail as well, so the two
        // presses must not cancel each other out.
        Assert.Single(
            (BaseUI?[])[WindowActions.FindWindow<FightPrepareUI>(), WindowActions.FindWindow<AutoBattleTipUI>(), WindowActions.FindWindow<WinUI>()],
            static window => window is not null);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(50, false)]
    [InlineData(51, true)]
    public void ThePlanetsStayVisibleOnlyBehindWindowsOfHighWeight(int weight, bool inSight)
    {
        // Puts an entry without a real window on the stack, so only its weight matters. The limit
        // lies between the cases: 50 hides the planets and 51 leaves them in sight.
        var cover = new StackEntry("cover", weight, EUINode.UIWindow, []);
        UIOrderManager.Instance.AddIn(cover);
        // Both cameras switch together, and the veil is on exactly when they are off. Removing the
        // entry must restore the view in both cases.
        Assert.Equal((inSight, inSight, !inSight), GetVisibleParts());
        UIOrderManager.Instance.Remove(cover);
        Assert.Equal((true, true, false), GetVisibleParts());

        static (bool Planets, bool Missions, bool Veil) GetVisibleParts()
            => (MissionView.planetCamera.ActiveSelf, MissionView.MissionCamera.ActiveSelf, MissionView.BGMaskImg.ActiveSelf);
    }

    // Comes home as after a battle.
    private void ReloadHome()
    {
        // Wins must be stored before this call, as the new home picks its mission from them. It
        // returns on arrival, before home moves on, so callers can still look at or tap the last
        // mission.
        HomeControl.I.ClearHome();
        LoadingControl.Instance.StartNormalLoading(1);
        game.RunUntilHome();
    }
}
