using Ferrox.Login;

namespace VexaSDK;

// How the player is logged in.
public sealed partial class AppUserManager
{
    /// <summary>The present login, which hears what the platform answers; none before the first.</summary>
    public ILoginProcedure? LoginProcedure
    {
        get => LoginState.Current.Procedure;
        set => LoginState.Current.Procedure = value;
    }

    /// <summary>Whether the player's data is kept in step with the account service.</summary>
    public bool IsUseServer => ILoginProcedure.accountType >= AccountType.Tourist && !ILoginProcedure.IsLoginInvalid;

    /// <summary>A message of the native side: how a login went.</summary>
    public void loginCallback(string data) { }
}
