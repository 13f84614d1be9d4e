namespace CommonGameModule.Login;

/// <summary>What the platform answered to a login.</summary>
public sealed class SdkLoginCallBackInfo
{
    public const int Success = 1;

    public int Code;
    public string? UserData;
}
