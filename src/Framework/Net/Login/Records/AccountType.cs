namespace Ferrox.Login;

/// <summary>How the player is known to the account service; from <see cref="None"/> up the data is kept on the device.</summary>
public enum AccountType
{
    TryGame = 1,
    OnlyLogin = 2,
    None = 10,
    Tourist = 11,
    Account = 12,
}
