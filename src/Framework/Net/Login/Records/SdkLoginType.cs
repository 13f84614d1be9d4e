namespace CommonGameModule.Login;

/// <summary>The kinds of logins.</summary>
public enum SdkLoginType
{
    /// <summary>A change to another account.</summary>
    CutoverLogin = 0,

    Login = 1,
}
