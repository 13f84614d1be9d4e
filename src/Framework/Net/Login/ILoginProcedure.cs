namespace Ferrox.Login;

/// <summary>The base class for the code that logs the player in.</summary>
public abstract class ILoginProcedure
{
    private bool isLogining;

    public static AccountType accountType
    {
        get => LoginStatus.Current.AccountType;
        set => LoginStatus.Current.AccountType = value;
    }

    /// <summary>Whether the server has rejected the login, because it is no longer valid.</summary>
    public static bool IsLoginInvalid
    {
        get => LoginStatus.Current.IsInvalid;
        set => LoginStatus.Current.IsInvalid = value;
    }

    /// <summary>Whether a login or a change of the account is running. Meanwhile the game saves no data.</summary>
    public bool IsLogining
    {
        get => isLogining;
        set
        {
            isLogining = value;
            DataManagerPool.SetDisableGlobalSave(value);
        }
    }

    /// <summary>Called when the server no longer accepts the login.</summary>
    public virtual void LoginInvalid() { }

    /// <summary>Called when the player has given up the platform's account.</summary>
    public virtual void SdkLinginOutCallBack() { }

    /// <inheritdoc cref="LoginInvalid()"/>
    public virtual void LoginInvalid(int code) { }

    /// <param name="url">The address of the account service.</param>
    /// <param name="appVersion">The version that is reported to the service; empty for the usual one.</param>
    public abstract void Init(string url, string appVersion);

    /// <summary>Called with the platform's answer to a login.</summary>
    /// <param name="code">1 if the login was successful.</param>
    public abstract void loginCallback(int code, string userInfo);

    /// <summary>Called with the answer of the platform's own account server.</summary>
    /// <inheritdoc cref="loginCallback"/>
    public virtual void loginCallback3p0(int type, LoginUserData? user) { }
}
