namespace Proj_pavik;

/// <summary>The data of <see cref="TempDataManager"/>: rewards that wait to be given, and mails.</summary>
public sealed class TempRunTimeData
{
    /// <summary>The waiting rewards, in the order in which they were added. Windows use this same list.</summary>
    public readonly List<UserTempPackage> UserTempPackageList = [];

    public readonly OrderedDictionary<long, MailData> UserMailData = [];

    /// <summary>Mails that this version of the game doesn't use. They are saved again unchanged.</summary>
    public readonly OrderedDictionary<long, MailData> TestMailData = [];

    public TempRunTimeData() { }

    public TempRunTimeData(TempSaveData saved)
    {
        foreach (var package in (saved.userTempPackageList ?? []).OfType<TempDataForSave>())
            if (STRItemDictionary.QueryObject(package.mItemID) && package.mItemNum >= 0)
                UserTempPackageList.Add(new UserTempPackage(package));
            else
                Log.Error($"The game ignores a saved reward of {package.mItemNum} of item {package.mItemID}, "
                    + "because there is no such item or the count is negative.");
        AddSavedMails(saved.userMailData, UserMailData);
        AddSavedMails(saved.testMailData, TestMailData);
    }

    public TempSaveData ToSave() => new()
    {
        userTempPackageList = [.. UserTempPackageList.Select(static package => package.ToSave())],
        userMailData = [.. UserMailData.Values],
        testMailData = [.. TestMailData.Values],
    };

    private static void AddSavedMails(MailData[]? saved, OrderedDictionary<long, MailData> mails)
    {
        foreach (var mail in (saved ?? []).OfType<MailData>())
            mails[mail.id] = mail;
    }
}
