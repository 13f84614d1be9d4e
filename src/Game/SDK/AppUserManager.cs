namespace VexaSDK;

/// <summary>What the platform does for the user.</summary>
public sealed partial class AppUserManager : SDKFacade<AppUserManager>
{
    public void ShowUpdateDalogStatic() => Route(static sdk => sdk.ShowUpdateDalogStatic(), AppUserAndroid.ShowUpdateDalogStatic);

    /// <summary>Whether players can log in with the platform; a desktop has no such login.</summary>
    public bool ShowLogin() => Route(static sdk => sdk.ShowLogin(), AppUserAndroid.ShowLogin);

    /// <inheritdoc cref="ShowLogin"/>
    public bool ShowLogin_Override() => !AppSetting.IsVersionPackage && ShowLogin();

    /// <inheritdoc cref="LoginComStatic"/>
    public void Login(int inOrOut) => LoginComStatic(inOrOut);

    /// <summary>Has the player log in with the platform, or change his account there; the answer comes to <see cref="loginCallback"/>.</summary>
    public void LoginComStatic(int inOrOut) => Route(sdk => sdk.LoginComStatic(inOrOut), () => AppUserAndroid.LoginComStatic(inOrOut));

    /// <summary>Who is logged in with the platform, as JSON.</summary>
    public string? ServerLoginGetUserInfoStatic() => Route(static sdk => sdk.ServerLoginGetUserInfoStatic(), AppUserAndroid.ServerLoginGetUserInfoStatic);

    public void DoAccountLoginOffStatic() => Route(static sdk => sdk.DoAccountLoginOffStatic(), AppUserAndroid.DoAccountLoginOffStatic);

    /// <summary>From which age on the game is meant to be played; 0 where nobody asks.</summary>
    public int GetUnderAgeLimitLevelStatic() => Route(static sdk => sdk.GetUnderAgeLimitLevelStatic(), AppUserAndroid.GetUnderAgeLimitLevelStatic);

    public void ShowEligibleAgeAlertStatic() => Route(static sdk => sdk.ShowEligibleAgeAlertStatic(), AppUserAndroid.ShowEligibleAgeAlertStatic);

    /// <summary>The platform's notice on playing in moderation, at the edge of the loading screen; a desktop has none.</summary>
    public void ShowAntiAddiction(bool isTop, float offsetY, string textColor, string text) { }

    public void CloseAntiAddiction() { }

    /// <summary>Asks what the player thinks of the game, if it is time for that, and tells whether it does.</summary>
    [StandIn("ratings")]
    public bool ShowEvaluate_M(Action? closeBackCall) => false;
}
