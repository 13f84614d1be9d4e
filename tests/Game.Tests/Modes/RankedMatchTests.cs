using Proj_pavik;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

/// <summary>Tests ranked matches, from home to their result. The other player is a robot, or a player whose reports the test makes up.</summary>
public sealed class RankedMatchTests : IDisposable
{
    private const int Match = 301;
    private const int FirstScore = 1000;

    private readonly PlayerRun player = new();

    private static PvpMatchControl Control => PvpMatchControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheBotBeatsAWeakRobotNarrowlyAndTakesABoxHome()
    {
        Control.InitPvpRankScore();
        var leads = new List<int>();
        var battle = new BotBattle(MissionDictionary.GetParam(Match)!, seed: 1);
        Control.RobotConfig = PvpRobotConfigDictionary.GetParam(13);
        while (battle.Continue(input => player.Game.Frame(1, input)))
            if (Math.Sign(Control.CurScore - Control.EnemyScore) is not 0 and var lead && lead != leads.LastOrDefault())
                leads.Add(lead);
        var (mine, other) = (Control.CurScore, Control.EnemyScore);
        Assert.True(mine > other && other > 0.7 * mine && leads.Count > 1, $"{mine} to {other}, {string.Join(' ', leads)}");
        Assert.InRange(battle.Report.Seconds, 140, 150);

        LeaveResult();
        Assert.InRange(Control.GetPvpRankScore(), FirstScore + 1, FirstScore + 31);
        Assert.Equal((1, false, 1), (Control.LastGameWinIsWin, Control.StartGameMark, DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount)));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void EachRankListsAllThatItsBoxCanHold()
    {
        foreach (var rank in PvpRankRewardDictionary.GetParamList())
        {
            var box = STRItemDictionary.GetParam(Utils_Mathf.StrToInt(PvpRankConfigDictionary.GetParam(rank.id)!.SupplyBox))!;
            Assert.Equal(
                box.ItemEffectArray.SelectMany(static part => Find(part.GetInt(0), part.GetInt(1))).ToHashSet(),
                ItemDropHelper.ParseRewardList(rank.RankReward).ToHashSet());
        }

        static IEnumerable<ItemCountRange> Find(int item, int count) => STRItemDictionary.GetParam(item) is { Type: STRItemType.RandomSameNum } draw
            ? DropPoolDictionary.GetParamList()
                .Where(row => row.poolid == draw.ItemEffectArray[0].GetInt(0))
                .Select(static row => new ItemCountRange(row.itemid, 0, row.itemnum))
            : [new ItemCountRange(item, count, count)];
    }

    [Theory]
    [InlineData(500, 700, 700, false, "Pvp_EndOwnFallen")]
    [InlineData(700, 500, 600, true, "Pvp_EndTime")]
    [InlineData(700, 500, 710, false, "Pvp_EndOwnFallen")]
    public void AFallenPlayerLosesOnlyIfTheOpponentScoresMore(int mine, int others, int othersLast, bool isWon, string end)
    {
        Begin();
        (Control.CurScore, Control.EnemyScore) = (mine, others);
        StageDataManager.RuntimePlayer!.OnKillSelf();
        player.Game.FrameUntil(static () => Control.BattleState != PvpBattleState.Gameing);
        Assert.Equal(mine < others ? PvpBattleState.Settling : PvpBattleState.Waiting, Control.BattleState);
        Control.EnemyScore = othersLast;
        StageConstData.DeadTime = Math.Min(StageConstData.DeadTime, 3);
        // The banner must not tell a player who has lost that all is clear.
        player.Game.FrameUntil(() => WindowHands.Find<BattleWarningUI>()!.Get<Text>("SuccessText").Content == LangText.GetText(end));
        Assert.Null(WindowHands.Find<PvpWaitingSettleUI>());
        AssertResult(isWon);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WithEqualScoresBothHaveWon(bool hasFallen)
    {
        Control.InitPvpRankScore();
        Begin();
        (Control.CurScore, Control.EnemyScore) = (700, 700);
        if (hasFallen)
            StageDataManager.RuntimePlayer!.OnKillSelf();
        StageConstData.DeadTime = 3;
        player.Game.FrameUntil(static () => WindowHands.Find<PvpSettlementUI>() is not null);
        var window = WindowHands.Find<PvpSettlementUI>()!;
        Assert.Equal("Even: both of you win", window.Get<Text>("Txt_Reason").Content);
        Assert.Equal(window.Get("Me").Transform.LocalScale, window.Get("Other").Transform.LocalScale);
        // Both players are equally strong, so they gain the same score.
        var score = $"{FirstScore + 16} <color=#41ff45>+16</color>";
        Assert.Equal((score, score), (window.Get<Text>("Text_score_my").Content, window.Get<Text>("Text_score_enemy").Content));
        AssertResult(isWon: true);
        Assert.Equal((FirstScore + 16, 1), (Control.GetPvpRankScore(), DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount)));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void AShipWithALifeLeftFliesOnAfterTheOpponentHasFallen(int lives, bool fliesOn)
    {
        Begin();
        Control.RoomAllPlayerReadyBroMsg(new SC_MATCH_ROOM_ALL_PLAYER_READY_NTF());
        (Control.CurScore, StageConstData.Life) = (500, lives);
        StageDataManager.RuntimePlayer!.OnKillSelf();
        Hear(ClientEventType.CurScore, """{"curScore":500,"isDie":true}""");
        player.Game.FrameUntil(static () => !StageDataManager.RuntimePlayer!.IsDie() || Control.IsShipLost);
        Assert.Equal((fliesOn, !fliesOn), (Control.IsOnGaming, Control.IsShipLost));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EscapeTogglesTheQuestionWhetherToLeaveTheMatch(bool hasFallen)
    {
        Begin();
        if (hasFallen)
        {
            Control.CurScore = 700;
            StageDataManager.RuntimePlayer!.OnKillSelf();
            player.Game.FrameUntil(static () => WindowHands.Find<PvpWaitingSettleUI>() is not null);
        }

        foreach (var isAsked in (bool[])[true, false, true])
        {
            player.Game.Frame(1, new InputEvent(InputKind.KeyDown, Text: "Escape"));
            player.Game.Frame(1, new InputEvent(InputKind.KeyUp, Text: "Escape"));
            Assert.Equal(isAsked, EasyFunction.IsOpenView<UniversalTipUI>());
        }

        Assert.True(Control.IsOnGaming);
        Assert.DoesNotContain("showExitDialog()", player.Game.Platform.Calls);
    }

    [Fact]
    public void EscapeBeforeAMatchAsksToQuitAndASecondPressCancels()
    {
        NativeBridge.Current = new DesktopBridge();
        BattleEntry.Enter(MissionDictionary.GetParam(Match)!);
        // Waits until the ship comes into sight, which is some time before the battle begins.
        player.Game.FrameUntil(static () => Control.IsOnGaming);
        Assert.Equal((true, false), Press());
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal((false, false), Press());
        Assert.Equal((false, true), Press());

        (bool LeavesGame, bool LeavesMatch) Press()
        {
            player.Game.Frame(1, new InputEvent(InputKind.KeyDown, Text: "Escape"));
            player.Game.Frame(1, new InputEvent(InputKind.KeyUp, Text: "Escape"));
            return (ConfirmTips.IsOpen, EasyFunction.IsOpenView<UniversalTipUI>());
        }
    }

    [Fact]
    public void TheOpponentsScoreStillCountsAfterTimeIsUp()
    {
        Begin();
        (Control.CurScore, Control.EnemyScore) = (700, 500);
        StageConstData.DeadTime = 0.1f;
        // The other player's game began some seconds later, so it still runs.
        for (var i = 0; i < 12; i++)
        {
            Control.ResetNotRecivedMsgCountdown();
            player.Game.Frame(30);
        }

        Assert.True(Control.IsOnGaming);
        Assert.Null(WindowHands.Find<PvpSettlementUI>());
        Assert.Empty(Stage_EnemyControl.GetAliveEnemy());
        Assert.Equal(700, Control.CurScore);
        Control.EnemyScore = 800;
        AssertResult(isWon: false);
    }

    [Fact]
    public void TheShownLeadIsUpdatedAfterTheLastWave()
    {
        Begin();
        Control.AddCurScore(700);
        var lead = WindowHands.Find<PvpMatchInfoUI>()!.Get<Text>("Text_lead");
        Assert.Equal("", lead.Content);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnAllWaveEnd);
        Assert.Equal("+700", lead.Content);
    }

    [Fact]
    public void LeavingAMatchCountsAsADefeatEvenWhenAhead()
    {
        Control.InitPvpRankScore();
        Begin();
        (Control.CurScore, Control.EnemyScore) = (700, 500);
        player.Game.Frame(1, new InputEvent(InputKind.KeyDown, Text: "Escape"));
        player.Game.Press<UniversalTipUI>("btn_left");
        player.Game.ComeHome();
        Assert.Equal((2, false, 0), (Control.LastGameWinIsWin, Control.StartGameMark, DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount)));
        Assert.InRange(Control.GetPvpRankScore(), FirstScore - 24, FirstScore - 1);
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    // The last value is the factor for the enemies' health: a mean of both players' attacks divided by 500, up to a limit.
    [InlineData(1000, 1000, 2)]
    [InlineData(1000, 2000, 2.8f)]
    [InlineData(1000, 100_000_000, 3.6f)]
    [InlineData(30_000, 1000, 3.6f)]
    public void EnemyHealthGrowsWithBothPlayersAttacksUpToALimit(int mine, int others, float health)
    {
        Begin(mine, others);
        player.Game.FrameUntil(static () => Stage_EnemyControl.GetAliveEnemy().Count > 0);
        Assert.Equal((int)(1000 * health * InfinityWaveDictionary.GetParam(1_000_000)!.hpImprove), StageConstData.GetStageData(StrConst.EnemyHPCoe));
    }

    [Fact]
    public void ReportsOfAPerfectPlayerAreAcceptedUnchanged()
    {
        BattleEntry.Enter(MissionDictionary.GetParam(Match)!);
        // Chooses the waves in which most enemies call others when they fall.
        Control.MyPlayerData!.wavesInfo = [.. Enumerable.Range(0, 200)
            .SelectMany(static _ => ChallengeControl.I.PVPModelWaves(100, 20)).Distinct()
            .OrderByDescending(CountCallers)
            .Take(20)];
        Control.IsRobot = false;
        Control.NotRecivedMsgCountdown = 1000;
        Control.NotSendMsgCountdown = 1000;
        Control.RoomAllPlayerReadyBroMsg(new SC_MATCH_ROOM_ALL_PLAYER_READY_NTF());
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        StageConstData.DeadTime = 1000;
        while (Control.BattleState == PvpBattleState.Gameing)
        {
            foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
                enemy.runTimeShip?.OnHPZero();
            var wave = StageConstData.GetStageData(StrConst.CurrentWaveIndex) + 1;
            Hear(ClientEventType.CurScore, $$"""{"curScore":{{Control.CurScore}},"curHpPer":100}""");
            Hear(ClientEventType.WaveInfo, $$"""{"waveIndex":{{wave}}}""");
            Assert.Equal((Control.CurScore, wave), (Control.EnemyScore, Control.EnemyWave));
            player.Game.Frame();
        }

        Assert.True(Control.WaveEndMy);
    }

    [Fact]
    public void ARobotScoresOnlyAfterTheFirstEnemyAppears()
    {
        BattleEntry.Enter(MissionDictionary.GetParam(Match)!);
        player.Game.FrameUntil(static () => Stage_EnemyControl.GetAliveEnemy().Exists(static enemy => enemy.m_moveEnemy!.IsInScene()));
        Assert.Equal(0, Control.EnemyScore);
        player.Game.FrameUntil(static () => Control.EnemyScore > 0);
    }

    [Fact]
    public void ARobotTakesOverWhereASilentOpponentStopped()
    {
        Begin();
        Control.EnemyScore = 9000;
        Control.EnemyWave = 6;
        Control.EnemyFireLv = 7;
        Control.NotRecivedMsgCountdown = 0.1f;
        player.Game.FrameUntil(static () => Control.IsRobot);
        Assert.Equal("Tilda", Control.EnemyPlayerData!.nickName);
        player.Game.FrameUntil(static () =>
        {
            StageDataManager.RuntimePlayer!.SwitchDivineShield(true);
            return Control.EnemyWave == 7;
        });
        Assert.Equal(8, Control.EnemyFireLv);
        Assert.InRange(Control.EnemyScore, 9000 + 3000, 9000 + 16000);

        // Though a robot has taken over, the result shows the ships that the other player had.
        (Control.MyPlayerData!.shipIds, Control.EnemyPlayerData.shipIds) = ([50102], [50502]);
        Control.EnemyPlayerData.wavesInfo = Control.MyPlayerData.wavesInfo;
        FerroxEntry.GetModule<UIModule>().Show<PvpSettlementUI>(true, 0, 0);
        player.Game.FrameUntil(static () => WindowHands.Find<PvpSettlementUI>() is not null);
        var stars = WindowHands.Find<PvpSettlementUI>()!.Get("enemyship0").Transform.Find("Stars")!.SceneObject.GetComponentsInChildren<Image>();
        Assert.Equal(5, stars.Count);
        Assert.Empty(player.Game.Errors);
    }

    private static int CountCallers(string wave) => wave.Split('_') is [var stage, var place]
        ? StageDictionary.GetParam(Utils_Mathf.StrToInt(stage))!.enemyTeamIDs[Utils_Mathf.StrToInt(place)].ChildWaves
            .Sum(static team => team.FindEnemies().Count(static enemy => enemy.DeathAttack.Length > 0))
        : 0;

    private static void Hear(ClientEventType happened, string data) => Control.RoomPlayerClientEventBroMsg(new SC_ROOM_PLAYER_CLIENT_EVENT_NTF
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
    private void Begin(int attack = 1000, int othersAttack = 1000)
    {
        BattleEntry.Enter(MissionDictionary.GetParam(Match)!);
        (Control.IsRobot, Control.EnemyPlayerData) = (false, new PvpPlayerData { nickName = "Tilda", rankScore = FirstScore, BaseAtk = othersAttack });
        Control.MyPlayerData!.BaseAtk = attack;
        (Control.NotRecivedMsgCountdown, Control.NotSendMsgCountdown) = (1000, 1000);
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
    }

    private void LeaveResult()
    {
        player.Game.FrameUntil(static () => WindowHands.Find<PvpSettlementUI>() is not null);
        var hasBox = Control.GetTempPackages().Count > 0;
        player.Game.Press<PvpSettlementUI>("Btn_next");
        if (hasBox)
            player.Game.Press<PvpSettleRewardUI>("Btn_Obtain");
        player.Game.ComeHome();
    }

    private void AssertResult(bool isWon)
    {
        player.Game.FrameUntil(static () => WindowHands.Find<PvpSettlementUI>() is not null);
        Assert.Equal(isWon ? 1 : 2, Control.LastGameWinIsWin);
        Assert.Null(WindowHands.Find<PvpWaitingSettleUI>());
        Assert.Null(WindowHands.Find<PvpMatchInfoUI>());
        LeaveResult();
        Assert.Empty(player.Game.Errors);
    }
}
