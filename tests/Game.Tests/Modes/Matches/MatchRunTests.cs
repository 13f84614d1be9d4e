using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Matches as a player goes through them, by clicks from home and back. Nobody else is there, so the service sends a robot.</summary>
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
        player = new PlayerRun(server: service, waits: true);
        player.StartAgain(static () => Arrival.IsOver);
        foreach (var screen in (UIEnum[])[UIEnum.BetaModeUI, UIEnum.PvpMainUI])
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(screen))!);
        SessionTests.Await(player, static () => Match.IsConnect);
        WindowHands.Find<UserStateUI>()!.SwitchBtnList(true);
        player.Game.PressInGroup("btn_vipEnterItem", "btn_MultiPlayer");
        player.Game.Press<BetaModeUI>("Btn_PVP");
        player.Game.Press<PvpMainUI>("Btn_play");
        SessionTests.Await(player, static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.True(Match.IsRobot);

        FlyUntil(static () => Match.CurScore > 0 && Match.EnemyScore > 0);
        var info = WindowHands.Find<PvpMatchInfoUI>()!;
        Assert.Equal(Utils_String.GetFullNumber(Match.CurScore), info.Get<Text>("Text_scoreLeft").Content);
        Assert.Equal(Match.EnemyPlayerData!.nickName, info.Get<Text>("Text_nameRight").Content);
        FlyUntil(static () => WindowHands.Find<PvpSettlementUI>() is not null);
        player.Game.Press<PvpSettlementUI>("Btn_next");
        player.Game.Press<PvpSettleRewardUI>("Btn_Obtain");
        player.Game.FrameUntil(static () => WindowHands.Find<PvpMainUI>() is not null);
        Assert.Equal((1, 1), (DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount), DailyDataControl.I.GetData(StrConst.PvpDailyFreeBattleCount)));
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        player.Game.Press<PvpMainUI>("Btn_Back");
        player.Game.Press<BetaModeUI>("btn_Back");
        Assert.Empty(player.Game.Errors);
    }

    // Nobody who comes stays for long, so the robot has no chance.
    private void FlyUntil(Func<bool> isOver)
    {
        for (var frame = 0; !isOver(); frame++)
        {
            Assert.True(frame < MostFrames, "The match does not end.");
            player.Game.Frame();
            StageDataManager.RuntimePlayer?.SwitchDivineShield(true);
            if (frame % 30 == 0)
                Stage_EnemyControl.GetAliveEnemy().ToList().ForEach(static enemy => enemy.runTimeShip!.OnKillSelf());
        }
    }
}
