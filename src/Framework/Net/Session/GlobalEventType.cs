namespace CommonGameModule.User;

/// <summary>What the session tells on <see cref="CommonMsgDispatcher"/>.</summary>
public static class GlobalEventType
{
    public const string CommonGameModule_User_Lobby_loginSuccess = "CommonGameModule_User_Lobby_loginSuccess";
    public const string CommonGameModule_User_Lobby_NickChange = "CommonGameModule_User_Lobby_NickChange";

    /// <summary>As the next three, followed by the module's name.</summary>
    public const string CommonGameModule_ModuleData = "CommonGameModule_ModuleData";

    public const string CommonGameModule_ModuleEnitiy = "CommonGameModule_ModuleEnitiy";
    public const string CommonGameModule_ModuleEnitiyRemove = "CommonGameModule_ModuleEnitiyRemove";
    public const string CommonGameModule_ModuleExtUpdate = "CommonGameModule_ModuleExtUpdate";
    public const string CommonGameModule_BasicUpdate = "CommonGameModule_BasicUpdate";
    public const string CommonGameModule_StatistUpdate = "CommonGameModule_StatistUpdate";
    public const string CommonGameModule_ReloginRequestRelation = "CommonGameModule_ReloginRequestRelation";

    /// <summary>On the game's own bus: the text of every message that was read.</summary>
    public const string PbBack = "PbBack";

    public const string CommonGameModule_SncUpdate = "CommonGameModule_SncUpdate";

    /// <summary>The line is lost, and the session has given it up.</summary>
    public const string CommonGameModule_DirectReconnectTip = "CommonGameModule_DirectReconnectTip";

    public const string CommonGameModule_DirectConnected = "CommonGameModule_DirectConnected";

    /// <summary>Another attempt to take up the line has begun.</summary>
    public const string CommonGameModule_User_Net_RECONNECT = "CommonGameModule_User_Net_RECONNECT";
}
