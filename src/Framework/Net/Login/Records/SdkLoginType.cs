namespace CommonGameModule.Login;

/// <summary>What kind of login runs.</summary>
public enum SdkLoginType
{
    /// <summary>To another account.</summary>
    CutoverLogin = 0,

    Login = 1,
}
