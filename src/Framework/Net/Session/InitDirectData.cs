using CommonGameModule.PbMsgCode;

namespace CommonGameModule.User;

/// <summary>The settings for the start of a session without a lobby.</summary>
public sealed class InitDirectData
{
    /// <summary>The server's address with its scheme, such as "wss://".</summary>
    public string ip = "";

    public int port;

    /// <summary>The class that handles the server's messages.</summary>
    public Type? logicNetAction;

    /// <summary>The class that knows the ids of the messages.</summary>
    public Type? logicProType;

    public PbGateRoute gateRoute;

    /// <summary>Called with each heartbeat, for services that need a heartbeat of their own.</summary>
    public Action? onHeartBeat;
}
