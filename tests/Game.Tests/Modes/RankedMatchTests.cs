using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

/// <summary>Ranked matches from home to their result. The other player is a robot, or somebody whose reports a test makes up.</summary>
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
        Control.RobotConfig = PvpRobotConfigDictionary.GetParam(12);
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

    [Theory]
    [InlineData(500, 700, 700, false, "Pvp_EndOwnFallen")]
    [InlineData(700, 500, 600, true, "Pvp_EndTime")]
    [InlineData(700, 500, 710, false, "Pvp_EndOwnFallen")]
    public void WhoFallsBehindHasLostAndWhoFallsAheadWaitsUntilTimeIsUp(int mine, int others, int othersLast, bool isWon, string end)
    {
        Begin();
        (Control.CurScore, Control.EnemyScore) = (mine, others);
        StageDataManager.RuntimePlayer!.OnKillSelf();
        player.Game.FrameUntil(static () => Control.BattleState != PvpBattleState.Gameing);
        Assert.Equal(mine < others ? PvpBattleState.Settling : PvpBattleState.Waiting, Control.BattleState);
        Control.EnemyScore = othersLast;
        StageConstData.DeadTime = Math.Min(StageConstData.DeadTime, 3);
        // The banner does not tell the loser that all is clear.
        player.Game.FrameUntil(() => WindowHands.Find<BattleWarningUI>()!.Get<Text>("SuccessText").Content == LangText.GetText(end));
        Assert.Null(WindowHands.Find<PvpWaitingSettleUI>());
        AssertResult(isWon);
    }

    [Fact]
    public void ReportsCountUntilTheResultIsDecidedOnceTimeIsUp()
    {
        Begin();
        (Control.CurScore, Control.EnemyScore) = (700, 500);
        StageConstData.DeadTime = 0.1f;
        // The other player's game began some seconds later.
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
    public void WhoLeavesHasLostWhateverTheScore()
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

    [Fact]
    public void ARobotGoesOnWhereASilentPlayerWas()
    {
        Begin();
        (Control.EnemyScore, Control.EnemyWave, Control.EnemyFireLv) = (9000, 6, 7);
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
        Assert.Empty(player.Game.Errors);
    }

    // The other player flies as well, and says nothing.
    private void Begin()
    {
        BattleEntry.Enter(MissionDictionary.GetParam(Match)!);
        (Control.IsRobot, Control.EnemyPlayerData) = (false, new PvpPlayerData { nickName = "Tilda", rankScore = FirstScore, BaseAtk = 1000 });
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
