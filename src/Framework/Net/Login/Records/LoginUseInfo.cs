using Ferrox.Login;

namespace CommonGameModule.Login;

/// <summary>The login of the present account, as the account service answered it.</summary>
public sealed class LoginUseInfo
{
    /// <summary>The player's number with the account service.</summary>
    public long Uid;

    public string? shortId;

    /// <summary>None of the account's data has reached the service yet.</summary>
    public bool IsNewPlayer;

    /// <summary>The account was never used on this device.</summary>
    public bool IsNewDevice;

    public string? UserId;
    public string? Attachment;
    public string? Token;
    public string? userExt;
    public string? OpenId;
    public int[]? haroute;
    public int Lobby;
    public string? LobbyHost;
    public string? Param;
    public LoginUserData? sdkUserData;
}
