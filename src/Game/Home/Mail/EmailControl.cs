namespace Proj_pavik;

/// <summary>The player's mails: those that the game writes itself, and those from the server. All of them are part of the player's saved data.</summary>
public sealed partial class EmailControl : RichControlBase<EmailControl>
{
    private static TempDataManager Rewards => TempDataManager.Instance;

    private static OrderedDictionary<long, MailData> Mails => Rewards.GetUserMailData();

    public override void DefaultListener()
    {
        ListenToServer();
        DebugCostomControl.AddFunction("增加一封邮件", static _ => DebugAddTestMail());
    }

    public override void InitAfterLogin() => GetMailData();

    /// <summary>Removes expired mails, and sorts the others, with unread mails first.</summary>
    public void GetMailData()
    {
        var kept = Mails.Values.Where(static mail => CheckMailExpire(mail.timeExpired))
            .OrderBy(static mail => mail.state).ThenByDescending(static mail => mail.claim_state).ThenByDescending(static mail => mail.timeCreated).ToArray();
        // Red dots call this method often, so the list is rebuilt only if something has changed.
        if (kept.SequenceEqual(Mails.Values))
            return;
        Mails.Clear();
        foreach (var mail in kept)
            Mails.Add(mail.id, mail);
    }

    /// <summary>All mails in the order of the mail box, including deleted ones, which are not shown.</summary>
    public IReadOnlyDictionary<long, MailData> GetAllMail() => Mails;

    /// <summary>The mail with this id; null if it no longer exists.</summary>
    public MailData? GetMailById(long id) => Mails.GetValueOrDefault(id);

    public bool IsMailReaded(long id) => GetMailById(id) is { state: 1 };

    /// <summary>Whether the mail has no attachment, or the player has already taken it.</summary>
    public bool IsAttachmentClaimed(long id) => GetMailById(id) is { } mail && HasNothingToClaim(mail);

    public static bool CheckCanDelete(MailData mail) => mail is { deleted: 0, state: not 0 } && HasNothingToClaim(mail);

    /// <summary>Whether a mail with this expiry time is still valid.</summary>
    public static bool CheckMailExpire(long timeExpired) => ServerControl.GetServerTime() * MillisecondsPerSecond < timeExpired;

    public static bool IsShown(MailData mail) => mail.deleted != 1 && CheckMailExpire(mail.timeExpired);

    public int CountUnreadMails() => Mails.Values.Count(static mail => mail.state != 1 && IsShown(mail));

    public int GetReadableMailCount() => Mails.Values.Count(IsShown);

    /// <summary>Marks the mail as read.</summary>
    public void OpenMailById(long id)
    {
        if (GetMailById(id) is not { state: 0 } mail)
            return;
        mail.state = 1;
        SaveChange(MailOperate.修改读取状态);
        if (mail.local != 1)
            ReadMail([id]);
    }

    public void ShowMailUIById(long id) => FerroxEntry.GetModule<UIModule>().Show<UI.MainMenu.MailUI>(id);

    /// <summary>Takes the attachments of all these mails, or of none if one of them has nothing to take.</summary>
    /// <param name="alsoSendRead">Whether the server is also told that the mails were read.</param>
    public bool TryClaimAttachmentById(long[] ids, bool alsoSendRead)
    {
        MailData[] claimed = [.. ids.Select(GetMailById).OfType<MailData>()];
        if (claimed.Length == 0 || claimed.Any(HasNothingToClaim))
            return false;
        foreach (var mail in claimed)
        {
            mail.state = 1;
            mail.claim_state = MailData.ClaimedState;
        }

        // The marks and the rewards are saved together, before the server is told, so that nothing is lost or given twice if the program ends in between.
        Rewards.AddTempPackages([.. claimed.SelectMany(static mail => GetItemData(mail.attachment))], keepPending: false);
        Rewards.MergePackages();
        SaveChange(MailOperate.修改附件领取);
        long[] told = [.. claimed.Where(static mail => mail.local != 1).Select(static mail => mail.id)];
        if (alsoSendRead)
            ReadMail(told);
        GetAttachment(told);
        Rewards.ShowRewardsUI(ItemWayInfo.Default);
        return true;
    }

    /// <summary>Takes the attachments of all mails, except those for which the player has to watch a video.</summary>
    public bool TryGetAllAttachment() => TryClaimAttachmentById([.. Mails.Values.Where(CanClaim).Select(static mail => mail.id)], alsoSendRead: true);

    /// <summary>Whether the mail has an attachment that the player can take without a video.</summary>
    public static bool CanClaim(MailData mail) => IsShown(mail) && mail.isAD == 0 && !HasNothingToClaim(mail);

    /// <summary>Deletes all these mails, or none of them if one is unread or still has an attachment to take.</summary>
    public bool TryDelecteMailById(IReadOnlyList<long> ids)
    {
        MailData[] deleted = [.. ids.Select(GetMailById).OfType<MailData>()];
        if (!deleted.All(CheckCanDelete))
        {
            Log.Warning($"{MailOperate.删除邮件} - 删除失败，存在未读取或未领取的邮件");
            return false;
        }

        // Deleted mails stay in the save: the game's own until they expire, so that they aren't sent again, and the server's until the server has confirmed.
        foreach (var mail in deleted)
            mail.deleted = 1;
        SaveChange(MailOperate.删除邮件);
        DeleteSocialMail([.. deleted.Where(static mail => mail.local != 1).Select(static mail => mail.id)]);
        return true;
    }

    private static bool HasNothingToClaim(MailData mail) => mail.attachment.Length == 0 || mail.claim_state > MailData.ClaimableState;

    private void SaveChange(MailOperate change)
    {
        Utils_Log.LogActivity($"{change} - 修改邮件数据成功");
        GetMailData();
        CloudSaveManager.Instance.SaveToCloud();
        RedDotCtr.I.NotifyAll(RedDotType.Mail);
    }
}
