namespace Pavik.LocalService.Accounts;

/// <summary>Why a request about an account was refused, as games know it.</summary>
public enum AccountError
{
    None = 0,
    Refused = 1,
    TokenUnknown = 1004,
    TokenReplaced = 1019,
}
