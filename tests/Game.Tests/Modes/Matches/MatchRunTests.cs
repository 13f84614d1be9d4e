/*
 * Plays whole matches in this process against a robot of a real test service. Each test goes home
 * first, where the player is created and connected, and most then unlock the mode, click their way
 * into battle, win by force and take the reward. The helpers get the windows as type parameters,
 * so ranked and survival matches share the same steps. They must run in the order StartMatch,
 * WinMatch, LeaveResult, as each one expects the screen on which the one before ends.
 */
using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests matches as players go through them, by clicks from home and back. Nobody else is logged in, so the service sends a robot.</summary>
public sealed class MatchRunTests : IAsyncLifetime
{
    /// <summary>
    /// 200 seconds at 60 frames per second, so that a match that hangs fails the test instead of
    /// blocking it.
    /// </summary>
    private const int MaxFrames = 60 * 200;

    /// <summary>
    /// xUnit awaits InitializeAsync before the test, so the service is there in time. The player is
    /// created only by StartAtHome, which each test must therefore reach first.
    /// </summary>
    private TestService service = null!;
    private PlayerRun player = null!;

    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    public async ValueTask InitializeAsync() => service = await TestService.Start();

    public async ValueTask DisposeAsync()
    {
        // The game goes first, because it is still connected to the service.
        player.Dispose();
        await service.DisposeAsync();
    }

    [Fact]
    public void AWonRankedMatchBringsABoxAndLeadsBackToItsLobby()
    {
        StartMatch<PvpMainUI>(UIEnum.PvpMainUI, "Btn_PVP");
        WinMatch<PvpMatchInfoUI, PvpSettlementUI>();
        LeaveResult<PvpSettlementUI, PvpMainUI>();
        player.Game.Press<PvpMainUI>("Btn_Back");
        Assert.Equal((1, 1), (DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount), DailyDataControl.I.GetData(StrConst.PvpDailyFreeBattleCount)));
        player.Game.Press<BetaModeUI>("btn_Back");
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AWonSurvivalMatchCountsForTheWeeklyRewards()
    {
        StartMatch<SurPvpMainUI>(UIEnum.SurPvp, "Btn_sur");
        WinMatch<SurPvpMatchInfoUI, SurPvpSettleUI>();
        // Unlike a ranked match, this one leads back to the choice of modes and not to its own
        // lobby, so one button less is pressed afterwards.
        LeaveResult<SurPvpSettleUI, BetaModeUI>();
        Assert.Equal((1, 1), (DailyDataControl.I.GetData(StrConst.SurPvpDailyRewardCount), DailyDataControl.I.GetData(StrConst.SurPvpDailyCount)));
        Assert.Equal((1, 1, true), (PvpMatchControl.GetSurPvpWinTime(), PvpMatchControl.SurLastGameWinIsWin, PvpMatchControl.CheckHasRewardObtain()));
        Assert.True(PvpMatchControl.SurGetPvpRankScore() > 1000);
        player.Game.Press<BetaModeUI>("btn_Back");
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void APlayerIsToldIfTheRivalNeverComes()
    {
        StartAtHome();
        // Sets up by hand a player who is outside of a room. No search is sent, so no robot can
        // come to fill the place.
        PvpMatchControl.State = PLayerStateEnum.OutRoom;
        FerroxEntry.GetModule<UIModule>().Show<PvpMatchingUI>();
        // The window may need some frames to open, and the next line needs it.
        player.Game.RunUntil(static () => WindowActions.FindWindow<PvpMatchingUI>() is not null);
        WindowActions.FindWindow<PvpMatchingUI>()!.EnterRoom();
        player.Game.RunUntil(static () => WindowActions.FindWindow<PvpMatchingUI>() is null);
        player.Game.RunUntil(static () => WindowActions.IsMessageShown("Your rival has left"));
        Assert.Equal(PLayerStateEnum.Idle, PvpMatchControl.State);
        Assert.Empty(player.Game.Errors);
    }

    private void StartAtHome()
    {
        player = new PlayerRun(server: service, waits: true);
        player.RestartAndRunUntil(static () => HomeArrival.IsHomeReady);
        // Being at home doesn't yet mean that the connection for matches stands, so it is awaited
        // separately.
        SessionTests.RunUntil(player, static () => PvpMatchControl.IsConnect);
    }

    private void StartMatch<TLobby>(UIEnum screen, string button) where TLobby : BaseUI
    {
        StartAtHome();
        // Both the choice of modes and the mode itself are locked by a mission.
        foreach (var opened in (UIEnum[])[UIEnum.BetaModeUI, screen])
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(opened))!);
        WindowActions.FindWindow<UserStateUI>()!.SwitchBtnList(true);
        player.Game.PressEntryInGroup("btn_vipEnterItem", "btn_MultiPlayer");
        player.Game.Press<BetaModeUI>(button);
        player.Game.Press<TLobby>("Btn_play");
        SessionTests.RunUntil(player, static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // The rest relies on a robot: it needs no second game to end the match.
        Assert.True(PvpMatchControl.IsRobot);
    }

    private void LeaveResult<TResult, TScreen>() where TResult : BaseUI where TScreen : BaseUI
    {
        player.Game.Press<TResult>("Btn_next");
        player.Game.Press<PvpSettleRewardUI>("Btn_Obtain");
        player.Game.RunUntil(static () => WindowActions.FindWindow<TScreen>() is not null);
        // The reward must have been handed over, with nothing left waiting in the temporary
        // packages.
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        Assert.Empty(player.Game.Errors);
    }

    // Destroys all enemies soon after they come, so that the robot has no chance.
    private void WinMatch<TInfo, TResult>() where TInfo : BaseUI where TResult : BaseUI
    {
        // Plays one frame per round until the result window opens, which is the only way out
        // besides a failed check.
        for (var frame = 0; WindowActions.FindWindow<TResult>() is null; frame++)
        {
            Assert.True(frame < MaxFrames, "The match does not end.");
            player.Game.RunFrames();
            // Repeated in each frame, because the ship doesn't exist at first; so it is protected
            // as soon as it appears.
            StageDataManager.RuntimePlayer?.SwitchDivineShield(true);
            // Twice per second. The list is a copy, so enemies can vanish while it is walked
            // through.
            if (frame % 30 == 0)
                Stage_EnemyControl.GetAliveEnemy().ToList().ForEach(static enemy => enemy.runTimeShip!.OnKillSelf());
            // The window is missing before and after the battle, and then there is nothing to
            // compare.
            if (WindowActions.FindWindow<TInfo>() is not { } info)
                continue;
            // Compared in each frame, so a display that lags behind the score by a single frame
            // fails the test.
            Assert.Equal(Utils_String.FormatWithSeparators(PvpMatchControl.CurScore), info.Get<Text>("Text_scoreLeft").Content);
            Assert.Equal(PvpMatchControl.EnemyPlayerData!.nickName, info.Get<Text>("Text_nameRight").Content);
        }
    }
}
