namespace CommonGameModule.Login;

/// <summary>The step in which a login has failed, or the reason for the failure.</summary>
public enum LoginFailCode
{
    unknown = 0,
    ServerConnection = 1,
    LoginSDK = 2,
    LoginServer = 3,
    SynData = 4,
    SDKCutoverLogin = 5,
    ServerCutoverLogin = 6,

    /// <summary>The login was refused, because the last one failed only a moment ago.</summary>
    CheckConnectionOften = 7,

    /// <summary>The login was refused, because another one is running or the player is already logged in.</summary>
    FSMStateError = 8,
}
