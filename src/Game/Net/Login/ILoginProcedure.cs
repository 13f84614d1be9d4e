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
}
