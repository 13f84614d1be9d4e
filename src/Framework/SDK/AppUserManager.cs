namespace VexaSDK;

/// <summary>What the platform does for the user.</summary>
public sealed partial class AppUserManager : SDKFacade<AppUserManager>
{
    /// <inheritdoc cref="ShowLogin"/>
    public bool ShowLogin_Override() => !AppSetting.IsVersionPackage && ShowLogin();

    /// <inheritdoc cref="LoginComStatic"/>
    public void Login(int inOrOut) => LoginComStatic(inOrOut);
}
