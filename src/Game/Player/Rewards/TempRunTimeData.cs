namespace Proj_pavik;

/// <summary>What waits for the player: rewards to be taken, and mails.</summary>
public sealed class TempRunTimeData
{
    /// <summary>In the order in which they came. Windows hold this very list.</summary>
    public readonly List<UserTempPackage> UserTempPackageList = [];

    public readonly OrderedDictionary<long, MailData> UserMailData = [];

    /// <summary>Kept as it was saved.</summary>
    public readonly OrderedDictionary<long, MailData> TestMailData = [];

    public TempRunTimeData() { }

    public TempRunTimeData(TempSaveData saved)
    {
        foreach (var package in (saved.userTempPackageList ?? []).OfType<TempDataForSave>())
            if (STRItemDictionary.QueryObject(package.mItemID) && package.mItemNum >= 0)
                UserTempPackageList.Add(new UserTempPackage(package));
            else
                Log.Error($"A saved reward of {package.mItemNum} of item {package.mItemID} is left out.");
        Read(saved.userMailData, UserMailData);
        Read(saved.testMailData, TestMailData);
    }

    public TempSaveData ToSave() => new()
    {
        userTempPackageList = [.. UserTempPackageList.Select(static package => package.ToSave())],
        userMailData = [.. UserMailData.Values],
        testMailData = [.. TestMailData.Values],
    };

    private static void Read(MailData[]? saved, OrderedDictionary<long, MailData> mails)
    {
        foreach (var mail in (saved ?? []).OfType<MailData>())
            mails[mail.id] = mail;
    }
}
