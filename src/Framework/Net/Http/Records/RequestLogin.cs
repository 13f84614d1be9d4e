namespace Ferrox.Net;

/// <summary>The request to log in to the account service.</summary>
public class RequestLogin : IRequesData
{
    public string? userId;
    public string? userCategory;
    public string? userExt;
    public string? phone;

    /// <summary>The kind of the platform's login; "0" for a tourist.</summary>
    public string? channel;

    /// <summary>Facts about the device and the app, as JSON.</summary>
    public string? env;

    public string? packVersion;
    public string? deviceID;
    public string? packId;
    public string? os;
}
