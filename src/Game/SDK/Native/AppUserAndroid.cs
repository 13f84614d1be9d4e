namespace VexaSDK;

/// <summary>What the native side does for the user.</summary>
internal static class AppUserAndroid
{
    public static void ShowUpdateDalogStatic() => AndroidClass.GameActHelper.Tell("showUpdateDalogStatic");
}
