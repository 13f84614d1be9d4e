using CommonGameModule.PbMsgCode;

namespace CommonGameModule.User;

/// <summary>Where a session without a lobby connects, and the classes that know the game's own messages.</summary>
public sealed class InitDirectData
{
    /// <summary>With its scheme.</summary>
    public string ip = "";

    public int port;

    /// <summary>Answers what the server sends.</summary>
    public Type? logicNetAction;

    /// <summary>Knows the ids.</summary>
    public Type? logicProType;

    public PbGateRoute gateRoute;

    /// <summary>Called with each sign of life, for services that want one of their own.</summary>
    public Action? beat;
}
