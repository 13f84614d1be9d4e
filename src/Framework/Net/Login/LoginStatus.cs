namespace Ferrox.Login;

/// <summary>The state of the player's login in the current game. Each new game begins without a login.</summary>
internal sealed class LoginStatus
{
    public AccountType AccountType = AccountType.None;
    public bool IsInvalid;
    public ILoginProcedure? Procedure;

    public static LoginStatus Current => PerGame<LoginStatus>.Instance;
}
