namespace VexaSDK;

/// <summary>The platform's services for the user: login, ratings, sharing and notices about healthy gaming.</summary>
public sealed partial class AppUserManager : SDKFacade<AppUserManager>
{
    /// <inheritdoc cref="ShowLogin"/>
    public bool ShowLogin_Override() => !AppSetting.IsVersionPackage && ShowLogin();

    /// <inheritdoc cref="LoginComStatic"/>
    public void Login(int inOrOut) => LoginComStatic(inOrOut);
}
