using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests matches as players go through them, by clicks from home and back. Nobody else is logged in, so the service sends a robot.</summary>
public sealed class MatchRunTests : IAsyncLifetime
{
    private const int MostFrames = 60 * 200;

    private TestService service = null!;
    private PlayerRun player = null!;

    private static PvpMatchControl Match => PvpMatchControl.I;

    public async ValueTask InitializeAsync() => service = await TestService.Start();

    public async ValueTask DisposeAsync()
    {
        player.Dispose();
        await service.DisposeAsync();
    }

    [Fact]
    public void AWonRankedMatchBringsABoxAndLeadsBackToItsLobby()
    {
        Search<PvpMainUI>(UIEnum.PvpMainUI, "Btn_PVP");
        Fly<PvpMatchInfoUI, PvpSettlementUI>();
        Return<PvpSettlementUI, PvpMainUI>();
        player.Game.Press<PvpMainUI>("Btn_Back");
        Assert.Equal((1, 1), (DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount), DailyDataControl.I.GetData(StrConst.PvpDailyFreeBattleCount)));
        player.Game.Press<BetaModeUI>("btn_Back");
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AWonSurvivalMatchCountsForTheWeeklyRewards()
    {
        Search<SurPvpMainUI>(UIEnum.SurPvp, "Btn_sur");
        Fly<SurPvpMatchInfoUI, SurPvpSettleUI>();
        Return<SurPvpSettleUI, BetaModeUI>();
        Assert.Equal((1, 1), (DailyDataControl.I.GetData(StrConst.SurPvpDailyRewardCount), DailyDataControl.I.GetData(StrConst.SurPvpDailyCount)));
        Assert.Equal((1, 1, true), (Match.GetSurPvpWinTime(), Match.SurLastGameWinIsWin, Match.CheckHasRewardObtain()));
        Assert.True(Match.SurGetPvpRankScore() > 1000);
        player.Game.Press<BetaModeUI>("btn_Back");
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void APlayerIsToldIfTheRivalNeverComes()
    {
        ComeHome();
        Match.State = PLayerStateEnum.OutRoom;
        FerroxEntry.GetModule<UIModule>().Show<PvpMatchingUI>();
        player.Game.FrameUntil(static () => WindowHands.Find<PvpMatchingUI>() is not null);
        WindowHands.Find<PvpMatchingUI>()!.EnterRoom();
        player.Game.FrameUntil(static () => WindowHands.Find<PvpMatchingUI>() is null);
        player.Game.FrameUntil(static () => WindowHands.IsSaid("Your rival has left"));
        Assert.Equal(PLayerStateEnum.Idle, Match.State);
        Assert.Empty(player.Game.Errors);
    }

    private void ComeHome()
    {
        player = new PlayerRun(server: service, waits: true);
        player.StartAgain(static () => Arrival.IsHomeReady);
        SessionTests.Await(player, static () => Match.IsConnect);
    }

    private void Search<TLobby>(UIEnum screen, string button) where TLobby : BaseUI
    {
        ComeHome();
        foreach (var opened in (UIEnum[])[UIEnum.BetaModeUI, screen])
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(opened))!);
        WindowHands.Find<UserStateUI>()!.SwitchBtnList(true);
        player.Game.PressInGroup("btn_vipEnterItem", "btn_MultiPlayer");
        player.Game.Press<BetaModeUI>(button);
        player.Game.Press<TLobby>("Btn_play");
        SessionTests.Await(player, static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.True(Match.IsRobot);
    }

    private void Return<TResult, TScreen>() where TResult : BaseUI where TScreen : BaseUI
    {
        player.Game.Press<TResult>("Btn_next");
        player.Game.Press<PvpSettleRewardUI>("Btn_Obtain");
        player.Game.FrameUntil(static () => WindowHands.Find<TScreen>() is not null);
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        Assert.Empty(player.Game.Errors);
    }

    // Destroys all enemies soon after they come, so that the robot has no chance.
    private void Fly<TInfo, TResult>() where TInfo : BaseUI where TResult : BaseUI
    {
        for (var frame = 0; WindowHands.Find<TResult>() is null; frame++)
        {
            Assert.True(frame < MostFrames, "The match does not end.");
            player.Game.Frame();
            StageDataManager.RuntimePlayer?.SwitchDivineShield(true);
            if (frame % 30 == 0)
                Stage_EnemyControl.GetAliveEnemy().ToList().ForEach(static enemy => enemy.runTimeShip!.OnKillSelf());
            if (WindowHands.Find<TInfo>() is not { } info)
                continue;
            Assert.Equal(Utils_String.FormatWithSeparators(Match.CurScore), info.Get<Text>("Text_scoreLeft").Content);
            Assert.Equal(Match.EnemyPlayerData!.nickName, info.Get<Text>("Text_nameRight").Content);
        }
    }
}
