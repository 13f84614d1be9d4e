namespace Ferrox.Login;

/// <summary>The player's way from no login to an account.</summary>
public abstract class ILoginProcedure
{
    private bool isLogining;

    public static AccountType accountType { get; set; } = AccountType.None;

    /// <summary>The server no longer accepts the login.</summary>
    public static bool IsLoginInvalid { get; set; }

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
