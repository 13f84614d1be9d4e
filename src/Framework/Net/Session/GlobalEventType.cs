namespace CommonGameModule.User;

/// <summary>What the session tells on <see cref="CommonMsgDispatcher"/>, and what each event carries. Those that nothing uses come last.</summary>
public static class GlobalEventType
{
    /// <summary>Carries nothing. The player is logged in.</summary>
    public const string CommonGameModule_User_Lobby_loginSuccess = "CommonGameModule_User_Lobby_loginSuccess";

    /// <summary>Followed by the module's name, as the next three. Carries the whole module, as bytes.</summary>
    public const string CommonGameModule_ModuleData = "CommonGameModule_ModuleData";

    /// <summary>Carries the notice of what is new or changed in the module.</summary>
    public const string CommonGameModule_ModuleEnitiy = "CommonGameModule_ModuleEnitiy";

    /// <summary>Carries the notice of what has gone from the module.</summary>
    public const string CommonGameModule_ModuleEnitiyRemove = "CommonGameModule_ModuleEnitiyRemove";

    /// <summary>Carries the notice of what belongs to no single thing in the module.</summary>
    public const string CommonGameModule_ModuleExtUpdate = "CommonGameModule_ModuleExtUpdate";

    /// <summary>Carries nothing. The player's name, level or another basic fact has changed.</summary>
    public const string CommonGameModule_BasicUpdate = "CommonGameModule_BasicUpdate";

    /// <summary>Carries the new figures (<see cref="PbClientMsg.PbPlayerAnalysis"/>).</summary>
    public const string CommonGameModule_StatistUpdate = "CommonGameModule_StatistUpdate";

    /// <summary>Carries nothing. The player is back in his session, and may ask anew for what belongs to it.</summary>
    public const string CommonGameModule_ReloginRequestRelation = "CommonGameModule_ReloginRequestRelation";

    /// <summary>On the game's own bus. Carries the text of a message that was read; developers only.</summary>
    public const string PbBack = "PbBack";

    /// <summary>Carries nothing. The line is lost, and the session has given it up.</summary>
    public const string CommonGameModule_DirectReconnectTip = "CommonGameModule_DirectReconnectTip";

    /// <summary>Carries nothing. The line stands, for the first time or again.</summary>
    public const string CommonGameModule_DirectConnected = "CommonGameModule_DirectConnected";

    /// <summary>Carries nothing. Another attempt to take up the line has begun.</summary>
    public const string CommonGameModule_User_Net_RECONNECT = "CommonGameModule_User_Net_RECONNECT";

    // Neither sent nor heard.
    public const string CommonGameModule_User_Lobby_NickChange = "CommonGameModule_User_Lobby_NickChange";
    public const string CommonGameModule_SncUpdate = "CommonGameModule_SncUpdate";
}
