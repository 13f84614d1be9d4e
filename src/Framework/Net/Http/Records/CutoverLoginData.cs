namespace Ferrox.Net;

/// <summary>The request to give the data of a tourist (a player without an account) to the account that has logged in.</summary>
public class CutoverLoginData : IRequesData
{
    public string? userId;
    public string? guestUserId;
    public long guestUid;
    public bool keepGuestUserId;
    public string? attachment;
}
