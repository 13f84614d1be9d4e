/*
 * Plays the endless lane from saved progress that AdvanceToLevel writes, which has to happen
 * before OpenLane shows the lane. A level's ID is 200000 plus its number. The lamps stand in a
 * scene with its own camera, so PressLamp turns a lamp's position into a touch on the screen,
 * while ordinary buttons are pressed by name in EndlessModeMainUI. The ranking test needs no lane
 * and feeds its window with messages instead.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests the endless lane, whose levels are lamps, by taps.</summary>
public sealed class EndlessLaneTests : IDisposable
{
    /// <summary>
    /// The fifth level, whose win brings a reward to fetch.
    /// </summary>
    private const int BoxLevelId = 200005;
    private const int UnlockMissionId = 1008;

    private readonly PlayerRun player = new();

    /// <summary>
    /// Finds the lane by its camera and collects the lamps under the camera's parent. OfType drops
    /// the null of cameras without a MapCamera, so a closed lane gives an empty sequence. The
    /// search runs anew at each use.
    /// </summary>
    private static IEnumerable<MapItem> LevelLamps => Camera.All.Select(static camera => camera.GetComponent<MapCamera>()).OfType<MapCamera>()
        .SelectMany(static map => map.Transform.Parent!.SceneObject.GetComponentsInChildren<MapItem>());

    /// <summary>
    /// The window is looked up at each use. If it isn't open, the value is null and the next access
    /// to a member fails.
    /// </summary>
    private static EndlessModeMainUI LaneWindow => WindowActions.FindWindow<EndlessModeMainUI>()!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void AWonLevelOpensTheNextAndPaysItsReward()
    {
        AdvanceToLevel(BoxLevelId);
        OpenLane();
        // Two lamps behind level 5, the level itself and fifteen ahead make 18, which are levels 3
        // to 20.
        player.Game.RunUntil(static () => LevelLamps.Count() == 18);
        // Level 6 comes after the current level, so it can be selected but not started.
        PressLamp(BoxLevelId + 1);
        Assert.Equal((ButtonLook.Locked, "Level 6"), (LaneWindow.Get<KitButton>("btn_challenge").Look, LaneWindow.Get<Text>("LevelName").Content));
        PressLamp(BoxLevelId);
        // Level 5 is not won yet, so there is no reward to fetch and its button is hidden.
        Assert.False(LaneWindow.Get("btn_challengeReward").ActiveSelf);
        player.Game.Press<EndlessModeMainUI>("btn_challenge");
        player.Game.RunUntil(static () => WindowActions.FindWindow<FightPrepareUI>() is not null);
        player.Game.RunFrames();
        var sky = WindowActions.FindWindow<FightPrepareUI>()!.gameObject.GetComponentInChildren<SortingGroup>()!;
        // The sky must cover the lane window but stay behind the controls of its own window.
        // InRange includes its limits, so 1 is added and subtracted to demand a strict order.
        Assert.InRange(
            sky.Priority,
            LaneWindow.gameObject.GetComponent<Canvas>()!.Priority + 1,
            WindowActions.FindWindow<FightPrepareUI>()!.gameObject.GetComponent<Canvas>()!.Priority - 1);
        player.Game.Press<FightPrepareUI>("fightBtn");
        WinBattle();

        // The button can't be pressed at first, so that nobody takes the loot by accident.
        player.Game.RunFrames(180);
        player.Game.Press<ChallengeWinUI>("btnlingqu");
        player.Game.Press<ChallengeWinUI>("btn_nextLevel");
        // The next level starts straight from the result window. It is left again without a win,
        // which leads back to the lane.
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) && StageConstData.C_Stage!.id == BoxLevelId + 1);
        player.Game.Press<BattlePlayerStateUI>("PauseButton");
        player.Game.Press<PauseUI>("btnExit");
        player.Game.Press<UniversalTipUI>("btn_left");

        player.Game.Press<EndlessModeMainUI>("btn_challengeReward");
        player.Game.RunUntil(static () => WindowActions.FindWindow<ChallengeRewardUI>()?.Cells<challengeGetRewardItem>("Content").Count > 0);
        // Waits until the sheet with the rewards has slid up from below.
        player.Game.RunFrames(30);
        var take = WindowActions.FindWindow<ChallengeRewardUI>()!.Cells<challengeGetRewardItem>("Content")[0].Get("btn_get");
        player.Game.Tap(take);
        player.Game.TakeRewards();
        Assert.True(ChallengeControl.I.IsGetedEndlessRwd(BoxLevelId));
        // With the only due reward taken, the button disappears again.
        player.Game.RunUntil(static () => !LaneWindow.Get("btn_challengeReward").ActiveSelf);

        player.Game.Press<EndlessModeMainUI>("btn_return");
        player.Game.RunUntil(static () => WindowActions.FindWindow<ChallengeUI>() is not null);
        // Leaving the lane must also remove its scene, and not only close the window.
        Assert.Empty(LevelLamps);
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    // With 0, the player is away for a month. All weeks of an absence count as one.
    [InlineData(0, 1)]
    public void UnclaimedWeeklyRewardsArePaidLater(int weeks, int paid)
    {
        AdvanceToLevel(BoxLevelId);
        // Each round is one return after seven days, so two rounds give two weeks to pay.
        for (var week = 0; week < weeks; week++)
            player.CloseAndRestart(TimeSpan.FromDays(7));
        if (weeks == 0)
            player.CloseAndRestart(TimeSpan.FromDays(30));
        // Called before the diamonds are counted, so that anything it pays out now isn't taken for
        // the weekly reward.
        TempDataManager.Instance.ObtainSaveData();
        var diamonds = UserItemControl.I.GetItemNum(Currency.Diamonds);
        ChallengeControl.I.CheckRankRwd();
        // The second check must pay nothing more, or the sum below would be too high.
        ChallengeControl.I.CheckRankRwd();
        TempDataManager.Instance.ObtainSaveData();
        // A rewardLst holds the item first and its count second, so index 1 is the number of
        // diamonds for a week.
        Assert.Equal(diamonds + paid * EndlessRankDictionary.GetParamList()[0].rewardLst[1], UserItemControl.I.GetItemNum(Currency.Diamonds));
    }

    /// <summary>
    /// The lane shows two lamps behind the current level and fifteen ahead: level 14 gives 14 - 2 =
    /// 12 to 14 + 15 = 29. Level 31 stands for a player who has finished all 30.
    /// </summary>
    [Theory]
    // At the start of the lane there are no lamps behind the player, and at its end there are none ahead.
    [InlineData(1, 1, 16)]
    [InlineData(14, 12, 29)]
    [InlineData(30, 28, 30)]
    [InlineData(31, 29, 30)]
    public void TheLaneShowsOnlyLevelsNearTheCurrentLevel(int level, int first, int last)
    {
        AdvanceToLevel(200000 + level);
        OpenLane();
        player.Game.RunFrames(300);
        // The sequences are compared in order, so the lamps must also come sorted by level.
        Assert.Equal(Enumerable.Range(first, last - first + 1), LevelLamps.Select(static lamp => lamp.LevelID - 200000));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void OnlyBossLevelsRecommendShipsForBosses()
    {
        // These are constants because static lambdas can't capture ordinary locals.
        const int Thistle = 50003, Anvil = 50004, Boss = 1;
        Assert.All(
            EndlessLevelDictionary.GetParamList(),
            static level => Assert.Equal(
                (level.id, StageDictionary.GetParam(level.id)!.Vibe.Contains(Boss)),
                (level.id, level.shipIDLst.Order().SequenceEqual([Thistle, Anvil]))));
        Assert.Contains(EndlessLevelDictionary.GetParamList(), static level => level.shipIDLst.Length == 0);
    }

    [Fact]
    public void DraggingScrollsTheLaneWithinItsLimits()
    {
        AdvanceToLevel(BoxLevelId);
        OpenLane();
        // Lets the camera come to rest, because its position is the reference for both drags.
        player.Game.RunFrames(300);
        var camera = Camera.All.Select(static camera => camera.GetComponent<MapCamera>()).OfType<MapCamera>().Single().Transform;
        var start = camera.LocalPosition.Z;
        DragMap(40);
        Assert.Equal(start - 26, camera.LocalPosition.Z, 0.01);
        // This drag is far longer than the way back, so ending exactly at the start shows that the
        // camera stops at its limit.
        DragMap(-600);
        Assert.Equal(start, camera.LocalPosition.Z, 0.01);

        // Press, move and release need a frame each to count as a drag. The forty frames after
        // them let the camera settle.
        void DragMap(float way)
        {
            var from = new Vector2(60, 1000);
            player.Game.RunFrames(1, new InputEvent(InputKind.PointerDown, from));
            player.Game.RunFrames(1, new InputEvent(InputKind.PointerMove, from + new Vector2(0, way)));
            player.Game.RunFrames(1, new InputEvent(InputKind.PointerUp));
            player.Game.RunFrames(40);
        }
    }

    [Fact]
    public void EachAnswerReplacesTheRankingAndADamagedAnswerClearsIt()
    {
        AdvanceToLevel(BoxLevelId);
        FerroxEntry.GetModule<UIModule>().Show<ChallengeRankUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<ChallengeRankUI>() is not null);
        // This is a live view of the list, so its count and entries change with every answer
        // without a new lookup.
        var rows = WindowActions.FindWindow<ChallengeRankUI>()!.Cells<RankItem>("RankContent", "RankItem");
        List<RRQDD> best = [.. Enumerable.Range(1, 10)
            .Select(static place => new RRQDD { no = place, score = 20, ext = new RRQDD_EXT { uid = place, nickName = "<b>Tilda</b>" } })];
        // Makes the player the fifth in the ranking. The list begins with place 4, so his row is
        // rows[1], which must show the avatar he has chosen.
        LoginControl.I.useInfo.Uid = 5;
        UserDataManager.Instance.SetUserAvatar(7);
        // The window shows eight players. Three of them stand above the list, so five are left in it.
        Assert.Equal(5, CountRowsAfter(best));
        player.Game.RunUntil(() => rows[1].Get<Image>("img_myAvatarDef").Sprite?.Name.EndsWith("pilot_isolde", StringComparison.Ordinal) == true);
        Assert.EndsWith("touxiang4", rows[0].Get<Image>("img_myAvatarDef").Sprite!.Name);
        // The same answer again still gives five rows, so the old ones were replaced and not added
        // to.
        Assert.Equal(5, CountRowsAfter(best));
        // In a new week the window asks the service again, and shows nobody because the player is not logged in.
        UIOrderManager.Instance.WakeTopWindow();
        Assert.Empty(rows);
        Assert.Equal(5, CountRowsAfter(best));
        // The player has lit four lamps of this stretch of the lane. The other player is already beyond the stretch, so all its lamps are lit.
        var own = WindowActions.FindWindow<ChallengeRankUI>()!.Cells<RankItem>("MyItemPos", "RankItem")[0];
        Assert.Equal((4, 10), (own.Get<KitMarkRow>("Lamps").ReachedMarks.FilledEnd, rows[0].Get<KitMarkRow>("Lamps").ReachedMarks.FilledEnd));
        // The name contains markup, which has to appear as plain characters and not format the
        // text.
        Assert.False(rows[0].gameObject.GetComponentsInChildren<Text>().First(static text => text.Content == "<b>Tilda</b>").SupportsRichText);
        // A null entry and an entry without player data are both left out.
        Assert.Equal(0, CountRowsAfter([null!, new RRQDD()]));
        Assert.Empty(player.Game.Errors);
        // The errors are checked before this answer, so that check doesn't cover what a missing
        // list may report.
        Assert.Equal(0, CountRowsAfter(null!));

        // Sends the answer as the ranking service's reply would arrive, then runs frames so that
        // the window can rebuild its rows.
        int CountRowsAfter(List<RRQDD> list)
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.Rank_Reveiver, new Response_Rank_Query { data = new Response_Rank_Query_Data { list = list } });
            player.Game.RunFrames();
            return rows.Count;
        }
    }

    /// <summary>
    /// The given level is the next one to play, and the levels before it are marked as finished:
    /// 200005 marks 200001 to 200004. The missions come first because the lane opens only after
    /// them.
    /// </summary>
    private static void AdvanceToLevel(int level)
    {
        for (var mission = 1001; mission <= UnlockMissionId; mission++)
            PlayDataManager.Instance.SetMissionFinishState(mission, MissionFinishState.Pass);
        SetDataManager.Instance.SetData("EndlessLevelID_", level);
        for (var passed = 200001; passed < level; passed++)
            PlayDataControl.I.SetData($"EndlessLevelFinish_{passed}", 2);
        // Marks the reward of the week as taken, because its window would otherwise open first.
        DailyDataControl.I.ConsumeData(StrConst.SendRankRwd);
    }

    /// <summary>
    /// Starts from the home window and returns when the lane window is open.
    /// </summary>
    private void OpenLane()
    {
        player.Game.Press<HomeMenuUI>("HomeMenuChallenge");
        player.Game.Press<ChallengeUI>("btn_endless");
        player.Game.RunUntil(static () => WindowActions.FindWindow<EndlessModeMainUI>() is not null);
    }

    private void PressLamp(int level)
    {
        // The lane must stand still, or the lamp would move away from the place computed below.
        player.Game.RunFrames(60);
        var lamp = LevelLamps.First(lamp => lamp.LevelID == level);
        var place = lamp.RewardCanvas.Camera!.WorldToScreen(lamp.Lamp.Transform.Position);
        // WorldToScreen counts y from the bottom, but input counts it from the top. In a frame
        // 1920 high, 500 becomes 1420.
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(place.X, FrameData.Height - place.Y)));
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerUp));
    }

    /// <summary>
    /// Fights the battle with a bot instead of destroying the enemies, at the power recommended for
    /// the level. The check in the loop ends the test at once on a defeat, which would otherwise
    /// leave it waiting for a victory.
    /// </summary>
    private void WinBattle()
    {
        PowerBoost.RaisePowerTo(MissionDictionary.GetParam(BoxLevelId)!.Recpower);
        var bot = new Bot(new DelayedVision());
        while (WindowActions.FindWindow<ChallengeWinUI>() is null)
        {
            Assert.Null(WindowActions.FindWindow<ChallengeDefeatUI>());
            player.Game.RunFrames(1, GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) ? bot.GetNextInput() : []);
        }

        // The bot may still hold the pointer down. It is released here, so that the next press
        // starts cleanly.
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerUp));
    }
}
