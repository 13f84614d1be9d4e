namespace CommonGameModule.User;

/// <summary>The login of a session with a lobby.</summary>
public sealed class RequestLogin
{
    public string? userId;
    public string? userCategory;
    public string? userExt;
    public string? phone;
    public string? channel;
    public string? env;
    public string? packVersion;
    public string? deviceID;
    public string? packId;
    public string? os;
}
