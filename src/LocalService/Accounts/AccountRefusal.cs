namespace Pavik.LocalService.Accounts;

/// <summary>A request that the service understands but does not carry out.</summary>
internal sealed class AccountRefusal(AccountError error, string message) : Exception(message)
{
    public AccountError Error => error;
}
