namespace Ferrox.Login;

/// <summary>The kind of the player's login. The player's data is only saved on the device for <see cref="None"/> and the kinds after it.</summary>
public enum AccountType
{
    TryGame = 1,
    OnlyLogin = 2,
    None = 10,
    Tourist = 11,
    Account = 12,
}
