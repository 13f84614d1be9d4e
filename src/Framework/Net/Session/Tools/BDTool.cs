using CommonGameModule.Login;

namespace CommonGameModule.User;

/// <summary>Facts about the device and the app for the messages of a session; unknown facts are empty.</summary>
public static class BDTool
{
    public static string GetNetType() => LoginHelper.GetNetType();

    public static string GetPackageName() => LoginHelper.GetPackageName();

    public static OSType GetOSType() => OSType.Android;

    public static string GetVersionName() => LoginHelper.GetVersionName();

    public static string GetDeviceModel() => LoginHelper.GetDeviceModel();

    /// <summary>Returns the name of the mobile platform; empty on a desktop.</summary>
    public static string GetPlatform() => LoginHelper.GetPlatform();

    /// <summary>Returns the version of the session's protocol, which does not depend on the app's version.</summary>
    public static string GetAppVersion() => "1.0.0";

    public static string GetOperatingSystem() => LoginHelper.GetOperatingSystem();

    public static string GetCountry() => LoginHelper.GetCountry();

    public static string GetAppChannel() => LoginHelper.GetAppChannel();

    public static string GetDeviceID() => LoginHelper.GetDeviceID();
}
