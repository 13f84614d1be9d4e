namespace CommonGameModule.User;

/// <summary>The device and the program, as a lobby hears of them.</summary>
public class LoginExt
{
    public string? os;
    public string? network;
    public string? device;
    public string? appver;
    public string? deviceModel;
    public string? nickName;
    public string? platform;
    public string? channel;
    public string? country;
}
