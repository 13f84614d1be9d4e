namespace Pavik.LocalService.Accounts;

/// <summary>The error codes for refused requests about accounts. Games know the same codes.</summary>
public enum AccountError
{
    None = 0,
    Refused = 1,
    TokenUnknown = 1004,
    TokenReplaced = 1019,
}
