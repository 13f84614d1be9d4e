namespace CommonGameModule.Login;

/// <summary>What a login tells on the event bus.</summary>
public static class LoginEvent
{
    /// <summary>With a <see cref="User_LoginProgress"/>.</summary>
    public const string LoginProgress = "LoginProgress";

    /// <summary>The platform asks for another account.</summary>
    public const string CutOverLogin = "CutOverLogin";
}
