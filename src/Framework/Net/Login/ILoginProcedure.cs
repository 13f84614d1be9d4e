namespace Ferrox.Login;

/// <summary>The player's way from no login to an account.</summary>
public abstract class ILoginProcedure
{
    private bool isLogining;

    public static AccountType accountType
    {
        get => LoginState.Current.AccountType;
        set => LoginState.Current.AccountType = value;
    }

    /// <summary>The server no longer accepts the login.</summary>
    public static bool IsLoginInvalid
    {
        get => LoginState.Current.IsInvalid;
        set => LoginState.Current.IsInvalid = value;
    }

    /// <summary>True from the begin of a login or a switch to its end, however it ends; nothing is saved meanwhile.</summary>
    public bool IsLogining
    {
        get => isLogining;
        set
        {
            isLogining = value;
            DataManagerPool.SetDisableGlobalSave(value);
        }
    }

    /// <summary>The server no longer accepts the login.</summary>
    public virtual void LoginInvalid() { }

    /// <summary>The player has left his account with the platform.</summary>
    public virtual void SdkLinginOutCallBack() { }

    /// <inheritdoc cref="LoginInvalid()"/>
    public virtual void LoginInvalid(int code) { }

    /// <param name="url">Where the account service is.</param>
    /// <param name="appVersion">Empty for the usual one.</param>
    public abstract void Init(string url, string appVersion);

    /// <summary>The platform's answer to a login.</summary>
    /// <param name="code">1 when it went well.</param>
    public abstract void loginCallback(int code, string userInfo);

    /// <summary>The answer of the platform's own account server.</summary>
    /// <inheritdoc cref="loginCallback"/>
    public virtual void loginCallback3p0(int type, LoginUserData? user) { }
}
