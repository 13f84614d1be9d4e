namespace Ferrox.Net;

/// <summary>Gives a tourist's data to the account that has logged in.</summary>
public class CutoverLoginData : IRequesData
{
    public string? userId;
    public string? guestUserId;
    public long guestUid;
    public bool keepGuestUserId;
    public string? attachment;
}
