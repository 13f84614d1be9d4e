namespace CommonGameModule.User;

/// <summary>The facts about the device and the program that are sent to a lobby.</summary>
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
