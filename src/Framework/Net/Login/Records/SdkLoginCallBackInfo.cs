namespace CommonGameModule.Login;

/// <summary>The platform's answer to a login.</summary>
public sealed class SdkLoginCallBackInfo
{
    public const int SuccessCode = 1;

    public int Code;
    public string? UserData;
}
