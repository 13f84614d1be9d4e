namespace CommonGameModule.Login;

/// <summary>The events of the login's state machine. A state ignores the events that it does not wait for.</summary>
public static class LoginFSMEvent
{
    public const int GoCheckServerConnection = 1;
    public const int GoLoginSdk = 2;
    public const int GoCutoverLogin = 3;

    /// <summary>The platform has answered. Data: a <see cref="SdkLoginCallBackInfo"/>.</summary>
    public const int LoginCallback = 4;

    public const int LoginOut = 5;

    /// <summary>The player has decided whether the tourist's data goes to the new account. Data: true or false.</summary>
    public const int LoginBindResult = 6;

    public const int LoginInvalid = 7;
}
