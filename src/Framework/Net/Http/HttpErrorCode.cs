namespace Ferrox.Net;

/// <summary>The error codes with which the account service rejects a login that is no longer valid.</summary>
public static class HttpErrorCode
{
    public const int TOKEN_INVALID = 1006;
    public const int TOKEN_NO = 1004;
    public const int TOKEN_Replaced = 1019;
}
