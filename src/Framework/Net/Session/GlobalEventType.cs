namespace CommonGameModule.User;

/// <summary>The events that the session sends on <see cref="CommonMsgDispatcher"/>. Those that nothing uses come last.</summary>
public static class GlobalEventType
{
    /// <summary>The player is logged in. No arguments.</summary>
    public const string CommonGameModule_User_Lobby_loginSuccess = "CommonGameModule_User_Lobby_loginSuccess";

    /// <summary>
    /// The server has sent a whole module, which is a part of the player's data. Argument: the module as bytes.
    /// The names of all events about modules end with the module's name.
    /// </summary>
    public const string CommonGameModule_ModuleData = "CommonGameModule_ModuleData";

    /// <summary>An entry of a module is new or has changed. Argument: the server's message.</summary>
    public const string CommonGameModule_ModuleEnitiy = "CommonGameModule_ModuleEnitiy";

    /// <summary>An entry of a module was removed. Argument: the server's message.</summary>
    public const string CommonGameModule_ModuleEnitiyRemove = "CommonGameModule_ModuleEnitiyRemove";

    /// <summary>The common data of a module, which belongs to no single entry, has changed. Argument: the server's message.</summary>
    public const string CommonGameModule_ModuleExtUpdate = "CommonGameModule_ModuleExtUpdate";

    /// <summary>The player's name, level or another basic fact has changed. No arguments.</summary>
    public const string CommonGameModule_BasicUpdate = "CommonGameModule_BasicUpdate";

    /// <summary>The player's statistics have changed. Argument: the new numbers (<see cref="PbCommonDef.PbPlayerAnalysis"/>).</summary>
    public const string CommonGameModule_StatistUpdate = "CommonGameModule_StatistUpdate";

    /// <summary>The player is logged in again after a lost connection, so data can be requested again. No arguments.</summary>
    public const string CommonGameModule_ReloginRequestRelation = "CommonGameModule_ReloginRequestRelation";

    /// <summary>Only for developers, and sent on the game's own event bus: a message was received. Argument: its text.</summary>
    public const string PbBack = "PbBack";

    /// <summary>The connection is lost, and there are no more attempts to reconnect. No arguments.</summary>
    public const string CommonGameModule_DirectReconnectTip = "CommonGameModule_DirectReconnectTip";

    /// <summary>The connection is open, for the first time or again. No arguments.</summary>
    public const string CommonGameModule_DirectConnected = "CommonGameModule_DirectConnected";

    /// <summary>Another attempt to reconnect has begun. No arguments.</summary>
    public const string CommonGameModule_User_Net_RECONNECT = "CommonGameModule_User_Net_RECONNECT";

    // Nothing sends these events or listens to them.
    public const string CommonGameModule_User_Lobby_NickChange = "CommonGameModule_User_Lobby_NickChange";
    public const string CommonGameModule_SncUpdate = "CommonGameModule_SncUpdate";
}
