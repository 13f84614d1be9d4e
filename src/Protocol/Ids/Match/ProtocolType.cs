/*
 * Registers the match messages in a table of their own, so their ids are checked for duplicates
 * only among themselves, not against the common table. The requests have odd ids and their replies
 * the even ones after them, such as 2401 and 2402.
 */
using Ferrox.Net;
using Proj_pavik.PbClientMsg;

namespace Proj_pavik;

/// <summary>The ids of the messages for matches between two players.</summary>
public sealed class ProtocolType : IProtocolType
{
    public ProtocolType()
    {
        RegisterRequest<CS_MATCH_PLAYER_LOGIN, SC_MATCH_PLAYER_LOGIN>(2401);
        RegisterRequest<CS_MATCH_APPLY, SC_MATCH_APPLY>(2405);
        RegisterRequest<CS_MATCH_CANCEL, SC_MATCH_CANCEL>(2407);
        RegisterRequest<CS_MATCH_ROOM_ENTER, SC_MATCH_ROOM_ENTER>(2409);
        RegisterRequest<CS_MATCH_ROOM_FINISH, SC_MATCH_ROOM_FINISH>(2411);
        RegisterRequest<CS_MATCH_ROOM_CLIENT_NTF, SC_MATCH_ROOM_CLIENT_NTF>(2415);
        RegisterRequest<CS_MATCH_ROOM_HEART_BEAT, SC_MATCH_ROOM_HEART_BEAT>(2417);
        // Notices take one id each, so these three can follow each other without gaps.
        RegisterNotice<SC_MATCH_PLAYER_STATE_CHANGE_NTF>(2441);
        RegisterNotice<SC_ROOM_PLAYER_CLIENT_EVENT_NTF>(2442);
        RegisterNotice<SC_MATCH_ROOM_ALL_PLAYER_READY_NTF>(2443);
    }
}
