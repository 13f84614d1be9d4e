namespace CommonGameModule.Login;

/// <summary>The events that a login sends on the event bus.</summary>
public static class LoginEvent
{
    /// <summary>The login has reached another step. Argument: a <see cref="User_LoginProgress"/>.</summary>
    public const string LoginProgress = "LoginProgress";

    /// <summary>The platform now asks the player for another account. No arguments.</summary>
    public const string CutOverLogin = "CutOverLogin";
}
