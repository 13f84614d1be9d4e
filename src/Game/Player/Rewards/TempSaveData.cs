namespace Proj_pavik;

/// <summary>Rewards that wait, and mails, as they are saved.</summary>
public sealed class TempSaveData
{
    public TempDataForSave[]? userTempPackageList;
    public MailData[]? userMailData;
    public MailData[]? testMailData;
}
