using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using CommonGameModule.User;
using Ferrox.Net;
using Google.Protobuf;
using SessionEvent = CommonGameModule.User.GlobalEventType;

namespace CommonGameModule;

/// <summary>Connects to the server, and then lets each feature log in to its service until the service has answered.</summary>
/// <param name="connect">Starts to connect the session, if this is possible now.</param>
public sealed class ServiceGate(Action connect)
{
    private const int MaxConnectAttempts = 5;
    private const float ConnectIntervalSeconds = 5;
    private const float LoginIntervalSeconds = 10;

    private readonly Dictionary<PbGateRoute, Action> loginActions = [];
    private readonly List<Action> unsubscribeActions = [];

    // Bit masks with one bit for each service.
    private long registeredRouteMask;
    private long connectedRouteMask;
    private int connectAttemptCount;
    private float secondsUntilConnect;
    private float secondsUntilLogin;

    /// <summary>Whether the connection has been requested.</summary>
    public bool IsConnectionRequested { get; private set; }

    public bool IsConnected { get; private set; }

    /// <summary>Whether all services that the features need have answered.</summary>
    public bool IsFullyConnected => registeredRouteMask != 0 && connectedRouteMask == registeredRouteMask;

    /// <summary>Whether the service has answered the login, and the connection to it is open.</summary>
    public bool IsServerConnected(PbGateRoute route) => UserControl.I.isLoggedIn && (connectedRouteMask & (long)route) != 0;

    /// <summary>Registers the action with which a feature logs in to its service. A later action for the same service replaces the earlier one.</summary>
    public void AddServerConnectAction(PbGateRoute route, Action login)
    {
        loginActions[route] = login;
        registeredRouteMask |= (long)route;
    }

    /// <summary>Forgets which services have answered and how often the game has tried to connect, but keeps the registered logins.</summary>
    public void Reset(bool isStarted)
    {
        IsConnectionRequested = isStarted;
        IsConnected = false;
        connectAttemptCount = 0;
        secondsUntilConnect = 0;
        secondsUntilLogin = 0;
        connectedRouteMask = 0;
    }

    /// <param name="elapsed">The scaled seconds since the last frame.</param>
    /// <param name="canLogin">Whether the services can already identify the player.</param>
    public void Update(float elapsed, bool canLogin = true)
    {
        if (!IsConnected)
            ConnectWhenDue(elapsed);
        else if (canLogin)
            LogInToServices(elapsed);
    }

    public void StartListening()
    {
        ListenToConnection(SessionEvent.CommonGameModule_DirectConnected);
        ListenToConnection(SessionEvent.CommonGameModule_User_Lobby_loginSuccess);
        ListenToConnection(SessionEvent.CommonGameModule_ReloginRequestRelation);
        unsubscribeActions.Add(CommonMsgDispatcher.Listen<SC_ROUTE_CLOSE_NTF>(OnRouteClosed));
        ListenForLoginReply<SC_RELATION_LOGIN>(PbGateRoute.Relation);
        ListenForLoginReply<SC_PARTY_LOGIN>(PbGateRoute.Party);
        ListenForLoginReply<SC_CHAT_LOGIN>(PbGateRoute.Chat);
        ListenForLoginReply<SC_SOCIAL_LOGIN>(PbGateRoute.Social);
        ListenForLoginReply<Proj_pavik.PbClientMsg.SC_MATCH_PLAYER_LOGIN>(PbGateRoute.Match);
    }

    public void StopListening()
    {
        unsubscribeActions.ForEach(static end => end());
        unsubscribeActions.Clear();
    }

    private void ListenToConnection(string opened)
    {
        CommonMsgDispatcher.AddEventListener(opened, OnConnected);
        unsubscribeActions.Add(() => CommonMsgDispatcher.RemoveEventListener(opened, OnConnected));
    }

    private void ListenForLoginReply<TReply>(PbGateRoute route) where TReply : class, IMessage
        => unsubscribeActions.Add(CommonMsgDispatcher.Listen<TReply>(_ => connectedRouteMask |= (long)route));

    private void ConnectWhenDue(float elapsed)
    {
        if (!IsConnectionRequested || connectAttemptCount == MaxConnectAttempts)
            return;
        secondsUntilConnect -= elapsed;
        // The last attempt to connect may still be running when the next one is due.
        if (secondsUntilConnect > 0 || UserControl.I.IsConnecting)
            return;
        secondsUntilConnect = ConnectIntervalSeconds;
        connectAttemptCount++;
        connect();
    }

    private void LogInToServices(float elapsed)
    {
        var pending = registeredRouteMask & ~connectedRouteMask;
        if (pending == 0)
            return;
        secondsUntilLogin -= elapsed;
        if (secondsUntilLogin > 0)
            return;
        secondsUntilLogin += LoginIntervalSeconds;
        for (var route = 1L; route <= pending; route <<= 1)
        {
            if ((pending & route) != 0 && loginActions.TryGetValue((PbGateRoute)route, out var login))
                login();
        }
    }

    // The services do not recognise a reopened connection, so every feature has to log in again.
    private void OnConnected(object?[]? args)
    {
        Reset(isStarted: false);
        IsConnected = true;
    }

    private void OnRouteClosed(SC_ROUTE_CLOSE_NTF notice)
    {
        if (!Enum.IsDefined((PbGateRoute)notice.Route))
        {
            CLog.Error($"路由id为{notice.Route}的服务被关闭了，但无法识别是哪一个路由");
            return;
        }

        CLog.LogByColor(RedactedMessageText.LogColor, $"路由id为{notice.Route}的服务被关闭了");
        connectedRouteMask &= ~(long)notice.Route;
    }
}
