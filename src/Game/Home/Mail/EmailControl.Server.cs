/*
 * Keeps the saved mails in step with the server. Once the social route connects, the login is
 * sent; its answer triggers the request for the list, and the answer to that is merged into Mails
 * by RefreshMailList. A later notice about a single mail takes the same path. Claims and deletions
 * are marked in the saved data first and then reported, and a mail is dropped when the server
 * confirms its removal.
 */
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCommonDef;
using CommonGameModule.PbMsgCode;
using Ferrox.Net;
using Google.Protobuf;

namespace Proj_pavik;

/// <content>The exchange of mails with the server.</content>
public sealed partial class EmailControl
{
    private const int MaxMails = 50;

    public void LoginMail() => Send(new CS_SOCIAL_LOGIN { Token = LoginControl.I.useInfo.Token });

    public void GetSocialMailList() => Send(new CS_SOCIAL_MAIL_LIST { Count = MaxMails });

    public void ReadMail(long[] ids) => SendIfAny(ids, new CS_SOCIAL_MAIL_READ { Id = { ids } });

    /// <summary>Tells the server that the attachments of these mails were taken.</summary>
    public void GetAttachment(long[] ids) => SendIfAny(ids, new CS_SOCIAL_MAIL_ATTACHMENT { Id = { ids } });

    public void DeleteSocialMail(long[] ids) => SendIfAny(ids, new CS_SOCIAL_MAIL_REMOVE { Id = { ids } });

    private static void Send(IMessage request) => NetHelper.Send(request, PbGateRoute.Social);

    /// <summary>
    /// Callers leave out the mails that the game wrote itself, so the list can be empty; then
    /// nothing is sent.
    /// </summary>
    private static void SendIfAny(long[] ids, IMessage request)
    {
        if (ids.Length > 0)
            Send(request);
    }

    private void ListenToServer()
    {
        GateControl.I.AddServerConnectAction(PbGateRoute.Social, LoginMail);
        Listen<SC_SOCIAL_LOGIN>(_ => GetSocialMailList());
        Listen<SC_SOCIAL_MAIL_LIST>(list => RefreshMailList([.. list.Mail]));
        Listen<SC_SOCIAL_MAIL_UPDATE_NTF>(notice => RefreshMailList([notice.Data]));
        Listen<SC_SOCIAL_MAIL_REMOVE>(removed => RemoveSocialMail(removed.Id));
    }

    private void RefreshMailList(PbMailEntity[] told)
    {
        var known = Mails.Count;
        // A mail that is already known keeps its object and takes over the server's values, so
        // only new ids raise the count.
        foreach (var mail in told)
            if (!Mails.TryAdd(mail.Id, new MailData(mail)))
                Mails[mail.Id].CloneEmail(new MailData(mail));
        // Must be worked out before GetMailData removes expired mails: with 10 known, one new and
        // one expired, the count would go from 11 back to 10 and hide the new mail.
        var hasNew = Mails.Count > known;
        // Repeats deletions and claims of which the server doesn't know, because there was no connection.
        DeleteSocialMail(FindMailIds(told, static mail => mail.deleted == 1));
        GetAttachment(FindMailIds(told.Where(static mail => mail.State < (int)PbMailState.MsClaim), static mail => mail.claim_state > MailData.ClaimableState));
        GetMailData();
        RedDotCtr.I.NotifyAll(RedDotType.Mail);
        if (hasNew)
            MsgDispatcher.SendMessage(MyGlobalEventType.RefreshMailRedDot);
    }

    /// <summary>
    /// Each id must already be in Mails, or the lookup throws, so this runs after the merge and
    /// before GetMailData.
    /// </summary>
    private static long[] FindMailIds(IEnumerable<PbMailEntity> told, Func<MailData, bool> isMeant)
        => [.. told.Select(static mail => mail.Id).Where(id => isMeant(Mails[id]))];

    private static void RemoveSocialMail(IEnumerable<long> ids)
    {
        // Ids that are no longer saved, such as those of expired mails, are skipped.
        Rewards.DelUserMail([.. ids.Where(Mails.ContainsKey)]);
        RedDotCtr.I.NotifyAll(RedDotType.Mail);
    }
}
