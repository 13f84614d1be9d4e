namespace CommonGameModule.Login;

/// <summary>What moves the machine of a login on; a state that does not wait for an event ignores it.</summary>
public static class LoginFSMEvent
{
    public const int GoCheckServerConnection = 1;
    public const int GoLoginSdk = 2;
    public const int GoCutoverLogin = 3;

    /// <summary>With a <see cref="SdkLoginCallBackInfo"/>.</summary>
    public const int LoginCallback = 4;

    public const int LoginOut = 5;

    /// <summary>True when the data of the tourist is to go to the new account.</summary>
    public const int LoginBindResult = 6;

    public const int LoginInvalid = 7;
}
