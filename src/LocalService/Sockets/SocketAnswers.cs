/*
 * Turns one request packet into its reply packet. Answer creates the empty reply message from the
 * request's number, and the type of that reply selects the work: the heartbeat gets the time,
 * logins go to Players, and mail requests go to AnswerMail once the sender is known as a player.
 * The outcome is an error code, and the reply's content is only sent along with Ok.
 */
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCommonDef;
using CommonGameModule.PbCore;
using Ferrox.Net;
using Google.Protobuf;
using Pavik.LocalService.Mails;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Sockets;

/// <summary>What the service answers to each message of a game.</summary>
internal sealed class SocketAnswers(Players players, MailRoom mails, TimeProvider clock)
{
    /// <returns>Null for a message that no game sends.</returns>
    /// <exception cref="InvalidProtocolBufferException" />
    public PbPacket? Answer(PbPacket request, GameSocket sender)
    {
        // A reply's number is its request's plus one. The cast can wrap, as 65546 gives 11, so the
        // range of Cmd is tested below before the reply is used.
        var id = unchecked((ushort)(request.Cmd + 1));
        var reply = ProtocolTables.Common.CreateMsgByProtocol(id);
        // Noted before the second lookup, because afterwards reply no longer shows which table it
        // came from.
        var isForMatch = reply is null;
        reply ??= ProtocolTables.Match.CreateMsgByProtocol(id);
        if (reply is null || request.Cmd is < 0 or > ushort.MaxValue)
            return null;
        var error = errcode.Ok;
        switch (reply)
        {
            case SC_SYS_HEARTBEAT heartbeat:
                heartbeat.ServerTime = clock.GetUtcNow().ToUnixTimeMilliseconds();
                break;
            case SC_SOCIAL_LOGIN or SC_CHAT_LOGIN or SC_RELATION_LOGIN or SC_PARTY_LOGIN:
                // They all begin with the same token.
                error = players.LogIn(sender, CS_SOCIAL_LOGIN.Parser.ParseFrom(request.Body).Token);
                break;
            case SC_MATCH_PLAYER_LOGIN:
                var login = CS_MATCH_PLAYER_LOGIN.Parser.ParseFrom(request.Body);
                error = players.LogIn(sender, login.Token, login.Uid);
                break;
            case SC_SOCIAL_MAIL_LIST or SC_SOCIAL_MAIL_READ or SC_SOCIAL_MAIL_ATTACHMENT or SC_SOCIAL_MAIL_REMOVE:
                // The token is checked anew for each mail request, so a login that has been
                // replaced elsewhere gets SysNotLogin.
                if (players.PlayerOf(sender) is { } player)
                    AnswerMail(player, request, reply);
                else
                    error = errcode.SysNotLogin;
                break;
            // Must stand before the match case, or such messages of the match table would get
            // SysServerClosed.
            case var _ when reply.Descriptor.Name.Contains("_GM_", StringComparison.Ordinal):
                error = errcode.SysGmOff;
                break;
            case var _ when isForMatch:
                error = errcode.SysServerClosed;
                break;
        }

        // An error goes out with an empty body, even if the reply was partly filled.
        return new PbPacket { Cmd = id, Error = (int)error, Body = error == errcode.Ok ? reply.ToByteString() : ByteString.Empty };
    }

    private void AnswerMail(long player, PbPacket request, IMessage reply)
    {
        if (reply is SC_SOCIAL_MAIL_LIST list)
        {
            var wanted = CS_SOCIAL_MAIL_LIST.Parser.ParseFrom(request.Body);
            // With 25 mails, Index 20 and Count 10, the reply holds 5 mails, Count 5 and Total 25.
            var all = mails.List(player);
            list.Mail.Add(all.Skip(wanted.Index).Take(wanted.Count));
            (list.Index, list.Count, list.Total) = (wanted.Index, list.Mail.Count, all.Length);
            return;
        }

        // These replies name the same mails in the same fields as their requests.
        reply.MergeFrom(request.Body);
        // The merge has filled Id with the requested mails, so the reply itself tells which ones
        // to mark.
        switch (reply)
        {
            case SC_SOCIAL_MAIL_READ read:
                mails.Mark(player, read.Id, MailState.Read);
                break;
            case SC_SOCIAL_MAIL_ATTACHMENT taken:
                mails.Mark(player, taken.Id, MailState.Claimed);
                break;
            case SC_SOCIAL_MAIL_REMOVE removed:
                mails.Mark(player, removed.Id, MailState.Deleted);
                break;
        }
    }
}
