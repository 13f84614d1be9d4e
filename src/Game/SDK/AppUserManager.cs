namespace VexaSDK;

/// <summary>What the platform does for the user.</summary>
public sealed partial class AppUserManager : SDKFacade<AppUserManager>
{
    /// <inheritdoc cref="ShowLogin"/>
    public bool ShowLogin_Override() => !AppSetting.IsVersionPackage && ShowLogin();

    /// <inheritdoc cref="LoginComStatic"/>
    public void Login(int inOrOut) => LoginComStatic(inOrOut);

    /// <summary>The platform's notice on playing in moderation, at the edge of the loading screen; a desktop has none.</summary>
    public void ShowAntiAddiction(bool isTop, float offsetY, string textColor, string text) { }

    public void CloseAntiAddiction() { }

    /// <summary>Asks what the player thinks of the game, if it is time for that, and tells whether it does.</summary>
    [StandIn("ratings")]
    public bool ShowEvaluate_M(Action? closeBackCall) => false;
}
