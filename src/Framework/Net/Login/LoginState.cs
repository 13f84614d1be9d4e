namespace Ferrox.Login;

/// <summary>The state of the player's login in the current game. Each new game begins without a login.</summary>
internal sealed class LoginState
{
    public AccountType AccountType = AccountType.None;
    public bool IsInvalid;
    public ILoginProcedure? Procedure;

    public static LoginState Current => PerGame<LoginState>.Instance;
}
