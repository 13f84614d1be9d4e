using Ferrox.Login;

namespace CommonGameModule.Login;

/// <summary>What the account service has answered to a login.</summary>
public sealed class LoginUseInfo
{
    /// <summary>The player's number with the account service.</summary>
    public long Uid;

    public string? shortId;

    /// <summary>Whether the service has no data of this account yet.</summary>
    public bool IsNewPlayer;

    /// <summary>Whether the account is used on this device for the first time.</summary>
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
