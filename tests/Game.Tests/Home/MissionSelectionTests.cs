using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class MissionSelectionTests : IDisposable
{
    private const int SettleFrameCount = 120;

    private readonly GameRun run = GameRun.CreateWithContent();

    public MissionSelectionTests()
    {
        GameStart.Begin();
        run.RunUntilHome();
        run.RunFrames(SettleFrameCount);
    }

    private static SelectMissionView View => Runtime.Current.Scenes.FindComponent<SelectMissionView>()!;

    private static PlayDataManager PlayData => PlayDataManager.Instance;

    private static string RelitPlanetMessages
        => string.Concat(WindowActions.FindWindow<MessageUI>()!.gameObject.GetComponentsInChildren<Text>()
            .Select(static text => text.Content.Split('\n')[0])
            .Where(static line => line.Contains("lit again")));

    public void Dispose() => run.Dispose();

    [Fact]
    public void ANewPlayerFindsTheFirstMissionAndFliesIt()
    {
        Assert.Equal(1001, HomeDataCenter.CurMission?.id);
        var land = Runtime.Current.Scenes.FindComponents<MeshRenderer>().Single(static area => area.Name == "Area_01");
        Assert.True(land.Enabled);
        Assert.Equal(1, land.Transform.Forward.Z, 0.001);
        run.Tap(View.SelectMissionUI.ConfirmButton.SceneObject);
        run.Press<FightPrepareUI>("fightBtn");
        run.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal(1001, StageConstData.C_Stage?.id);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void ReturningHomeUpdatesThePowerAfterAWin()
    {
        var before = PlayerPropertiesManager.Instance.TotalPower;
        PlayData.SetMissionPass(MissionDictionary.GetParam(1001)!);
        View.SetViewActive(active: true);
        Assert.True(PlayerPropertiesManager.Instance.TotalPower > before);
    }

    [Fact]
    public void AllVisibleMissionCardsShowTheCurrentPower()
    {
        var before = PlayerPropertiesManager.Instance.GetTotalRank();
        PlayData.SetMissionPass(MissionDictionary.GetParam(1001)!);
        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        Assert.NotEqual(before, power);
        var shown = View.SelectMissionUI.SceneObject.GetComponentsInChildren<MissionItem>().FindAll(static card => card.PowerPanel.ActiveInHierarchy);
        Assert.True(shown.Count > 1);
        Assert.All(shown, card => Assert.Equal(PowerText.Format(power), card.zhanli1.Content));
    }

    [Fact]
    public void MissionCardsLoseTheirBadgeOnceTheStarsAreTaken()
    {
        CareerSimulator.WinMission(MissionDictionary.GetParam(1001)!, stars: 3);
        View.SetViewActive(active: true);
        run.Tap(View.SelectMissionUI.RightButton.SceneObject);
        run.RunFrames(SettleFrameCount);
        var cards = View.SelectMissionUI.SceneObject.GetComponentsInChildren<MissionItem>();
        Assert.Equal([1001], from card in cards where card.RewardHongdian.ActiveInHierarchy select card.MissionID);
        PlayData.GetMissionFinishReward(1001);
        Assert.DoesNotContain(cards, static card => card.RewardHongdian.ActiveInHierarchy);
        // Mission 1-3 opens something, but its card says so only while it is the chosen one.
        Assert.DoesNotContain(cards, static card => card.sweepTipGo.Content.Length > 0);
    }

    [Fact]
    public void ALockedMissionCannotBeFlown()
    {
        run.Tap(View.SelectMissionUI.RightButton.SceneObject);
        run.RunFrames(SettleFrameCount);
        Assert.Equal(1002, HomeDataCenter.CurMission?.id);
        Assert.Equal(ButtonLook.Locked, View.SelectMissionUI.ConfirmButton.GetComponent<KitButton>()!.Look);
        run.Tap(View.SelectMissionUI.ConfirmButton.SceneObject);
        run.RunFrames(SettleFrameCount);
        Assert.Equal(BattleEnum.Home, GlobalConstData.BattleStatus);
    }

    [Fact]
    public void ALockedPlanetNamesTheMissionToWinFirst()
    {
        run.Tap(View.SelectPlanetUI.NextButton.SceneObject);
        run.RunFrames(SettleFrameCount);
        Assert.Equal(
            (2001, "Win mission 1-10 first"),
            (HomeDataCenter.CurMission!.id, View.SelectMissionUI.ConfirmButton.GetComponent<KitButton>()!.Label!.Content));
    }

    [Fact]
    public void MissionCardTextsFitInEveryLanguage()
    {
        var card = Runtime.Current.Scenes.FindComponents<MissionItem>().First(static shown => shown.MissionID == 1001);
        foreach (var language in Languages.Shipped)
        {
            Languages.Choose(language);
            foreach (var mission in MissionDictionary.GetParamList().Where(static row => row.FunctionPrompt.Length > 0))
            {
                card.InitItem(mission, 1, PlayDataManager.GetMode(mission.id));
                card.Select(true);
                run.RunFrames();
                Assert.Equal(LangText.GetText(mission.FunctionPrompt), card.sweepTipGo.Content);
                Assert.Empty(WindowValidator.FindOverflowingTexts(card.SceneObject)
                    .Concat(TextOverlaps.Find(card.SceneObject).Select(static pair => $"{pair.Upper.Content} over {pair.Lower.Content}")));
            }
        }
    }

    [Fact]
    public void TheStarsOfAHardMissionLeadToTheirRewards()
    {
        foreach (var mission in (Mission[])[MissionDictionary.GetParam(1001)!, MissionDictionary.GetParam(1101)!])
        {
            PlayData.SetMissionPass(mission);
            PlayData.SetMissionStarInfo(mission, [(EvaluateInfo.BuildMissionEva(mission.id).First().type, 1)]);
        }

        var card = Runtime.Current.Scenes.FindComponents<MissionItem>().First(static shown => shown.MissionID == 1001);
        card.InitItem(MissionDictionary.GetParam(1101)!, 1, MissionMode.Hard);
        card.Starbutton.OnSubmit();
        run.RunUntil(static () => WindowActions.FindWindow<PassRewardUI>() is not null);
        Assert.True(WindowActions.FindWindow<PassRewardUI>()!.Get<Toggle>("Tog_hard").IsOn);
    }

    [Fact]
    public void ATrackOpensAtItsFurthestMissionAndStaysOnOtherPlanets()
    {
        foreach (var id in Enumerable.Range(1001, 10).Append(2001).Append(1101))
            PlayData.SetMissionPass(MissionDictionary.GetParam(id)!);
        View.SwitchToNew();
        run.RunFrames(SettleFrameCount);

        run.Tap(View.SelectMissionUI.tog_hard.SceneObject);
        run.RunFrames(SettleFrameCount);
        Assert.Equal((1, 1102), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id));
        run.Tap(View.SelectPlanetUI.NextButton.SceneObject);
        run.RunFrames(SettleFrameCount);
        // The second planet has no open mission on this track yet, so its first mission is shown.
        Assert.Equal((2, 2101), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id));
        run.Tap(View.SelectMissionUI.tog_simple.SceneObject);
        run.RunFrames(SettleFrameCount);
        Assert.Equal((2, 2002), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id));
        Assert.Empty(run.Errors);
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
        var normal = MissionDictionary.GetParamList().Where(static row => row.M == 1 && PlayDataManager.GetMode(row.id) == MissionMode.Normal);
        foreach (var mission in normal.Where(row => row.id <= lastWon))
            PlayData.SetMissionPass(mission);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, shown);
        run.RunFrames(SettleFrameCount);
        var card = Runtime.Current.Scenes.FindComponents<MissionItem>().Single(card => card.MissionID == shown);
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
        foreach (var id in wonFrom.SelectMany(static first => Enumerable.Range(first, 10)))
            PlayData.SetMissionPass(MissionDictionary.GetParam(id)!);
        if (last != wonFrom[^1] + 9)
            PlayData.SetMissionPass(MissionDictionary.GetParam(last)!);
        var planet = PlayDataManager.GetPlanetChapter(next);
        ComeHomeAgain();
        Assert.Equal((PlayDataManager.GetPlanetChapter(last), last), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id));
        run.RunUntil(() => View.SelectMissionUI.CurrentMission!.id == next);
        Assert.Equal((planet, next, planet), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id, PlayData.GetLastPlanetID()));
        Assert.Equal(PlayDataManager.GetMode(next) == MissionMode.Hard, View.SelectMissionUI.tog_hard.IsOn);
        Assert.Equal(news, RelitPlanetMessages);
        Assert.Empty(run.Errors);
    }

    // The first missions of the tracks that the player wins, one track after the other. After each of them, the player comes home.
    [Theory]
    [InlineData(new[] { 1001, 1101, 1201 }, "Ember Harbour is lit again.")]
    [InlineData(new[] { 1001, 1101, 2001, 2101, 1201 }, "Ember Harbour is lit again. The Drowned Orchard is lit again.")]
    public void EachPlanetIsAnnouncedAsLitAgainOnlyOnce(int[] tracks, string news)
    {
        var heard = new List<string>();
        foreach (var first in tracks)
        {
            foreach (var id in Enumerable.Range(first, 10))
                PlayData.SetMissionPass(MissionDictionary.GetParam(id)!);
            ComeHomeAgain();
            run.RunUntil(static () => !PlayData.HasPendingNextMission);
            run.RunFrames();
            heard.Add(RelitPlanetMessages);
        }

        Assert.Equal(news, string.Join(' ', heard.Where(static line => line.Length > 0)));
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData(new[] { 2001 }, 2002, 1101)]
    // Here, home moves on to a planet that is new to the player. It must not say that the old planet is lit again, because the player has lost and not won.
    [InlineData(new[] { 1101, 1102, 1103 }, 1104, 2001)]
    public void AfterTwoDefeatsHomeMovesOnToAnEasierMission(int[] won, int lost, int easier)
    {
        foreach (var id in Enumerable.Range(1001, 10).Concat(won))
            PlayData.SetMissionPass(MissionDictionary.GetParam(id)!);
        for (var defeats = 1; defeats <= 2; defeats++)
        {
            Assert.Equal(lost, PlayData.GetNextMissionID());
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, MissionDictionary.GetParam(lost));
            run.Press<FightPrepareUI>("fightBtn");
            run.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail);
            run.Press<DefeatUI>("btnConfirm");
            run.RunUntilHome();
            Assert.Equal(lost, View.SelectMissionUI.CurrentMission!.id);
        }

        run.RunUntil(() => View.SelectMissionUI.CurrentMission!.id == easier);
        Assert.Equal("", RelitPlanetMessages);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void AnEarlyPressMovesToTheNextMissionAtOnce()
    {
        foreach (var id in Enumerable.Range(1001, 10))
            PlayData.SetMissionPass(MissionDictionary.GetParam(id)!);
        ComeHomeAgain();
        run.RunFrames(SettleFrameCount / 2);
        Assert.Equal(1010, View.SelectMissionUI.CurrentMission!.id);
        run.Tap(View.SelectMissionUI.ConfirmButton.SceneObject);
        Assert.Equal(1101, View.SelectMissionUI.CurrentMission!.id);
        run.RunFrames(SettleFrameCount);
        Assert.Null(WindowActions.FindWindow<FightPrepareUI>());
        run.Tap(View.SelectMissionUI.ConfirmButton.SceneObject);
        run.RunUntil(static () => WindowActions.FindWindow<FightPrepareUI>() is not null);
        Assert.Equal(1101, HomeDataCenter.CurMission!.id);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void APressWhileThePlanetsMoveDoesNotStartTheLastMission()
    {
        foreach (var id in new[] { 1001, 1101 }.SelectMany(static first => Enumerable.Range(first, 10)))
            PlayData.SetMissionPass(MissionDictionary.GetParam(id)!);
        ComeHomeAgain();
        run.RunUntil(static () => HomeDataCenter.CurMission!.id == 2001);
        Assert.Equal(1110, View.SelectMissionUI.CurrentMission!.id);
        run.Tap(View.SelectMissionUI.ConfirmButton.SceneObject);
        run.RunFrames(SettleFrameCount);
        Assert.Equal((null, 2001), (WindowActions.FindWindow<FightPrepareUI>(), View.SelectMissionUI.CurrentMission!.id));
    }

    [Fact]
    public void AReplayedMissionCanBeFlownAgainBeforeHomeMovesOn()
    {
        foreach (var id in Enumerable.Range(1001, 5))
            PlayData.SetMissionPass(MissionDictionary.GetParam(id)!);
        var old = MissionDictionary.GetParam(1001)!;
        PlayData.SetPlanetMissionID(1, old.id);
        PlayData.SetMissionPass(old);
        ComeHomeAgain();
        run.RunFrames(SettleFrameCount / 4);
        run.Tap(View.SelectMissionUI.ConfirmButton.SceneObject);
        run.RunUntil(static () => WindowActions.FindWindow<FightPrepareUI>() is not null);
        run.RunFrames(SettleFrameCount);
        Assert.Equal((old, old), (HomeDataCenter.CurMission, View.SelectMissionUI.CurrentMission));
        PlayData.SetMissionPass(old);
        Assert.Equal(1006, PlayData.MoveToNextMission()?.id);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void ASweepWhileHomeMovesOnCostsTheShownEnergy()
    {
        const int Ticket = 1005, Shown = 5;
        foreach (var id in new[] { 1001, 1101, 2001 }.SelectMany(static first => Enumerable.Range(first, 10)))
            PlayData.SetMissionPass(MissionDictionary.GetParam(id)!);
        var last = MissionDictionary.GetParam(2010)!;
        PlayData.SetMissionStarInfo(last, EvaluateInfo.BuildMissionEva(last.id).Select(static star => (star.type, 1)));
        ComeHomeAgain();
        run.RunUntil(() => HomeDataCenter.CurMission != last);
        Array.ForEach([Ticket, Energy], static item => UserItemControl.I.AddItem(new UserItemData(item, 20), ItemWayInfo.Default));
        var energy = EnergyControl.GetEnergy();
        Assert.Equal(last, View.SelectMissionUI.CurrentMission);
        Assert.True(View.SelectMissionUI.PlayButton.GetComponent<KitButton>()!.ShowsPrice(new UserItemData(Energy, Shown)));
        run.Tap(View.SelectMissionUI.SweepButton.SceneObject);
        run.RunUntil(static () => WindowActions.FindWindow<WinUI>() is not null);
        Assert.Equal(energy - Shown, EnergyControl.GetEnergy());
        // After the sweep, home still moves on to the next mission.
        run.Press<WinUI>("btnlingqu");
        run.RunUntil(static () => View.SelectMissionUI.CurrentMission!.id == 1201);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void ClosingThePreparationLeavesItsMissionSelected()
    {
        foreach (var id in Enumerable.Range(1001, 10))
            PlayData.SetMissionPass(MissionDictionary.GetParam(id)!);
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, MissionDictionary.GetParam(2001));
        run.RunFrames(SettleFrameCount);
        WindowActions.FindWindow<FightPrepareUI>()!.CloseSelf();
        run.RunFrames(SettleFrameCount);
        Assert.Equal((2, 2001), (HomeDataCenter.CurChapter!.id, View.SelectMissionUI.CurrentMission!.id));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void ASweepCostsATicketAndEnergyAndHasADailyLimit()
    {
        const int Ticket = 1005;
        foreach (var id in Enumerable.Range(1001, 5))
            PlayData.SetMissionPass(MissionDictionary.GetParam(id)!);
        var mission = MissionDictionary.GetParam(1001)!;
        PlayData.SetMissionStarInfo(mission, EvaluateInfo.BuildMissionEva(mission.id).Select(static star => (star.type, 1)));
        MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, mission.id);
        run.RunFrames(SettleFrameCount);

        var gold = UserItemControl.I.GetItemNum(Gold);
        // Leaves the kills and the loot of an earlier battle behind. They must not count for the sweep.
        StageConstData.KillEnemyCount = 5000;
        BattleDropControl.I.GetLevelDrops().Add(new UserItemData(Renown, 3));
        StageDataManager.Instance.ClearBattleData();
        run.Tap(View.SelectMissionUI.SweepButton.SceneObject);
        run.RunFrames(SettleFrameCount);
        Assert.Null(WindowActions.FindWindow<WinUI>());
        WindowActions.FindWindow<LackingItemUI>()!.CloseSelf();
        run.RunFrames(SettleFrameCount);

        var button = View.SelectMissionUI.SweepButton.GetComponent<KitButton>()!;
        Assert.Equal((2, ButtonLook.Unaffordable), (button.Price!.ItemCount, button.Look));
        UserItemControl.I.AddItem(new UserItemData(Ticket, 2), ItemWayInfo.Default);
        UserItemControl.I.AddItem(new UserItemData(Energy, 2), ItemWayInfo.Default);
        Assert.Equal(ButtonLook.Plain, button.Look);
        DailyDataControl.I.SetData(StrConst.DailySweepCount + mission.id, MissionSweep.CountSweepsLeft(mission.id) - 1);
        run.Tap(View.SelectMissionUI.SweepButton.SceneObject);
        run.RunUntil(static () => WindowActions.FindWindow<WinUI>() is not null);
        // When the player has looked at one of the rewards and comes back, the window must look as before.
        UserItemControl.I.ShowLackingItem(Gold);
        run.Press<LackingItemUI>("Btn_Close");
        run.RunFrames(SettleFrameCount);
        Assert.False(WindowActions.FindWindow<UserStateUI>()!.Get("BottomPanel").ActiveSelf);
        run.Press<WinUI>("btnlingqu");
        run.RunFrames(SettleFrameCount);
        Assert.True(WindowActions.FindWindow<UserStateUI>()!.Get("BottomPanel").ActiveSelf);
        Assert.InRange(UserItemControl.I.GetItemNum(Gold), gold + 1, int.MaxValue);
        Assert.Equal(0, UserItemControl.I.GetItemNum(Renown));
        Assert.Equal(
            Stage_EnemyControl.GetStageEnemyCount(StageDictionary.GetParam(mission.id)),
            PlayDataControl.I.GetData(nameof(PlayEvent.B_KillEnemyCount)));

        MissionSweep.TrySweep(mission);
        run.RunFrames(SettleFrameCount);
        Assert.Null(WindowActions.FindWindow<WinUI>());
        Assert.Equal(0, MissionSweep.CountSweepsLeft(mission.id));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void ASweepPaysTheSameGoldAsABattle()
    {
        const int Sprat = 3, BestStar = 10, Ticket = 1005, Pilot = 1;
        var mission = MissionDictionary.GetParam(1001)!;
        WingmanControl.I.AddWingman(Sprat, ItemWayInfo.Default);
        WingmanControl.I.SetWingmanStar(Sprat, BestStar);
        WingmanControl.I.SetCurrentUseWingman(0, Sprat);
        PilotControl.I.UnlockPilot(Pilot, 1, 1);
        PilotControl.I.SetBattlePilot(Pilot);
        var skill = HighActionDictionary.GetParam(EquipmentBuffDictionary.GetParam(PilotControl.I.GetBattlePilotBuffList(Pilot)[0])!.buffEffects[0])!;
        (skill.buffDurationType, skill.BaseActions) = (BuffDurationType.NotBuff, [new BaseAction(ActionKey.PA_AddCoin, "1200")]);
        BattleEntry.Enter(mission);
        run.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        var won = GetSettlementGold();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit);
        run.RunUntilHome();

        UserItemControl.I.OnlyAddItem(Ticket, 1);
        MissionSweep.TrySweep(mission);
        Assert.Equal(won, GetSettlementGold());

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
        foreach (var id in Enumerable.Range(1001, 5).Append(ConfigMgr.Instance.constSettingConfig.AutoBattleUnlock))
            PlayData.SetMissionPass(MissionDictionary.GetParam(id)!);
        run.Platform.Answers["getOnlineConfigParams"] = hasAutopilot ? "1" : "0";
        NewInfinityControl.I.InitAfterLogin();
        var mission = MissionDictionary.GetParam(1001)!;
        PlayData.SetMissionStarInfo(mission, EvaluateInfo.BuildMissionEva(mission.id).Select(static star => (star.type, 1)));
        Array.ForEach(MissionSweep.GetPrice(mission.id), static price => UserItemControl.I.AddItem(price, ItemWayInfo.Default));
        MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, mission.id);
        run.RunFrames(SettleFrameCount);

        SceneObject[] buttons = [View.SelectMissionUI.PlayButton.SceneObject, View.SelectMissionUI.SweepButton.SceneObject];
        run.Tap(buttons[isFlyFirst ? 0 : 1]);
        run.RunFrames(framesBetween);
        run.Tap(buttons[isFlyFirst ? 1 : 0]);
        run.RunFrames(SettleFrameCount);
        Assert.Single(
            (BaseUI?[])[WindowActions.FindWindow<FightPrepareUI>(), WindowActions.FindWindow<AutoBattleTipUI>(), WindowActions.FindWindow<WinUI>()],
            static window => window is not null);
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData(50, false)]
    [InlineData(51, true)]
    public void ThePlanetsStayVisibleOnlyBehindWindowsOfHighWeight(int weight, bool inSight)
    {
        var cover = new StackEntry("cover", weight, EUINode.UIWindow, []);
        UIOrderManager.Instance.AddIn(cover);
        Assert.Equal((inSight, inSight, !inSight), GetVisibleParts());
        UIOrderManager.Instance.Remove(cover);
        Assert.Equal((true, true, false), GetVisibleParts());

        static (bool Planets, bool Missions, bool Veil) GetVisibleParts()
            => (View.planetCamera.ActiveSelf, View.MissionCamera.ActiveSelf, View.BGMaskImg.ActiveSelf);
    }

    // Comes home as after a battle.
    private void ComeHomeAgain()
    {
        HomeControl.I.ClearHome();
        LoadingControl.Instance.StartNormalLoading(1);
        run.RunUntilHome();
    }
}
