using CommonGameModule.PbMsgCode;

namespace CommonGameModule.User;

/// <summary>The settings for the start of a session with a lobby.</summary>
public sealed class InitData
{
    /// <summary>The address of the account service, with its scheme.</summary>
    public string url = "";

    /// <summary>The class that handles the game's own messages.</summary>
    public Type? logicNetAction;

    /// <summary>The class that knows the ids of the game's own messages.</summary>
    public Type? logicProType;

    /// <summary>Whether a new player is logged in as a tourist without being asked.</summary>
    public bool IsDefaultTouristLogin;

    public int reconnectCountMax = 3;
    public int timeoutMilliSeconds = 10000;
    public int heartBeatIntervalSecond = 10;

    /// <summary>The host of the lobby. If this is empty, the game uses the host that the account service has sent after the login.</summary>
    public string lobbyHost = "";

    public string appVersion = "";
    public PbGateRoute gateRoute = PbGateRoute.Lobby;
    public int ChannelID = -1;
}
