using System.Collections;
using CommonGameModule.PbMsgCode;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>The way from the lobby into a match: the search for an opponent, the room on the match service, and the start of the battle.</content>
public sealed partial class PvpMatchControl
{
    private const float AnswerTimeoutSeconds = 5;

    private bool isLobbyOpen;
    private float matchingTime;

    /// <summary>Seconds until the game gives up a request for an opponent or a room; null while it waits for no answer.</summary>
    private float? answerSecondsLeft;

    /// <summary>Whether the game is connected to the match service.</summary>
    public bool IsConnect => GateControl.I.IsServerConnected(PbGateRoute.Match);

    /// <summary>Returns whether the game is connected to the match service. If not, tells the player.</summary>
    public bool CheckConnect()
    {
        if (!IsConnect)
            ShowTips();
        return IsConnect;
    }

    public void ShowTips() => EasyFunction.ShowMessage(LangText.GetText("Pvp_Connection"));

    /// <summary>Called when the player opens a lobby.</summary>
    public void ConnectMatchServer()
    {
        if (isLobbyOpen)
            return;
        isLobbyOpen = true;
        UpdateManager.AddHandle(UpdateMatchingTime);
    }

    /// <summary>Called when the player closes a lobby, and when a match is settled.</summary>
    public void Disconnect()
    {
        // If the game did not leave the search, the match service would go on looking for an opponent.
        if (IsWaitMatchRsp)
            CancelSearch();
        isLobbyOpen = false;
        UpdateManager.RemoveHandle(UpdateMatchingTime);
        ResetMatchState();
    }

    /// <summary>Returns how many seconds the search has taken so far.</summary>
    public int GetMatchingTime() => (int)matchingTime;

    /// <summary>Looks for an opponent.</summary>
    public void MatchApplyReq() => StartSearch(MatchKind.Ranked);

    /// <inheritdoc cref="MatchApplyReq"/>
    public void SurMatchApplyReq() => StartSearch(MatchKind.Survival);

    public void MatchCancelReqMsg()
    {
        if (IsConnect)
            NetHelperMgr.Send_Match(new CS_MATCH_CANCEL());
        else
            MatchCancelRspMsg();
    }

    public void RoomEnterReq()
    {
        answerSecondsLeft = AnswerTimeoutSeconds;
        NetHelperMgr.Send_Match(new CS_MATCH_ROOM_ENTER { RoomId = RoomId });
    }

    public void RoomFinishGameReq()
    {
        if (IsConnect)
            NetHelperMgr.Send_Match(new CS_MATCH_ROOM_FINISH());
    }

    /// <summary>Tells the match service that this player is still connected.</summary>
    public void RoomNetHeartBeatReq()
    {
        if (IsConnect && State == PLayerStateEnum.InRoom && IsOnGaming)
            NetHelperMgr.Send_Match(new CS_MATCH_ROOM_HEART_BEAT());
    }

    /// <summary>Begins the battle against the opponent in the room.</summary>
    public void EnterPvpGame() => EnterBattle(MatchKind.Ranked);

    /// <inheritdoc cref="EnterPvpGame"/>
    public void EnterSurPvpGame() => EnterBattle(MatchKind.Survival);

    /// <summary>Opens the ranked lobby.</summary>
    public void EnterPvp() => UIModule.Show<PvpMainUI>();

    /// <summary>Opens the ranked lobby again when the player comes home from a match and wants to fly another one.</summary>
    public void ReenterPvp()
    {
        if (!NeedRetnter)
            return;
        UIModule.Show<ChallengeUI>();
        EnterPvp();
        NeedRetnter = false;
    }

    public void LoginRspMsg(SC_MATCH_PLAYER_LOGIN reply)
    {
        CLog.Warning($"{reply.RoomId},{reply.State}");
        // The connection was only lost for a moment, and the match still runs or is about to begin.
        if (reply.State == PLayerStateEnum.InRoom && reply.RoomId == RoomId && (IsOnGaming || BattleState == PvpBattleState.unKnown))
        {
            State = PLayerStateEnum.InRoom;
            return;
        }

        RoomId = reply.RoomId;
        State = reply.State;
        switch (reply.State)
        {
            case PLayerStateEnum.OutRoom or PLayerStateEnum.InRoom:
                CancelSearch();
                break;
            case PLayerStateEnum.Matching:
                MatchCancelReqMsg();
                break;
            default:
                RoomId = 0;
                EasyFunction.TryCloseView<PvpMatchingUI>();
                break;
        }
    }

    public void MatchApplyRspMsg(SC_MATCH_APPLY reply)
    {
        // The player has given up the search in the meantime, and the service already knows.
        if (!IsWaitMatchRsp)
            return;
        State = PLayerStateEnum.Matching;
        Mode = reply.Mode;
        IsWaitMatchRsp = false;
        answerSecondsLeft = null;
        matchingTime = 0;
        UIModule.Show<PvpMatchingUI>();
    }

    public void SurMatchApplyRspMsg(SC_MATCH_APPLY reply) => MatchApplyRspMsg(reply);

    public void MatchCancelRspMsg(SC_MATCH_CANCEL? reply = null)
    {
        State = PLayerStateEnum.Idle;
        RoomId = 0;
        UIModule.GetUI<PvpMatchingUI>()?.CancleMatching();
    }

    public void SurMatchCancelRspMsg(SC_MATCH_CANCEL? reply = null) => MatchCancelRspMsg(reply);

    public void RoomEnterRspMsg(SC_MATCH_ROOM_ENTER reply)
    {
        CLog.Warning(nameof(RoomEnterRspMsg));
        if (BattleState != PvpBattleState.unKnown)
            return;
        answerSecondsLeft = null;
        IsRobot = reply.RobotNum > 0;
        myEntityId = reply.EntityId;
        EnemyPlayerData = null;
        if (IsRobot)
        {
            ConfigRobot();
            MatchKind.FromMode(Mode).ResetDefeatStreak();
        }
        else if (reply.PlayerInfoMap.FirstOrDefault(player => player.Key != myEntityId) is { Value: { } told } other)
        {
            enemyEntityId = other.Key;
            EnemyPlayerData = ParseOpponent(told);
        }

        if (EnemyPlayerData is null)
            CancelSearchWithMessage();
        else
            UIModule.GetUI<PvpMatchingUI>()?.EnterRoom();
    }

    public void RoomFinishGameRspMsg(SC_MATCH_ROOM_FINISH reply)
    {
        CLog.Warning(nameof(RoomFinishGameRspMsg));
        State = PLayerStateEnum.Idle;
        EasyFunction.TryCloseView<PvpMatchingUI>();
    }

    public void SurRoomFinishGameRspMsg(SC_MATCH_ROOM_FINISH reply) => RoomFinishGameRspMsg(reply);

    public void PlayerStateChangeBroMsg(SC_MATCH_PLAYER_STATE_CHANGE_NTF notice)
    {
        CLog.Warning($"{nameof(PlayerStateChangeBroMsg)},{notice.RoomId},{notice.State}");
        State = notice.State;
        RoomId = notice.RoomId;
        Mode = notice.Mode;
        if (State == PLayerStateEnum.OutRoom && BattleState == PvpBattleState.unKnown)
            UpdateManager.Instance.StartRoutine(EnterFoundRoom());
    }

    public void SurPlayerStateChangeBroMsg(SC_MATCH_PLAYER_STATE_CHANGE_NTF notice) => PlayerStateChangeBroMsg(notice);

    public void RoomAllPlayerReadyBroMsg(SC_MATCH_ROOM_ALL_PLAYER_READY_NTF notice)
    {
        CLog.Warning(nameof(RoomAllPlayerReadyBroMsg));
        StartCheatChecks();
        if (UIModule.GetUI<PvpMatchingUI>() is { isInstance: true } search)
            search.AllReady();
    }

    private static void SendMatchLogin()
        => NetHelperMgr.Send_Match(new CS_MATCH_PLAYER_LOGIN { Token = LoginControl.I.useInfo.Token, Uid = LoginControl.I.Uid });

    private void StartSearch(MatchKind kind)
    {
        if (!CheckConnect())
            return;
        if (State != PLayerStateEnum.Idle)
        {
            Utils_Log.LogWarning($"当前状态不对：{State}");
            return;
        }

        IsWaitMatchRsp = true;
        answerSecondsLeft = AnswerTimeoutSeconds;
        MyPlayerData = CreatePvpPlayerData(kind);
        NetHelperMgr.Send_Match(CreateSearchRequest(kind.Mode, MyPlayerData));
    }

    /// <summary>Gives up the search, or the room that the service has found.</summary>
    public void CancelSearch()
    {
        RoomFinishGameReq();
        State = PLayerStateEnum.Idle;
        RoomId = 0;
        IsWaitMatchRsp = false;
        answerSecondsLeft = null;
        EasyFunction.TryCloseView<PvpMatchingUI>();
    }

    // Waits for the search window, which may still be loading. If the player has closed it, the room is given up.
    private IEnumerator EnterFoundRoom()
    {
        while (State == PLayerStateEnum.OutRoom && UIModule.GetUI<PvpMatchingUI>() is { isInstance: false })
            yield return null;
        if (State != PLayerStateEnum.OutRoom)
            yield break;
        if (UIModule.GetUI<PvpMatchingUI>() is not { } search)
        {
            CancelSearch();
            yield break;
        }

        search.SuccessMatch();
        RoomEnterReq();
    }

    private void EnterBattle(MatchKind kind)
    {
        State = PLayerStateEnum.InRoom;
        kind.RecordMatchStart();
        ResetNotRecivedMsgCountdown();
        ResetNotSendMsgCountdown();
        isDisconnectReported = false;
        // The player pays before HomeControl.EnterBattle, because this method saves the game, and the next save only comes when the match is settled.
        if (kind.RemainingFreeBattles > 0)
            DailyDataControl.AddData(kind.DailyBattleCountKey, 1);
        else
            UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_竞技模式挑战, ""), kind.GetBattlePrice(), showLack: true);
        HomeControl.I.EnterBattle(kind.MissionId, [.. kind.GetSelectedSupportItemIds() ?? []], kind.BattleMode, kind.LobbyScreen);
        if (IsRobot && RobotConfig is { } robot)
            GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.PvpBot, $"{robot.id}", $"{robot.RobotStrength}");
    }

    private void UpdateMatchingTime()
    {
        if (State == PLayerStateEnum.Matching)
            matchingTime += Time.UnscaledDelta;
        answerSecondsLeft -= Time.UnscaledDelta;
        // If the connection is lost, the service stops looking for an opponent.
        if (answerSecondsLeft <= 0 || (State == PLayerStateEnum.Matching && !IsConnect))
            CancelSearchWithMessage();
    }

    private void CancelSearchWithMessage()
    {
        ShowTips();
        CancelSearch();
    }
}
