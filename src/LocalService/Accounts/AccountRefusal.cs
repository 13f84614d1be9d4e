namespace Pavik.LocalService.Accounts;

/// <summary>Thrown if the service understands a request about an account, but refuses it.</summary>
internal sealed class AccountRefusal(AccountError error, string message) : Exception(message)
{
    public AccountError Error => error;
}
