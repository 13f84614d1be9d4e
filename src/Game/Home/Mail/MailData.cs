namespace Proj_pavik;

/// <summary>A mail to the player.</summary>
public sealed class MailData
{
    public long id;
    public int form;
    public string title = "";
    public string body = "";
    public string attachment = "";
    public int state;
    public long timeCreated;
    public long timeExpired;
    public int claim_state;
    public int deleted;

    /// <summary>1 for mails that the game itself wrote.</summary>
    public int local;

    public int isAD;
}
