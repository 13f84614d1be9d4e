namespace Pavik.LocalService.Accounts;

/// <summary>Thrown if the service understands a request about an account, but refuses it.</summary>
internal sealed class AccountRefusedException(AccountError error, string message) : Exception(message)
{
    public AccountError Error => error;
}
