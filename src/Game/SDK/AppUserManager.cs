using Ferrox.Login;

namespace VexaSDK;

/// <summary>What the platform does for the user.</summary>
public sealed class AppUserManager : SDKFacade<AppUserManager>
{
    /// <summary>The present login, which hears what the platform answers; none before the first.</summary>
    public ILoginProcedure? LoginProcedure
    {
        get => LoginState.Current.Procedure;
        set => LoginState.Current.Procedure = value;
    }

    /// <summary>Whether the player's data is kept in step with the account service.</summary>
    public bool IsUseServer => ILoginProcedure.accountType >= AccountType.Tourist && !ILoginProcedure.IsLoginInvalid;

    public void ShowUpdateDalogStatic() => Route(static sdk => sdk.ShowUpdateDalogStatic(), AppUserAndroid.ShowUpdateDalogStatic);

    /// <summary>The platform's notice on playing in moderation, at the edge of the loading screen; a desktop has none.</summary>
    public void ShowAntiAddiction(bool isTop, float offsetY, string textColor, string text) { }

    public void CloseAntiAddiction() { }

    /// <summary>Asks what the player thinks of the game, if it is time for that, and tells whether it does.</summary>
    [StandIn("ratings")]
    public bool ShowEvaluate_M(Action? closeBackCall) => false;
}
