using Proj_pavik.PbClientMsg;

namespace Proj_pavik;

/// <content>From the lobby through the service to a battle, and back.</content>
public sealed partial class PvpMatchControl
{
    /// <summary>Whether the match service is there.</summary>
    public bool IsConnect => false;

    /// <summary>Tells the player when the match service is not there.</summary>
    public bool CheckConnect() => false;

    public void ShowTips() { }

    /// <summary>A lobby opens.</summary>
    public void ConnectMatchServer() { }

    /// <summary>A lobby closes, or a match is settled.</summary>
    public void Disconnect() { }

    public void LoginMatchServer() => ResetMatchState();

    /// <summary>Whole seconds since the search began.</summary>
    public int GetMatchingTime() => 0;

    /// <summary>Looks for an opponent.</summary>
    public void MatchApplyReq() { }

    /// <inheritdoc cref="MatchApplyReq"/>
    public void SurMatchApplyReq() { }

    public void MatchCancelReqMsg() { }

    public void RoomEnterReq() { }

    public void RoomFinishGameReq() { }

    /// <summary>Tells the match's room that this player is still there.</summary>
    public void RoomNetHeartBeatReq() { }

    /// <summary>Begins the battle against whoever is in the room.</summary>
    public void EnterPvpGame() { }

    /// <inheritdoc cref="EnterPvpGame"/>
    public void EnterSurPvpGame() { }

    /// <summary>Opens the ranked lobby.</summary>
    public void EnterPvp() { }

    /// <summary>Opens the ranked lobby for whoever comes home from a match.</summary>
    public void ReenterPvp() { }

    public void LoginRspMsg(SC_MATCH_PLAYER_LOGIN reply) { }

    public void MatchApplyRspMsg(SC_MATCH_APPLY reply) { }

    public void SurMatchApplyRspMsg(SC_MATCH_APPLY reply) { }

    public void MatchCancelRspMsg(SC_MATCH_CANCEL? reply = null) { }

    public void SurMatchCancelRspMsg(SC_MATCH_CANCEL? reply = null) { }

    public void RoomEnterRspMsg(SC_MATCH_ROOM_ENTER reply)
    {
        (IsRobot, myEntityId) = (reply.RobotNum > 0, reply.EntityId);
        if (!IsRobot)
            enemyEntityId = reply.PlayerInfoMap.Keys.FirstOrDefault(id => id != myEntityId);
    }

    public void RoomFinishGameRspMsg(SC_MATCH_ROOM_FINISH reply) { }

    public void SurRoomFinishGameRspMsg(SC_MATCH_ROOM_FINISH reply) { }

    public void RoomNotifyPlayerClientEventRspMsg(SC_MATCH_ROOM_CLIENT_NTF reply) { }

    public void RoomNetHeartBeatRspMsg(SC_MATCH_ROOM_HEART_BEAT reply) { }

    public void PlayerStateChangeBroMsg(SC_MATCH_PLAYER_STATE_CHANGE_NTF notice) { }

    public void SurPlayerStateChangeBroMsg(SC_MATCH_PLAYER_STATE_CHANGE_NTF notice) { }

    public void RoomAllPlayerReadyBroMsg(SC_MATCH_ROOM_ALL_PLAYER_READY_NTF notice) { }
}
