namespace Proj_pavik;

/// <summary>Rewards that wait to be given, and mails, in the form in which they are saved.</summary>
public sealed class TempSaveData
{
    public TempDataForSave[]? userTempPackageList;
    public MailData[]? userMailData;
    public MailData[]? testMailData;
}
