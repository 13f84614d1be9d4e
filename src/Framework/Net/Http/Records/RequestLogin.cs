namespace Ferrox.Net;

/// <summary>Logs the user of a platform in.</summary>
public class RequestLogin : IRequesData
{
    public string? userId;
    public string? userCategory;
    public string? userExt;
    public string? phone;

    /// <summary>The kind of the platform's login; "0" for a tourist.</summary>
    public string? channel;

    /// <summary>The device and the app, as JSON.</summary>
    public string? env;

    public string? packVersion;
    public string? deviceID;
    public string? packId;
    public string? os;
}
