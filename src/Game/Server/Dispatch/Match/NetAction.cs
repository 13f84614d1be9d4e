/*
 * Routes match messages to PvpMatchControl by their type and, where the two modes have separate
 * handlers, by their Mode. InitAction registers Handle for the match protocol table, and Handle
 * then takes each message through the general dispatcher and the switch. It keeps no state between
 * messages, so whatever a reply changes is kept by the receivers.
 */
using CommonGameModule;
using Ferrox.Net;
using Google.Protobuf;
using Proj_pavik.PbClientMsg;

namespace Proj_pavik;

/// <summary>
/// Passes the messages of the match service on to the listeners of <see cref="CommonMsgDispatcher"/>,
/// and then to <see cref="PvpMatchControl"/>.
/// </summary>
public sealed class NetAction : INetAction
{
    private const int SurvivalMode = 2;

    public override void InitAction() => RegisterHandler(ProtocolTables.MatchTable, Handle);

    private static void Handle(Message message)
    {
        var data = message.GetData<IMessage>();
        // Tells the gate first, because PvpMatchControl asks the gate whether the match service is connected.
        CommonMsgDispatcher.Dispatch(data);
        var match = PvpMatchControl.I;
        // A type without a case here has only gone through the dispatcher; it is dropped silently,
        // as there is no default.
        switch (data)
        {
            case SC_MATCH_PLAYER_LOGIN reply:
                MessageEvents.Raise(reply);
                match.LoginRspMsg(reply);
                break;
            // The case with the Mode must stand before the plain one of the same type: Mode 2
            // stops here, while Mode 1 falls through to MatchApplyRspMsg.
            case SC_MATCH_APPLY { Mode: SurvivalMode } reply:
                match.SurMatchApplyRspMsg(reply);
                break;
            case SC_MATCH_APPLY reply:
                match.MatchApplyRspMsg(reply);
                break;
            case SC_MATCH_CANCEL { Mode: SurvivalMode } reply:
                match.SurMatchCancelRspMsg(reply);
                break;
            case SC_MATCH_CANCEL reply:
                match.MatchCancelRspMsg(reply);
                break;
            case SC_MATCH_ROOM_ENTER reply:
                match.RoomEnterRspMsg(reply);
                break;
            case SC_MATCH_ROOM_FINISH { Mode: SurvivalMode } reply:
                match.SurRoomFinishGameRspMsg(reply);
                break;
            case SC_MATCH_ROOM_FINISH reply:
                match.RoomFinishGameRspMsg(reply);
                break;
            // Tests the Mode inside the case, so that one log line covers both modes.
            case SC_MATCH_PLAYER_STATE_CHANGE_NTF notice:
                CLog.Warning($"ChangeNTF: {notice.Mode}");
                if (notice.Mode == SurvivalMode)
                    match.SurPlayerStateChangeBroMsg(notice);
                else
                    match.PlayerStateChangeBroMsg(notice);
                break;
            case SC_ROOM_PLAYER_CLIENT_EVENT_NTF { Mode: SurvivalMode } notice:
                match.SurRoomPlayerClientEventBroMsg(notice);
                break;
            case SC_ROOM_PLAYER_CLIENT_EVENT_NTF notice:
                match.RoomPlayerClientEventBroMsg(notice);
                break;
            // Not split by Mode, so both modes share this handler.
            case SC_MATCH_ROOM_ALL_PLAYER_READY_NTF notice:
                match.RoomAllPlayerReadyBroMsg(notice);
                break;
        }
    }
}
