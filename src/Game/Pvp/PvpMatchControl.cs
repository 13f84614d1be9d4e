using Proj_pavik.PbClientMsg;

namespace Proj_pavik;

/// <summary>Matches against other players.</summary>
[StandIn("player versus player")]
public sealed class PvpMatchControl : RichControlBase<PvpMatchControl>
{
    public bool IsOnGaming => false;

    public void ResetSurPvpRewards() { }

    public void SetSurPvpWinTime(int count) { }

    /// <summary>Something has happened to the player's ship.</summary>
    public void TriggerEventListener(EventEnum happened) { }

    /// <param name="percent">Of the health.</param>
    public void UpdateMyShipHp(float percent) { }

    /// <inheritdoc cref="UpdateMyShipHp"/>
    public void SurUpdateMyShipHp(float percent) { }

    /// <param name="level">Of the weapon, as it is seen.</param>
    public void UpdateMyFireLv(int level) { }

    /// <inheritdoc cref="UpdateMyFireLv"/>
    public void SurUpdateMyFireLv(int level) { }

    /// <summary>Lets the player choose how to disturb the other one.</summary>
    public void GetInterpereItem() { }

    public void AddCurScore(int score) { }

    public void SurAddCurScore(int score) { }

    /// <summary>Tells the match's room that this player is still there.</summary>
    public void RoomNetHeartBeatReq() { }

    public void LoginRspMsg(SC_MATCH_PLAYER_LOGIN reply) { }

    public void MatchApplyRspMsg(SC_MATCH_APPLY reply) { }

    public void SurMatchApplyRspMsg(SC_MATCH_APPLY reply) { }

    public void MatchCancelRspMsg(SC_MATCH_CANCEL reply) { }

    public void SurMatchCancelRspMsg(SC_MATCH_CANCEL reply) { }

    public void RoomEnterRspMsg(SC_MATCH_ROOM_ENTER reply) { }

    public void RoomFinishGameRspMsg(SC_MATCH_ROOM_FINISH reply) { }

    public void SurRoomFinishGameRspMsg(SC_MATCH_ROOM_FINISH reply) { }

    public void RoomNotifyPlayerClientEventRspMsg(SC_MATCH_ROOM_CLIENT_NTF reply) { }

    public void RoomNetHeartBeatRspMsg(SC_MATCH_ROOM_HEART_BEAT reply) { }

    public void PlayerStateChangeBroMsg(SC_MATCH_PLAYER_STATE_CHANGE_NTF notice) { }

    public void SurPlayerStateChangeBroMsg(SC_MATCH_PLAYER_STATE_CHANGE_NTF notice) { }

    public void RoomPlayerClientEventBroMsg(SC_ROOM_PLAYER_CLIENT_EVENT_NTF notice) { }

    public void SurRoomPlayerClientEventBroMsg(SC_ROOM_PLAYER_CLIENT_EVENT_NTF notice) { }

    public void RoomAllPlayerReadyBroMsg(SC_MATCH_ROOM_ALL_PLAYER_READY_NTF notice) { }

    /// <summary>What the ranked battles have brought.</summary>
    public int GetPvpRankScore() => 0;

    /// <summary>Looks for a match.</summary>
    public void EnterPvp() { }

    /// <summary>Goes on with a match that was left, if there is one.</summary>
    public void ReenterPvp() { }
}
