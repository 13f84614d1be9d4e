using System.Text.Json.Serialization;

namespace Ferrox.Login;

/// <summary>The platform's data about the user. It is saved for the next start, except for the password.</summary>
public sealed class LoginUserData
{
    /// <summary>The <see cref="type"/> of a user without an account, who is recognised by the device.</summary>
    public const string Tourist = "0";

    public string? userId;
    public string? userName;

    [JsonIgnore]
    public string? password;

    public string? nickName;
    public string? icon;
    public string? phone;
    public string? age;
    public string? gender;
    public string? email;
    public string? type;
    public string? openId;
    public string? unionId;
    public string? qq_vipLevel;
    public string? qq_yellowVipLevel;
    public string? city;
    public string? province;
    public string? country;
    public string? lon;
    public string? lat;
    public string? app_version;
    public string? app_name;
    public string? plat;
    public string? ext;
    public string? deviceId;

    /// <summary>The user's number with the account service, which the platform does not know; it names the folder of the user's data on this device.</summary>
    public string? uid;
}
