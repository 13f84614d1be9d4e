using CommonGameModule.PbMsgCode;

namespace CommonGameModule.User;

/// <summary>How a session with a lobby begins.</summary>
public sealed class InitData
{
    /// <summary>Of the account service, with its scheme.</summary>
    public string url = "";

    /// <summary>The class that answers the game's own messages.</summary>
    public Type? logicNetAction;

    /// <summary>The class that knows their ids.</summary>
    public Type? logicProType;

    /// <summary>A new player is logged in without a question.</summary>
    public bool IsDefaultTouristLogin;

    public int reconnectCountMax = 3;
    public int timeoutMilliSeconds = 10000;
    public int heartBeatIntervalSecond = 10;

    /// <summary>Takes the place of the host that the login names.</summary>
    public string lobbyHost = "";

    public string appVersion = "";
    public PbGateRoute gateRoute = PbGateRoute.Lobby;
    public int ChannelID = -1;
}
