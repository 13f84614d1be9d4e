using System.Text.Json.Serialization;

namespace Ferrox.Login;

/// <summary>The user as the platform knows him; kept between runs, but for the password.</summary>
public sealed class LoginUserData
{
    /// <summary>The <see cref="type"/> of somebody who has no account, and is known by his device.</summary>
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

    /// <summary>His number with the account service, which the platform does not know: what he has on the device lies under it.</summary>
    public string? uid;
}
