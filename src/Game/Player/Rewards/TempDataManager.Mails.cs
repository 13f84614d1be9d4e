namespace Proj_pavik;

public sealed partial class TempDataManager
{
    /// <summary>The mails themselves, by their ids.</summary>
    public OrderedDictionary<long, MailData> GetUserMailData() => data.UserMailData;

    /// <summary>Keeps those that are new, and saves.</summary>
    public void AddUserMailData(List<MailData> mails)
    {
        foreach (var mail in mails)
            data.UserMailData.TryAdd(mail.id, mail);
        CloudSaveManager.Instance.SaveToCloud();
    }

    public void AddUserMailData(MailData mail) => AddUserMailData([mail]);

    /// <summary>Takes the place of the mail with its id, if there is one.</summary>
    public void ChangeUserMail(MailData mail)
    {
        if (data.UserMailData.ContainsKey(mail.id))
            data.UserMailData[mail.id] = mail;
    }

    /// <summary>These mails take the place of all, and are saved.</summary>
    public void SaveUserMailData(IReadOnlyDictionary<long, MailData> mails)
    {
        // They may be the very ones that are cleared.
        KeyValuePair<long, MailData>[] kept = [.. mails];
        data.UserMailData.Clear();
        foreach (var (id, mail) in kept)
            data.UserMailData[id] = mail;
        CloudSaveManager.Instance.SaveToCloud();
    }

    /// <summary>Mails that the game itself wrote stay, marked as deleted, so that they do not come again.</summary>
    public void DelUserMail(params ReadOnlySpan<long> mailIds)
    {
        foreach (var mailId in mailIds)
        {
            if (!data.UserMailData.TryGetValue(mailId, out var mail))
            {
                CLog.Error("删除邮件ID不存在");
                continue;
            }

            mail.deleted = 1;
            if (mail.local != 1)
                data.UserMailData.Remove(mailId);
        }

        CloudSaveManager.Instance.SaveToCloud();
    }
}
