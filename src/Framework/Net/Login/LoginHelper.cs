namespace CommonGameModule.Login;

/// <summary>The facts about the device and the program that a login sends, and the lobby that the player has chosen.</summary>
public static class LoginHelper
{
    private static LoginSettings Settings => PerGame<LoginSettings>.Instance;

    public static string GetOperatingSystem() => Runtime.Current.Device.SystemDescription;

    public static string GetNetType() => SDKToolManager.Instance.GetNetworkTypeStatic() ?? "";

    public static string GetDeviceID() => Runtime.Current.Device.Id;

    public static string GetDeviceModel() => Runtime.Current.Device.Model;

    /// <summary>Returns the name of the mobile platform; empty on a desktop.</summary>
    public static string GetPlatform() => Runtime.Current.Device.Platform switch
    {
        PlatformKind.Android => "Android",
        PlatformKind.Ios => "IOS",
        _ => "",
    };

    public static string GetAppChannel() => AppInfoManager.Instance.GetAppChannel() ?? "";

    public static string GetCountry() => AppInfoManager.Instance.GetOsCountryCode() ?? "";

    public static string GetPackageName() => AppInfoManager.Instance.GetPackageName() ?? "";

    public static string GetVersionName() => AppInfoManager.Instance.GetVersionName() ?? "";

    /// <summary>Returns Android on every system, because the account service only knows the game as an Android app.</summary>
    public static OSType GetOSType() => OSType.Android;

    /// <summary>Whether the address leads to this machine, so that the game can reach it without a network.</summary>
    public static bool IsLoopbackAddress(string address) => Uri.TryCreate(address, UriKind.Absolute, out var url) && url.IsLoopback;

    public static void SetSelectLobby(int lobby) => Settings.Lobby = lobby;

    public static int GetSelectLobby() => Settings.Lobby;

    public static void SetUserChannel(string? channel) => Settings.UserChannel = channel;

    public static string? GetUserChannerl() => Settings.UserChannel;

    /// <summary>Sets the version that a login reports to the account service. An empty text changes nothing.</summary>
    public static void SetAppVersion(string version)
    {
        if (version.Length > 0)
            Settings.AppVersion = version;
    }

    public static string GetAppVersion() => Settings.AppVersion;

    private sealed class LoginSettings
    {
        public int Lobby;
        public string? UserChannel;
        public string AppVersion = "1.15.0";
    }
}
