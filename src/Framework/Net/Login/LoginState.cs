namespace Ferrox.Login;

/// <summary>How the player of this game is logged in; the next game begins without a login.</summary>
internal sealed class LoginState
{
    public AccountType AccountType = AccountType.None;
    public bool IsInvalid;
    public ILoginProcedure? Procedure;

    public static LoginState Current => PerGame<LoginState>.Instance;
}
