/*
 * Answers a game's request through a callback instead of a return value. AnswerRequest derives the
 * reply's number and looks it up in two tables: a hit in the common one is filled by FillReply and
 * sent at once, a hit in the match one goes to AnswerMatchRequest, which hands the callback on to
 * the MatchService. Logins and the sender's identity come from PlayerConnections, and mails from
 * MailService.
 */
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCommonDef;
using CommonGameModule.PbCore;
using Ferrox.Net;
using Google.Protobuf;
using Pavik.LocalService.Mails;
using Pavik.LocalService.Matches;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Sockets;

/// <summary>Answers the messages that games send over their WebSocket.</summary>
internal sealed class SocketRequestHandler(PlayerConnections players, MailService mails, MatchService matches, TimeProvider clock)
{
    /// <param name="send">Called with the answer.</param>
    /// <returns>False for an unknown message.</returns>
    /// <exception cref="InvalidProtocolBufferException" />
    public bool AnswerRequest(PbPacket request, ClientConnection sender, Action<PbPacket> send)
    {
        // The highest number is excluded as well, so that adding one cannot overflow: 65534 still
        // gives 65535.
        if (request.Cmd is < 0 or >= ushort.MaxValue)
            return false;
        var id = (ushort)(request.Cmd + 1);
        // Comes before the lookup, so heartbeats and unknown messages in range count as activity
        // too.
        matches.RecordActivity(sender);
        // The common table wins if both know the number. A body that cannot be parsed throws
        // before anything is sent.
        if (ProtocolTables.CommonTable.CreateMsgByProtocol(id) is { } reply)
            Send((int)FillReply(request, sender, reply), reply);
        else if (ProtocolTables.MatchTable.CreateMsgByProtocol(id) is { } matchReply)
            AnswerMatchRequest(request, sender, matchReply, error => Send((int)error, matchReply));
        else
            return false;
        return true;

        // Takes an int because the common and match replies use different enums, errcode and
        // Errcode. The answer is serialized only when this is called, so it must be complete by
        // then; with an error its content is left out.
        void Send(int error, IMessage answer) => send(new PbPacket { Cmd = id, Error = error, Body = error == 0 ? answer.ToByteString() : ByteString.Empty });
    }

    private errcode FillReply(PbPacket request, ClientConnection sender, IMessage reply)
    {
        switch (reply)
        {
            case SC_SYS_HEARTBEAT heartbeat:
                heartbeat.ServerTime = clock.GetUtcNow().ToUnixTimeMilliseconds();
                return errcode.Ok;
            case SC_SOCIAL_LOGIN or SC_CHAT_LOGIN or SC_RELATION_LOGIN or SC_PARTY_LOGIN:
                // All these requests have the token in the same field.
                return players.LogIn(sender, CS_SOCIAL_LOGIN.Parser.ParseFrom(request.Body).Token);
            case SC_SOCIAL_MAIL_LIST or SC_SOCIAL_MAIL_READ or SC_SOCIAL_MAIL_ATTACHMENT or SC_SOCIAL_MAIL_REMOVE:
                // GetPlayerId asks the accounts about the token again, so an old login stops
                // working here once the account has logged in elsewhere.
                if (players.GetPlayerId(sender) is not { } player)
                    return errcode.SysNotLogin;
                AnswerMailRequest(player, request, reply);
                return errcode.Ok;
            // Has to precede the default, which would otherwise answer with SysDeveloping.
            case var _ when reply.Descriptor.Name.Contains("_GM_", StringComparison.Ordinal):
                return errcode.SysGmOff;
            default:
                // Features such as the shop and tasks run in the game itself, which never asks this server about them.
                return errcode.SysDeveloping;
        }
    }

    private void AnswerMatchRequest(PbPacket request, ClientConnection sender, IMessage reply, Action<Errcode> send)
    {
        // A login takes two steps: the token and player number are checked here, and after success
        // the request still continues to the MatchService, which gives the actual answer.
        if (reply is SC_MATCH_PLAYER_LOGIN)
        {
            var login = CS_MATCH_PLAYER_LOGIN.Parser.ParseFrom(request.Body);
            // Fails for a token without an owner, for a Uid that is not the owner's, and for a
            // connection that already belongs to another player.
            if (players.LogIn(sender, login.Token, login.Uid) != errcode.Ok)
            {
                send(Errcode.MatchAuthenticationFailed);
                return;
            }
        }

        // Applies to each match message, not just the login; without a valid player the
        // MatchService never sees the request.
        if (players.GetPlayerId(sender) is { } account)
            matches.AnswerRequest(request.Body, account, sender, reply, send);
        else
            send(Errcode.MatchNotLogin);
    }

    private void AnswerMailRequest(long player, PbPacket request, IMessage reply)
    {
        if (reply is SC_SOCIAL_MAIL_LIST list)
        {
            var wanted = CS_SOCIAL_MAIL_LIST.Parser.ParseFrom(request.Body);
            var all = mails.GetMails(player);
            // An Index past the end gives an empty list, while Total still reports all mails: 25
            // mails with Index 30 give Count 0 and Total 25.
            list.Mail.Add(all.Skip(wanted.Index).Take(wanted.Count));
            list.Index = wanted.Index;
            list.Count = list.Mail.Count;
            list.Total = all.Length;
            return;
        }

        // The reply names the same mails as the request, in the same fields, so the request's content can be copied.
        reply.MergeFrom(request.Body);
        // Id now holds the numbers copied from the request, and the type of the reply alone
        // decides the new state.
        switch (reply)
        {
            case SC_SOCIAL_MAIL_READ read:
                mails.SetMailStates(player, read.Id, MailState.Read);
                break;
            case SC_SOCIAL_MAIL_ATTACHMENT taken:
                mails.SetMailStates(player, taken.Id, MailState.Claimed);
                break;
            case SC_SOCIAL_MAIL_REMOVE removed:
                mails.SetMailStates(player, removed.Id, MailState.Deleted);
                break;
        }
    }
}
