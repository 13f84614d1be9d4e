/*
 * Plays matches through PvpMatchControl, which holds both scores, the opponent's data and the
 * state of the match. StartBattle enters the mission, replaces the robot by a silent person and
 * waits for the battle to begin; tests then set scores or hand in made-up event messages. A match
 * passes from Gameing through Waiting or Settling to the result window, which AssertResultAndLeave
 * checks and LeaveResult closes. The control is reached through a static property, so its values
 * must be set after the match has been entered.
 */
using Proj_pavik;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

/// <summary>Tests ranked matches, from home to their result. The other player is a robot, or a player whose reports the test makes up.</summary>
public sealed class RankedMatchTests : IDisposable
{
    private const int MatchMissionId = 301;
    /// <summary>
    /// The rating from which gains and losses are measured, once InitPvpRankScore has run.
    /// </summary>
    private const int InitialRankScore = 1000;

    private readonly PlayerRun player = new();

    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheBotBeatsAWeakRobotNarrowlyAndTakesABoxHome()
    {
        PvpMatchControl.InitPvpRankScore();
        var leads = new List<int>();
        var battle = new BotBattle(MissionDictionary.GetParam(MatchMissionId)!, seed: 1);
        // The robot's row is chosen before the first frame, so it holds for the whole match.
        PvpMatchControl.RobotConfig = PvpRobotConfigDictionary.GetParam(13);
        while (battle.PlayFrame(input => player.Game.RunFrames(1, input)))
            if (Math.Sign(PvpMatchControl.CurScore - PvpMatchControl.EnemyScore) is not 0 and var lead && lead != leads.LastOrDefault())
                leads.Add(lead);
        var (mine, other) = (PvpMatchControl.CurScore, PvpMatchControl.EnemyScore);
        // With 1000 points for the bot, the robot needs more than 700, and the lead must have
        // changed at least once.
        Assert.True(mine > other && other > 0.7 * mine && leads.Count > 1, $"{mine} to {other}, {string.Join(' ', leads)}");
        Assert.InRange(battle.Report.DurationSeconds, 140, 150);

        LeaveResult();
        Assert.InRange(PvpMatchControl.GetPvpRankScore(), InitialRankScore + 1, InitialRankScore + 31);
        // A 1 in LastGameWinIsWin stands for a win. The match is no longer marked as running, and
        // one box has been counted for the day.
        Assert.Equal(
            (1, false, 1),
            (PvpMatchControl.LastGameWinIsWin, PvpMatchControl.StartGameMark, DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount)));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void EachRankListsAllThatItsBoxCanHold()
    {
        foreach (var rank in PvpRankRewardDictionary.GetParamList())
        {
            var box = STRItemDictionary.GetParam(Utils_Mathf.StrToInt(PvpRankConfigDictionary.GetParam(rank.id)!.SupplyBox))!;
            // Compared as sets, since neither the order nor repeated entries matter to the player.
            Assert.Equal(
                box.ItemEffectArray.SelectMany(static part => GetPossibleItems(part.GetInt(0), part.GetInt(1))).ToHashSet(),
                ItemDropHelper.ParseRewardList(rank.RankReward).ToHashSet());
        }

        // A random part can yield any row of its drop pool, so each item has a range from 0 to its
        // full number. A fixed part gives exactly its count.
        static IEnumerable<ItemCountRange> GetPossibleItems(int item, int count) => STRItemDictionary.GetParam(item) is { Type: STRItemType.RandomSameNum } draw
            ? DropPoolDictionary.GetParamList()
                .Where(row => row.poolid == draw.ItemEffectArray[0].GetInt(0))
                .Select(static row => new ItemCountRange(row.itemid, 0, row.itemnum))
            : [new ItemCountRange(item, count, count)];
    }

    /// <summary>
    /// The scores are the player's, the opponent's at the fall, and the opponent's at the end. At
    /// 500 to 700 the match is lost at once. At 700 to 500 it waits: 600 is not enough for the
    /// opponent, but 710 is.
    /// </summary>
    [Theory]
    [InlineData(500, 700, 700, false, "Pvp_EndOwnFallen")]
    [InlineData(700, 500, 600, true, "Pvp_EndTime")]
    [InlineData(700, 500, 710, false, "Pvp_EndOwnFallen")]
    public void AFallenPlayerLosesOnlyIfTheOpponentScoresMore(int mine, int others, int othersLast, bool isWon, string end)
    {
        StartBattle();
        (PvpMatchControl.CurScore, PvpMatchControl.EnemyScore) = (mine, others);
        StageDataManager.RuntimePlayer!.OnKillSelf();
        player.Game.RunUntil(static () => PvpMatchControl.BattleState != PvpBattleState.Gameing);
        // A player who is behind cannot catch up after falling, so the match settles; one who is
        // ahead must wait for the opponent.
        Assert.Equal(mine < others ? PvpBattleState.Settling : PvpBattleState.Waiting, PvpMatchControl.BattleState);
        PvpMatchControl.EnemyScore = othersLast;
        // Shortens the wait to 3 seconds at most, without extending a time that is already
        // shorter.
        StageConstData.DeadTime = Math.Min(StageConstData.DeadTime, 3);
        // The banner must not tell a player who has lost that all is clear.
        player.Game.RunUntil(() => WindowActions.FindWindow<BattleWarningUI>()!.Get<Text>("SuccessText").Content == LangText.GetText(end));
        Assert.Null(WindowActions.FindWindow<PvpWaitingSettleUI>());
        AssertResultAndLeave(isWon);
    }

    /// <summary>
    /// Equal scores must count as a win whether the player is still flying at the end or has
    /// fallen.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WithEqualScoresBothHaveWon(bool hasFallen)
    {
        PvpMatchControl.InitPvpRankScore();
        StartBattle();
        (PvpMatchControl.CurScore, PvpMatchControl.EnemyScore) = (700, 700);
        if (hasFallen)
            StageDataManager.RuntimePlayer!.OnKillSelf();
        StageConstData.DeadTime = 3;
        player.Game.RunUntil(static () => WindowActions.FindWindow<PvpSettlementUI>() is not null);
        var window = WindowActions.FindWindow<PvpSettlementUI>()!;
        Assert.Equal("Even: both of you win", window.Get<Text>("Txt_Reason").Content);
        // Equal sizes show that neither side is drawn as the loser.
        Assert.Equal(window.Get("Me").Transform.LocalScale, window.Get("Other").Transform.LocalScale);
        // Both players are equally strong, so they gain the same score.
        var score = $"{InitialRankScore + 16} <color=#41ff45>+16</color>";
        Assert.Equal((score, score), (window.Get<Text>("Text_score_my").Content, window.Get<Text>("Text_score_enemy").Content));
        AssertResultAndLeave(isWon: true);
        // An even match also counts towards the day's boxes.
        Assert.Equal((InitialRankScore + 16, 1), (PvpMatchControl.GetPvpRankScore(), DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount)));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void AShipWithALifeLeftFliesOnAfterTheOpponentHasFallen(int lives, bool fliesOn)
    {
        StartBattle();
        PvpMatchControl.RoomAllPlayerReadyBroMsg(new SC_MATCH_ROOM_ALL_PLAYER_READY_NTF());
        (PvpMatchControl.CurScore, StageConstData.Life) = (500, lives);
        StageDataManager.RuntimePlayer!.OnKillSelf();
        // The opponent falls with the same 500 points, so the score alone does not decide the
        // match.
        ReceiveOpponentEvent(ClientEventType.CurScore, """{"curScore":500,"isDie":true}""");
        // Waits for either outcome: the ship is revived, or it is lost for good. The assertion
        // then tells which it was.
        player.Game.RunUntil(static () => !StageDataManager.RuntimePlayer!.IsDie() || PvpMatchControl.IsShipLost);
        Assert.Equal((fliesOn, !fliesOn), (PvpMatchControl.IsOnGaming, PvpMatchControl.IsShipLost));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EscapeTogglesTheQuestionWhetherToLeaveTheMatch(bool hasFallen)
    {
        StartBattle();
        if (hasFallen)
        {
            // Being ahead makes the match wait for the opponent after the fall instead of settling
            // at once.
            PvpMatchControl.CurScore = 700;
            StageDataManager.RuntimePlayer!.OnKillSelf();
            player.Game.RunUntil(static () => WindowActions.FindWindow<PvpWaitingSettleUI>() is not null);
        }

        // The presses open, close and reopen the question; the key is released each time so that
        // the next press counts as a new one.
        foreach (var isAsked in (bool[])[true, false, true])
        {
            player.Game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Escape"));
            player.Game.RunFrames(1, new InputEvent(InputKind.KeyUp, Text: "Escape"));
            Assert.Equal(isAsked, EasyFunction.IsOpenView<UniversalTipUI>());
        }

        Assert.True(PvpMatchControl.IsOnGaming);
        // Escape must not reach the platform's own exit dialog during a match.
        Assert.DoesNotContain("showExitDialog()", player.Game.Platform.Calls);
    }

    [Fact]
    public void EscapeBeforeAMatchAsksToQuitAndASecondPressCancels()
    {
        // With this bridge the question to quit shows up as ConfirmTips, which PressEscape can
        // read.
        NativeBridge.Current = new DesktopBridge();
        BattleStarter.Enter(MissionDictionary.GetParam(MatchMissionId)!);
        // Waits until the ship comes into sight, which is some time before the battle begins.
        player.Game.RunUntil(static () => PvpMatchControl.IsOnGaming);
        Assert.Equal((true, false), PressEscape());
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // The question from before the battle is still open. This press closes it without asking
        // anything else, and the next one asks about leaving the match.
        Assert.Equal((false, false), PressEscape());
        Assert.Equal((false, true), PressEscape());

        (bool LeavesGame, bool LeavesMatch) PressEscape()
        {
            player.Game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Escape"));
            player.Game.RunFrames(1, new InputEvent(InputKind.KeyUp, Text: "Escape"));
            return (ConfirmTips.IsOpen, EasyFunction.IsOpenView<UniversalTipUI>());
        }
    }

    [Fact]
    public void TheOpponentsScoreStillCountsAfterTimeIsUp()
    {
        StartBattle();
        (PvpMatchControl.CurScore, PvpMatchControl.EnemyScore) = (700, 500);
        // Ends the player's own time almost at once, while the opponent's game goes on.
        StageConstData.DeadTime = 0.1f;
        // The other player's game began some seconds later, so it still runs.
        for (var i = 0; i < 12; i++)
        {
            // Stands in for messages from the opponent: without the reset, the countdown could run
            // out and a robot take over. The loop covers 360 frames.
            PvpMatchControl.ResetNotRecivedMsgCountdown();
            player.Game.RunFrames(30);
        }

        Assert.True(PvpMatchControl.IsOnGaming);
        Assert.Null(WindowActions.FindWindow<PvpSettlementUI>());
        // No enemies may be left and the player's score must stand still, since the player's own
        // time is over.
        Assert.Empty(Stage_EnemyControl.GetAliveEnemy());
        Assert.Equal(700, PvpMatchControl.CurScore);
        // The late 800 beats the player's 700 and turns the win into a defeat.
        PvpMatchControl.EnemyScore = 800;
        AssertResultAndLeave(isWon: false);
    }

    [Fact]
    public void TheShownLeadIsUpdatedAfterTheLastWave()
    {
        StartBattle();
        PvpMatchControl.AddCurScore(700);
        var lead = WindowActions.FindWindow<PvpMatchInfoUI>()!.Get<Text>("Text_lead");
        Assert.Equal("", lead.Content);
        // The opponent has no points yet, so the lead equals the 700 just added. The message must
        // refresh a text that was still empty.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnAllWaveEnd);
        Assert.Equal("+700", lead.Content);
    }

    [Fact]
    public void LeavingAMatchCountsAsADefeatEvenWhenAhead()
    {
        PvpMatchControl.InitPvpRankScore();
        StartBattle();
        (PvpMatchControl.CurScore, PvpMatchControl.EnemyScore) = (700, 500);
        player.Game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Escape"));
        player.Game.Press<UniversalTipUI>("btn_left");
        player.Game.RunUntilHome();
        // A 2 in LastGameWinIsWin stands for a defeat, and no box is counted although the player
        // led by 700 to 500.
        Assert.Equal(
            (2, false, 0),
            (PvpMatchControl.LastGameWinIsWin, PvpMatchControl.StartGameMark, DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount)));
        Assert.InRange(PvpMatchControl.GetPvpRankScore(), InitialRankScore - 24, InitialRankScore - 1);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// Attacks of 1000 and 2000 give 2.8, thus a mean of 1400, which lies nearer to the lower one.
    /// The limit of 3.6 corresponds to a mean of 1800 and holds whichever player is the stronger.
    /// </summary>
    [Theory]
    // The last value is the factor for the enemies' health: a mean of both players' attacks divided by 500, up to a limit.
    [InlineData(1000, 1000, 2)]
    [InlineData(1000, 2000, 2.8f)]
    [InlineData(1000, 100_000_000, 3.6f)]
    [InlineData(30_000, 1000, 3.6f)]
    public void EnemyHealthGrowsWithBothPlayersAttacksUpToALimit(int mine, int others, float health)
    {
        StartBattle(mine, others);
        player.Game.RunUntil(static () => Stage_EnemyControl.GetAliveEnemy().Count > 0);
        // The coefficient is stored in thousandths as a whole number: a factor of 2 becomes 2000,
        // multiplied by the wave's hpImprove and cut off after the point.
        Assert.Equal((int)(1000 * health * InfinityWaveDictionary.GetParam(1_000_000)!.hpImprove), StageConstData.GetStageData(StrConst.EnemyHPCoe));
    }

    [Fact]
    public void ReportsOfAPerfectPlayerAreAcceptedUnchanged()
    {
        BattleStarter.Enter(MissionDictionary.GetParam(MatchMissionId)!);
        // Chooses the waves in which most enemies call others when they fall.
        PvpMatchControl.MyPlayerData!.wavesInfo = [.. Enumerable.Range(0, 200)
            .SelectMany(static _ => ChallengeControl.I.PVPModelWaves(100, 20)).Distinct()
            .OrderByDescending(CountReinforcementCallers)
            .Take(20)];
        PvpMatchControl.IsRobot = false;
        // Long countdowns keep timeouts out of the test, so the reports sent below are the ones
        // that count.
        PvpMatchControl.NotRecivedMsgCountdown = 1000;
        PvpMatchControl.NotSendMsgCountdown = 1000;
        PvpMatchControl.RoomAllPlayerReadyBroMsg(new SC_MATCH_ROOM_ALL_PLAYER_READY_NTF());
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // With this much time left, the match ends because the waves run out and not the clock.
        StageConstData.DeadTime = 1000;
        while (PvpMatchControl.BattleState == PvpBattleState.Gameing)
        {
            // Iterates over a copy, because falling enemies leave the list and may call others
            // into it.
            foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
                enemy.runTimeShip?.OnHPZero();
            // The index counts from 0, while reports number the waves from 1.
            var wave = StageConstData.GetStageData(StrConst.CurrentWaveIndex) + 1;
            // The opponent reports exactly what the player has just scored by felling everything
            // at once. The values must arrive unchanged, so any limit on believable scores has to
            // lie above this.
            ReceiveOpponentEvent(ClientEventType.CurScore, $$"""{"curScore":{{PvpMatchControl.CurScore}},"curHpPer":100}""");
            ReceiveOpponentEvent(ClientEventType.WaveInfo, $$"""{"waveIndex":{{wave}}}""");
            Assert.Equal((PvpMatchControl.CurScore, wave), (PvpMatchControl.EnemyScore, PvpMatchControl.EnemyWave));
            player.Game.RunFrames();
        }

        // Confirms that the loop ended because the player's waves were finished.
        Assert.True(PvpMatchControl.WaveEndMy);
    }

    [Fact]
    public void ARobotScoresOnlyAfterTheFirstEnemyAppears()
    {
        BattleStarter.Enter(MissionDictionary.GetParam(MatchMissionId)!);
        // An enemy may be alive before it is in the scene, so the test waits for the one that can
        // be seen.
        player.Game.RunUntil(static () => Stage_EnemyControl.GetAliveEnemy().Exists(static enemy => enemy.m_moveEnemy!.IsInScene()));
        Assert.Equal(0, PvpMatchControl.EnemyScore);
        player.Game.RunUntil(static () => PvpMatchControl.EnemyScore > 0);
    }

    [Fact]
    public void ARobotTakesOverWhereASilentOpponentStopped()
    {
        StartBattle();
        // The state that the silent opponent leaves behind, from which the robot must carry on.
        PvpMatchControl.EnemyScore = 9000;
        PvpMatchControl.EnemyWave = 6;
        PvpMatchControl.EnemyFireLv = 7;
        // Lets the wait for messages run out almost at once, which brings in the robot.
        PvpMatchControl.NotRecivedMsgCountdown = 0.1f;
        player.Game.RunUntil(static () => PvpMatchControl.IsRobot);
        // The takeover must not be visible: the opponent keeps the name.
        Assert.Equal("Tilda", PvpMatchControl.EnemyPlayerData!.nickName);
        player.Game.RunUntil(static () =>
        {
            // Renews the shield at every check, so that the player, who does not steer, survives
            // until the robot's next wave.
            StageDataManager.RuntimePlayer!.SwitchDivineShield(true);
            return PvpMatchControl.EnemyWave == 7;
        });
        Assert.Equal(8, PvpMatchControl.EnemyFireLv);
        // The robot adds to the 9000 points instead of starting over, and one wave may bring
        // between 3000 and 16000.
        Assert.InRange(PvpMatchControl.EnemyScore, 9000 + 3000, 9000 + 16000);

        // Though a robot has taken over, the result shows the ships that the other player had.
        (PvpMatchControl.MyPlayerData!.shipIds, PvpMatchControl.EnemyPlayerData.shipIds) = ([50102], [50502]);
        PvpMatchControl.EnemyPlayerData.wavesInfo = PvpMatchControl.MyPlayerData.wavesInfo;
        FerroxEntry.GetModule<UIModule>().Show<PvpSettlementUI>(true, 0, 0);
        player.Game.RunUntil(static () => WindowActions.FindWindow<PvpSettlementUI>() is not null);
        var stars = WindowActions.FindWindow<PvpSettlementUI>()!.Get("enemyship0").Transform.Find("Stars")!.SceneObject.GetComponentsInChildren<Image>();
        Assert.Equal(5, stars.Count);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// A wave is written as stage and place, so 12_3 means the entry with index 3 in the teams of
    /// stage 12. Text that does not have exactly two parts counts as 0.
    /// </summary>
    private static int CountReinforcementCallers(string wave) => wave.Split('_') is [var stage, var place]
        ? StageDictionary.GetParam(Utils_Mathf.StrToInt(stage))!.enemyTeamIDs[Utils_Mathf.StrToInt(place)].ChildWaves
            .Sum(static team => team.FindEnemies().Count(static enemy => enemy.DeathAttack.Length > 0))
        : 0;

    /// <summary>
    /// Hands the packet straight to the handler for room events, so no server is needed. The data
    /// is JSON text whose fields depend on the kind of event.
    /// </summary>
    private static void ReceiveOpponentEvent(ClientEventType happened, string data)
        => PvpMatchControl.RoomPlayerClientEventBroMsg(new SC_ROOM_PLAYER_CLIENT_EVENT_NTF
    {
        EventPacketDatas =
        {
            new PlayerClientEventPacketData
            {
                EntitiyId = 2,
                EventDatas = { new PlayerClientEventData { Id = (int)happened, Data = data } },
            },
        },
    });

    // The other player is a person and not a robot, but sends no messages.
    private void StartBattle(int attack = 1000, int othersAttack = 1000)
    {
        // Entering comes first, as it sets up the match data that the next lines replace. The
        // attacks must be in place before enemies appear, because their health is derived from
        // them.
        BattleStarter.Enter(MissionDictionary.GetParam(MatchMissionId)!);
        PvpMatchControl.IsRobot = false;
        PvpMatchControl.EnemyPlayerData = new PvpPlayerData { nickName = "Tilda", rankScore = InitialRankScore, BaseAtk = othersAttack };
        PvpMatchControl.MyPlayerData!.BaseAtk = attack;
        (PvpMatchControl.NotRecivedMsgCountdown, PvpMatchControl.NotSendMsgCountdown) = (1000, 1000);
        // The ship is in sight some time before this status, and callers rely on the battle having
        // begun.
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
    }

    private void LeaveResult()
    {
        player.Game.RunUntil(static () => WindowActions.FindWindow<PvpSettlementUI>() is not null);
        // Read before the button is pressed, while the result is still open. The reward window is
        // expected only if there is a box to take.
        var hasBox = PvpMatchControl.GetTempPackages().Count > 0;
        player.Game.Press<PvpSettlementUI>("Btn_next");
        if (hasBox)
            player.Game.Press<PvpSettleRewardUI>("Btn_Obtain");
        player.Game.RunUntilHome();
    }

    private void AssertResultAndLeave(bool isWon)
    {
        player.Game.RunUntil(static () => WindowActions.FindWindow<PvpSettlementUI>() is not null);
        Assert.Equal(isWon ? 1 : 2, PvpMatchControl.LastGameWinIsWin);
        // Neither the waiting window nor the score display may remain behind the result.
        Assert.Null(WindowActions.FindWindow<PvpWaitingSettleUI>());
        Assert.Null(WindowActions.FindWindow<PvpMatchInfoUI>());
        LeaveResult();
        Assert.Empty(player.Game.Errors);
    }
}
