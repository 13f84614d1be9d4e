namespace Proj_pavik;

/// <summary>The player's mails: those that the game writes itself, and those that the server sends. All of them are kept with the player's record.</summary>
public sealed partial class EmailControl : RichControlBase<EmailControl>
{
    private static TempDataManager Rewards => TempDataManager.Instance;

    private static OrderedDictionary<long, MailData> Mails => Rewards.GetUserMailData();

    public override void DefaultListener()
    {
        HearServer();
        DebugCostomControl.AddFunction("增加一封邮件", static _ => DebugAddTestMail());
    }

    public override void InitAfterLogin() => GetMailData();

    /// <summary>Drops mails whose time is over, and puts the others in order: what is new first, and then the newest.</summary>
    public void GetMailData()
    {
        var kept = Mails.Values.Where(static mail => CheckMailExpire(mail.timeExpired))
            .OrderBy(static mail => mail.state).ThenByDescending(static mail => mail.claim_state).ThenByDescending(static mail => mail.timeCreated).ToArray();
        // Badges ask often, and the next save keeps the order anyway.
        if (kept.SequenceEqual(Mails.Values))
            return;
        Mails.Clear();
        foreach (var mail in kept)
            Mails.Add(mail.id, mail);
    }

    /// <summary>In the order of the mail box; among them are deleted ones, which are not shown.</summary>
    public IReadOnlyDictionary<long, MailData> GetAllMail() => Mails;

    /// <summary>None once it is gone.</summary>
    public MailData? GetMailById(long id) => Mails.GetValueOrDefault(id);

    public bool IsMailReaded(long id) => GetMailById(id) is { state: 1 };

    /// <summary>Whether there is nothing in it, or nothing any more.</summary>
    public bool IsAttachmentClaimed(long id) => GetMailById(id) is { } mail && IsEmpty(mail);

    public static bool CheckCanDelete(MailData mail) => mail is { deleted: 0, state: not 0 } && IsEmpty(mail);

    /// <summary>Whether a mail that ends then is still there.</summary>
    public static bool CheckMailExpire(long timeExpired) => ServerControl.GetServerTime() * Thousand < timeExpired;

    public static bool IsShown(MailData mail) => mail.deleted != 1 && CheckMailExpire(mail.timeExpired);

    public int CountUnReadedMail() => Mails.Values.Count(static mail => mail.state != 1 && IsShown(mail));

    public int GetReadableMailCount() => Mails.Values.Count(IsShown);

    /// <summary>Marks it as read.</summary>
    public void OpenMailById(long id)
    {
        if (GetMailById(id) is not { state: 0 } mail)
            return;
        mail.state = 1;
        Keep(MailOperate.修改读取状态);
        if (mail.local != 1)
            ReadMail([id]);
    }

    public void ShowMailUIById(long id) => FerroxEntry.GetModule<UIModule>().Show<UI.MainMenu.MailUI>(id);

    /// <summary>Takes what all of them hold, or nothing if one of them is empty.</summary>
    /// <param name="alsoSendRead">Whether the server may not know yet that they were read.</param>
    public bool TryClaimAttachmentById(long[] ids, bool alsoSendRead)
    {
        MailData[] claimed = [.. ids.Select(GetMailById).OfType<MailData>()];
        if (claimed.Length == 0 || claimed.Any(IsEmpty))
            return false;
        foreach (var mail in claimed)
            (mail.state, mail.claim_state) = (1, MailData.IsTaken);
        // One save holds the marks and the rewards, and the server hears of it later: nothing is lost or comes twice, whatever ends the program.
        Rewards.AddTempPackages([.. claimed.SelectMany(static mail => GetItemData(mail.attachment))], keepPending: false);
        Rewards.MergePackages();
        Keep(MailOperate.修改附件领取);
        long[] told = [.. claimed.Where(static mail => mail.local != 1).Select(static mail => mail.id)];
        if (alsoSendRead)
            ReadMail(told);
        GetAttachment(told);
        Rewards.ShowRewardsUI(ItemWayInfo.Default);
        return true;
    }

    /// <summary>Takes what there is in all mails, but for those that ask for a video.</summary>
    public bool TryGetAllAttachment() => TryClaimAttachmentById([.. Mails.Values.Where(CanClaim).Select(static mail => mail.id)], alsoSendRead: true);

    /// <summary>Whether there is something in it that a press is enough for.</summary>
    public static bool CanClaim(MailData mail) => IsShown(mail) && mail.isAD == 0 && !IsEmpty(mail);

    /// <summary>Deletes all of them, or none if one is unread or still holds something.</summary>
    public bool TryDelecteMailById(IReadOnlyList<long> ids)
    {
        MailData[] deleted = [.. ids.Select(GetMailById).OfType<MailData>()];
        if (!deleted.All(CheckCanDelete))
        {
            Log.Warning($"{MailOperate.删除邮件} - 删除失败，存在未读取或未领取的邮件");
            return false;
        }

        // The records stay: one of the game's own until its time is over, so that it does not come again, and one of the server's until that has heard.
        foreach (var mail in deleted)
            mail.deleted = 1;
        Keep(MailOperate.删除邮件);
        DeleteSocialMail([.. deleted.Where(static mail => mail.local != 1).Select(static mail => mail.id)]);
        return true;
    }

    private static bool IsEmpty(MailData mail) => mail.attachment.Length == 0 || mail.claim_state > MailData.Waits;

    private void Keep(MailOperate change)
    {
        Utils_Log.LogActivity($"{change} - 修改邮件数据成功");
        GetMailData();
        CloudSaveManager.Instance.SaveToCloud();
        RedDotCtr.I.NotifyAll(RedDotType.Mail);
    }
}
