namespace Proj_pavik;

public sealed partial class TempDataManager
{
    /// <summary>The stored mails, by their ids. Changes to this dictionary are saved.</summary>
    public OrderedDictionary<long, MailData> GetUserMailData() => data.UserMailData;

    /// <summary>Adds those mails that aren't stored yet, and saves.</summary>
    public void AddUserMailData(List<MailData> mails)
    {
        foreach (var mail in mails)
            data.UserMailData.TryAdd(mail.id, mail);
        CloudSaveManager.Instance.SaveToCloud();
    }

    public void AddUserMailData(MailData mail) => AddUserMailData([mail]);

    /// <summary>Replaces the mail with the same id, if there is one.</summary>
    public void ChangeUserMail(MailData mail)
    {
        if (data.UserMailData.ContainsKey(mail.id))
            data.UserMailData[mail.id] = mail;
    }

    /// <summary>Replaces all mails by these, and saves.</summary>
    public void SaveUserMailData(IReadOnlyDictionary<long, MailData> mails)
    {
        // Copied first, because the argument may be the same dictionary that is cleared.
        KeyValuePair<long, MailData>[] kept = [.. mails];
        data.UserMailData.Clear();
        foreach (var (id, mail) in kept)
            data.UserMailData[id] = mail;
        CloudSaveManager.Instance.SaveToCloud();
    }

    /// <summary>Deletes mails. Those that the game itself wrote stay saved and marked as deleted, so that the game doesn't write them again.</summary>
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
