namespace CommonGameModule.Login;

/// <summary>Where a login has failed.</summary>
public enum LoginFailCode
{
    unknown = 0,
    ServerConnection = 1,
    LoginSDK = 2,
    LoginServer = 3,
    SynData = 4,
    SDKCutoverLogin = 5,
    ServerCutoverLogin = 6,

    /// <summary>The last check has failed a moment ago.</summary>
    CheckConnectionOften = 7,

    /// <summary>Another login runs, or has ended well.</summary>
    FSMStateError = 8,
}
