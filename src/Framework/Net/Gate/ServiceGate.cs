using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using CommonGameModule.User;
using Ferrox.Net;
using Google.Protobuf;
using SessionEvent = CommonGameModule.User.GlobalEventType;

namespace CommonGameModule;

/// <summary>Connects to the server, and then lets each feature log in to the service that it needs. A login is repeated until the service has answered.</summary>
/// <param name="connect">Starts to connect the session, if this is possible now.</param>
public sealed class ServiceGate(Action connect)
{
    private const int MostAttempts = 5;
    private const float AttemptInterval = 5;
    private const float LoginInterval = 10;

    private readonly Dictionary<PbGateRoute, Action> routeActions = [];
    private readonly List<Action> endings = [];

    // Bit masks with one bit for each service.
    private long registeredRoutes;
    private long connectedRoutes;
    private int attempts;
    private float untilAttempt;
    private float untilLogins;

    /// <summary>Whether the connection has been requested.</summary>
    public bool IsStarted { get; private set; }

    public bool IsConnected { get; private set; }

    /// <summary>Whether all services that the features need have answered.</summary>
    public bool IsComplete => registeredRoutes != 0 && connectedRoutes == registeredRoutes;

    /// <summary>Whether the service has answered the login, and the connection to it is open.</summary>
    public bool IsServerConnected(PbGateRoute route) => UserControl.I.isLoggedIn && (connectedRoutes & (long)route) != 0;

    /// <summary>Registers the action with which a feature logs in to its service. A later action for the same service replaces the earlier one.</summary>
    public void AddServerConnectAction(PbGateRoute route, Action login)
    {
        routeActions[route] = login;
        registeredRoutes |= (long)route;
    }

    /// <summary>Forgets which services have answered and how often the game has tried to connect, but keeps the registered logins.</summary>
    public void Reset(bool isStarted)
    {
        IsStarted = isStarted;
        IsConnected = false;
        attempts = 0;
        untilAttempt = 0;
        untilLogins = 0;
        connectedRoutes = 0;
    }

    /// <param name="elapsed">The scaled seconds since the last frame.</param>
    /// <param name="canLogin">Whether the services can already identify the player.</param>
    public void Update(float elapsed, bool canLogin = true)
    {
        if (!IsConnected)
            Connect(elapsed);
        else if (canLogin)
            LogIn(elapsed);
    }

    public void Listen()
    {
        HearLine(SessionEvent.CommonGameModule_DirectConnected);
        HearLine(SessionEvent.CommonGameModule_User_Lobby_loginSuccess);
        HearLine(SessionEvent.CommonGameModule_ReloginRequestRelation);
        endings.Add(CommonMsgDispatcher.Hear<SC_ROUTE_CLOSE_NTF>(OnRouteClosed));
        HearLogin<SC_RELATION_LOGIN>(PbGateRoute.Relation);
        HearLogin<SC_PARTY_LOGIN>(PbGateRoute.Party);
        HearLogin<SC_CHAT_LOGIN>(PbGateRoute.Chat);
        HearLogin<SC_SOCIAL_LOGIN>(PbGateRoute.Social);
        HearLogin<Proj_pavik.PbClientMsg.SC_MATCH_PLAYER_LOGIN>(PbGateRoute.Match);
    }

    public void StopListening()
    {
        endings.ForEach(static end => end());
        endings.Clear();
    }

    private void HearLine(string opened)
    {
        CommonMsgDispatcher.AddEventListener(opened, OnConnected);
        endings.Add(() => CommonMsgDispatcher.RemoveEventListener(opened, OnConnected));
    }

    private void HearLogin<TReply>(PbGateRoute route) where TReply : class, IMessage
        => endings.Add(CommonMsgDispatcher.Hear<TReply>(_ => connectedRoutes |= (long)route));

    private void Connect(float elapsed)
    {
        if (!IsStarted || attempts == MostAttempts)
            return;
        untilAttempt -= elapsed;
        // The last attempt to connect may still be running when the next one is due.
        if (untilAttempt > 0 || UserControl.I.IsConnecting)
            return;
        untilAttempt = AttemptInterval;
        attempts++;
        connect();
    }

    private void LogIn(float elapsed)
    {
        var pending = registeredRoutes & ~connectedRoutes;
        if (pending == 0)
            return;
        untilLogins -= elapsed;
        if (untilLogins > 0)
            return;
        untilLogins += LoginInterval;
        for (var route = 1L; route <= pending; route <<= 1)
        {
            if ((pending & route) != 0 && routeActions.TryGetValue((PbGateRoute)route, out var login))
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

        CLog.LogByColor(MessageText.Color, $"路由id为{notice.Route}的服务被关闭了");
        connectedRoutes &= ~(long)notice.Route;
    }
}
