namespace VexaSDK;

/// <summary>The user who is logged in with the platform's account server.</summary>
public sealed class SDKLoginInfo
{
    public List<AccountInfo>? accountInfo;
    public string? status;
    public string? token;
    public string? userId;
    public UserInfo? userInfo;

    /// <summary>One of the ways in which the user can log in.</summary>
    public sealed class AccountInfo
    {
        public string? name;
        public string? openId;
        public int subType;
        public int type;
        public string? unionId;
    }

    public sealed class UserInfo
    {
        public string? deviceId;
        public string? fsLogin;
        public string? icon;
        public string? loginDays;
        public string? openId;
        public string? userName;
        public string? userType;
        public bool visitorFlag;
    }
}
