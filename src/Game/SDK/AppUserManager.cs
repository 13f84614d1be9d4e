namespace VexaSDK;

/// <summary>What the platform does for the user.</summary>
public sealed partial class AppUserManager : SDKFacade<AppUserManager>
{
    /// <inheritdoc cref="ShowLogin"/>
    public bool ShowLogin_Override() => !AppSetting.IsVersionPackage && ShowLogin();

    /// <inheritdoc cref="LoginComStatic"/>
    public void Login(int inOrOut) => LoginComStatic(inOrOut);

    /// <summary>Asks what the player thinks of the game, if it is time for that, and tells whether it does.</summary>
    [StandIn("ratings")]
    public bool ShowEvaluate_M(Action? closeBackCall) => false;
}
